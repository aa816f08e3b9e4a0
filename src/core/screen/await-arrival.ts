import Phaser from "phaser";
import { after } from "../time";

const PATIENCE_MS = 10_000;

/** What a screen has opened without: the next one doesn't wait for it all over again. */
const overdue = new WeakSet<Promise<unknown>>();

/** Calls back when this has arrived or failed to, and before that when it has been waited for long enough. */
export function whenArrived(arrival: Promise<unknown>, act: () => void, patienceMs = PATIENCE_MS): void {
  const goOn = () => {
    stopWaiting();
    act();
  };
  const stopWaiting = after(patienceMs, () => {
    overdue.add(arrival);
    goOn();
  });
  void arrival.then(goOn, goOn);
}

/** Lets a scene's loader wait for what isn't a file of its own. */
class Arrival extends Phaser.Loader.File {
  constructor(
    loader: Phaser.Loader.LoaderPlugin,
    key: string,
    private readonly arrival: Promise<unknown>,
    private readonly patienceMs: number,
  ) {
    super(loader, { type: "arrival", key, cache: false });
  }

  override load(): void {
    this.state = Phaser.Loader.FILE_LOADING;
    const goOn = () => {
      // The scene may have ended meanwhile.
      if (this.loader?.inflight?.has(this)) this.loader.nextFile(this, true);
    };
    whenArrived(this.arrival, goOn, this.patienceMs);
  }

  override addToCache(): void {}
}

/** For a scene's `preload`: the scene opens once this has arrived, or failed to, or when it has waited long enough. */
export function awaitArrival(
  { load }: Phaser.Scene,
  key: string,
  arrival: Promise<unknown>,
  patienceMs = PATIENCE_MS,
): void {
  if (!overdue.has(arrival)) load.addFile(new Arrival(load, key, arrival, patienceMs));
}
