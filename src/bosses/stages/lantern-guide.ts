import { HeroArrow } from "../../combat/hero-arrow";
import { LAYER } from "../../combat/layers";
import type { BossEnemy } from "../boss-enemy";
import { isInSight } from "../boss-rules";
import type { FoxLantern } from "./fox-lantern";

const COLOR = 0xff7755;
const DISTANCE = 72;
/** Whoever hasn't followed it by then doesn't want to. */
const LEADS_MS = 20_000;

/** An arrow to the nearest lantern while the player has seen none: they stand where the demon was first. */
export class LanternGuide {
  private readonly arrow: HeroArrow;
  private until: number | undefined;

  constructor(
    private readonly boss: BossEnemy,
    private readonly lanterns: readonly FoxLantern[],
  ) {
    this.arrow = new HeroArrow(boss.scene, COLOR, LAYER.HUD);
  }

  update(): void {
    const { boss, arrow } = this;
    const { clock, player } = boss.scene;
    if (!boss.hasAppeared) return;
    this.until ??= clock.playTime + LEADS_MS;
    const ways = this.lanterns.map(({ worldX, worldY, texture }) => {
      const [right, down] = [worldX - player.worldX, worldY - player.worldY];
      return { right, down, far: Math.hypot(right, down), texture };
    });
    if (ways.some(({ right, down }) => isInSight(right, down))) this.until = 0;
    const [nearest] = ways.sort((a, b) => a.far - b.far);
    if (!nearest || clock.playTime > this.until) arrow.hide();
    else arrow.point(Math.atan2(nearest.down, nearest.right), DISTANCE, nearest);
  }

  hide(): void {
    this.arrow.hide();
  }

  destroy(): void {
    this.arrow.destroy();
  }
}
