import { translate } from "../../../core/locale";
import { OtherSelf } from "../looks/other-self";
import { Ordeal } from "./ordeal";

/** What the inner demon says, third by third. */
const LINES = ["event.demon.taunt", "event.demon.offer", "event.demon.yield"] as const;
/** From this third on the player is master in their own body again. */
const RECOVERY = 2;
const VIOLET = "#CC88FF";

/** The qi runs backwards: hands and eyes obey somebody else for two thirds of the time. */
export class QiDeviation extends Ordeal {
  private third = -1;
  private demon: OtherSelf | undefined;

  override start(): void {
    super.start();
    this.demon = new OtherSelf(this.field.scene);
  }

  override update(ms: number): void {
    super.update(ms);
    const third = Math.min(RECOVERY, Math.floor((3 * this.elapsedMs) / this.event.duration));
    if (third !== this.third) this.speak(translate(LINES[third]!));
    this.third = third;
    if (third === RECOVERY) this.recover();
    this.demon?.update(ms, this.field.above);
  }

  private recover(): void {
    this.field.effects.clear();
    this.clear();
  }

  /** The demon has the player's own face. */
  private speak(line: string): void {
    const { scene } = this.field;
    const name = translate("realmEventResult.theme_xinmo");
    const face = () => scene.add.image(0, 0, "hero_head_front").setDisplaySize(54, 54).setTint(0xb070ff);
    scene.words.say("talk", { line, speaker: { name, color: VIOLET, face } });
  }

  override clear(): void {
    this.demon?.destroy();
    this.demon = undefined;
  }
}
