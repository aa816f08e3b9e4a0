import Phaser from "phaser";
import { after } from "../time";

const PATIENCE_MS = 10_000;

/** What a screen has opened without: the next one doesn't wait for it all over again. */
const overdue = new WeakSet<Promise<unknown>>();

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
      stopWaiting();
      // The scene may have ended meanwhile.
      if (this.loader?.inflight?.has(this)) this.loader.nextFile(this, true);
    };
    const stopWaiting = after(this.patienceMs, () => {
      overdue.add(this.arrival);
      goOn();
    });
    void this.arrival.then(goOn, goOn);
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
