import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { randomBetween } from "../../core/random";
import { UI_COLORS } from "../../core/screen/theme";
import type { BattleScene } from "../battle-scene";
import { attract } from "./attraction";
import { Orb } from "./orb";

const COLLECT_RADIUS = 25;
const ATTRACTION = { reach: 100, startSpeed: 200, acceleration: 1000 };
/** There and back. */
const PULSE_MS = 250;
/** Orbs farther outside the screen than this sleep. */
const SLEEP_MARGIN = 40;

/** An orb lands so far from where its enemy fell. */
export const SCATTER = { min: 15, max: 40 };

const sizeOf = (exp: number): number => Math.min(12, Math.max(5, 5 + exp / 10));

/** The experience that a fallen enemy leaves. It lies until the player comes near. */
export class ExpOrb extends Orb {
  expAmount = 0;

  constructor(scene: BattleScene) {
    super(scene, LAYER.EXP_ORBS);
  }

  /** Lands a little beside the given place, so that the orbs of a crowd don't cover one another. */
  reset(x: number, y: number, expAmount: number): void {
    const angle = randomBetween(0, Math.PI * 2);
    const distance = randomBetween(SCATTER.min, SCATTER.max);
    this.lieAt(x + Math.cos(angle) * distance, y + Math.sin(angle) * distance, randomBetween(0, 1000));
    this.hold(expAmount);
  }

  /** Takes in what another orb would have held. */
  grow(expAmount: number): void {
    this.hold(this.expAmount + expAmount);
  }

  private hold(expAmount: number): void {
    this.expAmount = expAmount;
    const size = sizeOf(expAmount);
    const color = UI_COLORS.BAR.EXP;
    this.root.clear();
    this.root.stamp("glow", 0, 0, 4 * size, color, 0.6);
    this.root.stamp("disc", 0, 0, 2 * size, color);
    this.root.stamp("disc", -0.2 * size, -0.2 * size, 0.7 * size, 0xffffff, 0.7);
  }

  /** True when the player has it now. */
  update(elapsedMs: number, playerX: number, playerY: number, cameraX: number, cameraY: number): boolean {
    const x = this.worldX - cameraX;
    const y = this.worldY - cameraY;
    const isSeen =
      x > -SLEEP_MARGIN &&
      y > -SLEEP_MARGIN &&
      x < GameConfig.GAME_WIDTH + SLEEP_MARGIN &&
      y < GameConfig.GAME_HEIGHT + SLEEP_MARGIN;
    this.root.setVisible(isSeen);
    if (!isSeen && this.speed === 0) return false;
    const distance = attract(this, playerX, playerY, elapsedMs, ATTRACTION);
    if (distance <= COLLECT_RADIUS) return true;
    this.ageMs += elapsedMs;
    const pulse = 1.025 + 0.125 * Math.sin((2 * Math.PI * this.ageMs) / PULSE_MS);
    this.root
      .setPosition(this.worldX - cameraX, this.worldY - cameraY)
      .setScale(this.speed > 0 ? Math.max(0.4, Math.min(1, distance / ATTRACTION.reach)) : pulse);
    return false;
  }

  /** Shrinks into the player, then calls back. */
  collect(onDone: () => void): void {
    this.vanish(0, 100, onDone);
  }
}
