/*
 * Stands a paper lantern on a boss's stage and plays its end. The base class ages it, wears it
 * down while the player is near, and calls back into this one to draw the body and to break it. On
 * breaking, the burst is handed to the field, the view shakes, the freed spirit speaks and the
 * owner hears of it through a callback. The broken title follows 1200 ms later by the field's own
 * timer.
 */
import { easeOut } from "../../core/easing";
import { getDataText, translate } from "../../core/locale";
import { anyAngle } from "../../effects/flicker";
import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "../field/boss-field";
import { LANTERN, lanternTexture } from "./lantern-look";
import { StageProp } from "./stage-prop";

const RED = 0xcc2233;
const SHARDS = 12;
/** First the one who is free has the word. */
const BROKEN_AFTER_MS = 1200;

export type SpiritId = "spirit_1" | "spirit_2" | "spirit_3" | "spirit_4";

/** Somebody whom the fox demon has taken, kept in paper and light. */
export class FoxLantern extends StageProp {
  private readonly picture: Phaser.Textures.Frame;

  constructor(
    boss: BossEnemy,
    private readonly spiritId: SpiritId,
    worldX: number,
    worldY: number,
    private readonly onShatter: () => void,
  ) {
    // At 50 points a tick, 2000 points last 40 ticks of 200 ms: 8 seconds of standing within 90.
    super(boss, {
      worldX,
      worldY,
      hp: 2000,
      radius: 90,
      damagePerTick: 50,
      color: 0xff6644,
      bar: { width: 40, height: 4, y: 52 },
    });
    const key = lanternTexture(boss.scene, "fox", {
      paper: 0xd8303c,
      lit: 0xffa070,
      shade: 0x8f1424,
      rib: 0x4a0a14,
      cap: 0x443322,
      trim: 0xffd860,
    });
    this.picture = boss.scene.textures.getFrame(key)!;
  }

  protected drawBody({ ground }: BossSheets, x: number, y: number, alpha: number): void {
    // Swings from 0 at birth to 1 after 1500 ms and back to 0 after 3000 ms.
    const breath = (1 - Math.cos((this.ageMs / 1500) * Math.PI)) / 2;
    const sway = 0.05 * Math.sin(this.ageMs / 900);
    ground.stamp("glow", x, y, 150 + 12 * breath, 0xff8844, 0.55);
    const height = LANTERN.HEIGHT * (1 + 0.05 * breath);
    ground.stampFrame(this.picture, x, y, LANTERN.WIDTH, height, 0xffffff, alpha, sway);
    ground.stamp("glow", x, y - 6, 44 + 6 * breath, 0xffee88, 0.9);
  }

  protected onBreak(): void {
    const { boss, spiritId } = this;
    this.showBurst();
    boss.scene.shakeView(200, 0.004);
    const word = (field: string) => getDataText("bosses", boss.id, `lanterns.${spiritId}.${field}`);
    const { words } = boss.scene;
    // An empty name gives "?" too, which ?? would let through.
    words.announce("soulFreed", { title: word("name") || "?", text: word("whisper"), at: this });
    const title = translate("boss.lantern.broken");
    boss.field.after(BROKEN_AFTER_MS, () => words.announce("lanternBroken", { title, at: this }));
    this.onShatter();
  }

  private showBurst(): void {
    const { worldX, worldY } = this;
    // Drawn once for the whole burst: inside the callback each shard would jump to a new angle
    // with every frame.
    const shards = Array.from({ length: SHARDS }, () => anyAngle());
    this.boss.field.show(700, ({ above, light }, x, y, progress) => {
      const [atX, atY] = [x + worldX, y + worldY];
      const eased = easeOut(progress);
      const fade = 1 - progress;
      light.stamp("glow", atX, atY, 90 + 200 * eased, 0xffee88, fade);
      above.stamp("disc", atX, atY, 70 * (1 + 1.5 * eased), 0xffffff, 0.9 * (1 - eased));
      shards.forEach((turn, k) => {
        const angle = (k / SHARDS) * 2 * Math.PI;
        const shardX = atX + Math.cos(angle) * 70 * eased;
        // The fall grows with the square of the eased time. Shard 3 flies straight down, so at the
        // end it is 70 + 40 = 110 below the middle.
        const shardY = atY + Math.sin(angle) * 70 * eased + 40 * eased * eased;
        above.stamp("diamond", shardX, shardY, 14, RED, fade, turn * (1 + 2 * progress), 9);
      });
    });
  }
}
