/*
 * Sets up a violet lantern on the spot where the boss stands at that moment, and tells the event
 * bus once the player has worn it down. The base class does the wearing and draws the bar. This
 * class adds the pulsing picture, a hint that comes up at once, and the burst at the end.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { easeOut } from "../../core/easing";
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "../field/boss-field";
import { LANTERN, lanternTexture } from "./lantern-look";
import { StageProp } from "./stage-prop";

const VIOLET = 0xaa44ff;
const DOTS = 12;

/** Her grudge, laid bare where she let it go. Whoever breaks it leaves her open to every blow. */
export class GrudgeLantern extends StageProp {
  private readonly picture: Phaser.Textures.Frame;

  constructor(boss: BossEnemy) {
    // The position is copied, so the lantern stays behind when the boss walks on. With 500 points
    // and 50 a tick it takes 10 ticks, 2 seconds of standing near.
    super(boss, {
      worldX: boss.worldX,
      worldY: boss.worldY,
      hp: 500,
      radius: 80,
      damagePerTick: 50,
      color: VIOLET,
      bar: { width: 50, height: 5, y: 62 },
    });
    const key = lanternTexture(boss.scene, "grudge", {
      paper: 0x5a3488,
      lit: 0xb890f0,
      shade: 0x2c1450,
      rib: 0x160828,
      cap: 0x221133,
      trim: 0xddccff,
    });
    this.picture = boss.scene.textures.getFrame(key)!;
    boss.scene.words.announce("grudgeHint", {
      title: translate("boss.lantern.grudge_interrupt_hint"),
      at: this,
      // A function rather than a value, so that the answer follows the boss and the lantern as
      // they are when it is asked.
      isTrue: () => boss.isAlive && !this.isBroken,
    });
  }

  protected drawBody({ ground, above }: BossSheets, x: number, y: number, alpha: number): void {
    // Runs from 1 to 1.1 in 700 ms and back in another 700.
    const pulse = 1 + 0.05 * (1 - Math.cos((this.ageMs / 700) * Math.PI));
    ground.stamp("glow", x, y, 190 * pulse, VIOLET, 0.6);
    // She may stand on it: it shows before her.
    const [width, height] = [1.2 * LANTERN.WIDTH * pulse, 1.2 * LANTERN.HEIGHT * pulse];
    above.stampFrame(this.picture, x, y, width, height, 0xffffff, 0.9 * alpha);
    above.stamp("glow", x, y - 6, 56 * pulse, 0xeeddff, 0.9);
  }

  protected onBreak(): void {
    const { boss, worldX, worldY } = this;
    boss.field.show(600, ({ above, light }, x, y, progress) => {
      const [atX, atY] = [x + worldX, y + worldY];
      const eased = easeOut(progress);
      light.stamp("glow", atX, atY, 120 + 200 * eased, VIOLET, 1 - progress);
      above.stamp("disc", atX, atY, 80 * (1 + 1.5 * eased), 0xffffff, 0.9 * (1 - eased));
      for (let k = 0; k < DOTS; k++) {
        const angle = (k / DOTS) * 2 * Math.PI;
        const reach = 80 * eased;
        const [dotX, dotY] = [atX + Math.cos(angle) * reach, atY + Math.sin(angle) * reach];
        above.stamp("disc", dotX, dotY, 8, VIOLET, 1 - progress);
      }
    });
    // The event carries no data: listeners learn that it broke, not where. By now isBroken is
    // already true.
    eventBus.emit(GameEvents.GRUDGE_LANTERN_BROKEN, {});
  }
}
