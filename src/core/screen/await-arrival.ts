import Phaser from "phaser";

/** Lets a scene's loader wait for what isn't a file of its own. */
class Arrival extends Phaser.Loader.File {
  constructor(
    loader: Phaser.Loader.LoaderPlugin,
    key: string,
    private readonly arrival: Promise<unknown>,
  ) {
    super(loader, { type: "arrival", key, cache: false });
  }

  override load(): void {
    this.state = Phaser.Loader.FILE_LOADING;
    // The scene may have ended meanwhile.
    const goOn = () => this.loader?.inflight?.has(this) && this.loader.nextFile(this, true);
    void this.arrival.then(goOn, goOn);
  }

  override addToCache(): void {}
}

/** For a scene's `preload`: the scene opens once this has arrived, or failed to. */
export function awaitArrival({ load }: Phaser.Scene, key: string, arrival: Promise<unknown>): void {
  load.addFile(new Arrival(load, key, arrival));
}
