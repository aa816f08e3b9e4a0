import { OtherSelf } from "../looks/other-self";
import { Ordeal } from "./ordeal";

/** From then on, as a share of the time, the player is master in their own body again. */
const RECOVERY = 2 / 3;

/** The qi runs backwards: hands and eyes obey somebody else for two thirds of the time. */
export class QiDeviation extends Ordeal {
  private demon: OtherSelf | undefined;

  override start(): void {
    super.start();
    this.demon = new OtherSelf(this.field.scene);
  }

  override update(ms: number): void {
    super.update(ms);
    if (this.demon && this.progress >= RECOVERY) this.recover();
    this.demon?.update(ms, this.field.above);
  }

  private recover(): void {
    this.field.effects.clear();
    this.clear();
  }

  override clear(): void {
    this.demon?.destroy();
    this.demon = undefined;
  }
}
