/*
 * Draws the shield around the summoning player and lets it break. update turns progress into
 * fading colours and a growing number of cracks, with a shake of the view when the number rises.
 * shatter replaces the whole picture with shards that fly off and remove themselves, while destroy
 * takes it away without a show.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { chance } from "../core/random";
import { addFieldShape } from "../ui/field-shapes";
import { paintTexture } from "../ui/paint-texture";
import { line, polygon } from "../ui/shapes";

const RADIUS = GameConfig.SUMMON.SHIELD_RADIUS;
const RED = 0xff4444;
/** Where each crack begins on the rim, and how far it goes towards the middle. */
const CRACKS = [
  [0, 0.3],
  [0.4 * Math.PI, 0.35],
  [0.8 * Math.PI, 0.25],
  [1.2 * Math.PI, 0.4],
  [1.6 * Math.PI, 0.3],
] as const;
/** From this crack on, the whole shield turns red. */
const FAILING = 4;
/**
 * One every 30 degrees.
 */
const SHARDS = 12;

/** What keeps the demons away while the player stands and calls. It lasts exactly long enough. */
export class SummonShield {
  private readonly body: Phaser.GameObjects.Image;
  private readonly rim: Phaser.GameObjects.Image;
  private readonly inner: Phaser.GameObjects.Image;
  private readonly alarm: Phaser.GameObjects.Image;
  private readonly cracks: Phaser.GameObjects.Graphics;
  /**
   * How many cracks are open, from 0 to 5. It never falls, so no crack shakes the view twice.
   */
  private level = 0;

  constructor(
    private readonly scene: BattleScene,
    private readonly middle: { x: number; y: number },
    private readonly color: number,
  ) {
    const { x, y } = middle;
    const add = (shape: "disc" | "thinRing", radius: number, tint: number, alpha: number) =>
      addFieldShape(scene, shape, x, y, 2 * radius, tint, alpha).setDepth(LAYER.SUMMON_SHIELD);
    this.body = add("disc", RADIUS, color, 0.25);
    this.rim = add("thinRing", RADIUS + 2, color, 0.8);
    this.inner = add("thinRing", 70, 0xffffff, 0.6);
    // Invisible until update reaches the crack at which the shield is failing.
    this.alarm = add("disc", RADIUS, 0xff0000, 0);
    // Placed at the middle, so cracks are drawn in coordinates relative to it.
    this.cracks = scene.add.graphics({ x, y }).setDepth(LAYER.SUMMON_CRACKS);
  }

  update(progress: number): void {
    this.body.setAlpha(0.15 + 0.1 * (1 - progress));
    this.rim.setAlpha(0.8 - 0.3 * progress);
    // The first crack opens at 1/6 of the time, the fourth at 4/6 and the fifth at 5/6. At 1 the
    // product is 6, which the cap holds at 5.
    const level = Math.min(CRACKS.length, Math.floor(6 * progress));
    if (level > this.level) {
      this.level = level;
      this.scene.shakeView(50, 0.002 * level);
    }
    if (this.level === 0) return;
    // Sways between 0 and 0.2.
    if (this.level >= FAILING) this.alarm.setAlpha(0.1 + 0.1 * Math.sin(this.scene.clock.playTime / 100));
    this.drawCracks();
  }

  /** Their side branches flicker. */
  private drawCracks(): void {
    // Everything is drawn anew on each update, and without this the old branches would pile up.
    this.cracks.clear();
    for (const [angle, reach] of CRACKS.slice(0, this.level)) {
      // Share 0 is on the rim and 1 at the crack's end: with a reach of 0.4 that is 0.6 of the
      // radius.
      const at = (share: number) => {
        const distance = RADIUS * (1 - reach * share);
        return [distance * Math.cos(angle), distance * Math.sin(angle)] as const;
      };
      const [x, y] = at(0.5);
      // Half a turn from the crack's angle points to the middle; the branch leans 0.3 radians
      // (about 17 degrees) to either side.
      const side = angle + Math.PI + (chance(0.5) ? 0.3 : -0.3);
      line(this.cracks, [...at(0), x, y, ...at(1)], 2, RED, 0.7);
      line(this.cracks, [x, y, x + 15 * Math.cos(side), y + 15 * Math.sin(side)], 2, RED, 0.7);
    }
  }

  shatter(): void {
    const { scene, middle, color } = this;
    // The shards made below are in no field, so this and any later destroy leave them alone.
    this.destroy();
    paintTexture(scene, "shield_shard", 16, 16, (pen) => polygon(pen, [0, 5, 15, 0, 10, 15], 0xffffff));
    for (let i = 0; i < SHARDS; i++) {
      const angle = (i * Math.PI * 2) / SHARDS;
      const at = (distance: number) => ({
        x: middle.x + distance * Math.cos(angle),
        y: middle.y + distance * Math.sin(angle),
      });
      // Each starts on the rim and flies 150 pixels straight outwards.
      const { x, y } = at(RADIUS);
      const shard = scene.add
        .image(x, y, "shield_shard")
        .setTint(color)
        .setAlpha(0.8)
        .setRotation(angle)
        .setDepth(LAYER.SUMMON_SHARDS);
      scene.worldTweens.add({
        targets: shard,
        ...at(RADIUS + 150),
        alpha: 0,
        rotation: angle + Math.PI,
        duration: 600,
        ease: "Power2",
        onComplete: () => shard.destroy(),
      });
    }
  }

  /**
   * None of these parts has a tween, so there is none to stop first.
   */
  destroy(): void {
    for (const part of [this.body, this.rim, this.inner, this.alarm, this.cracks]) part.destroy();
  }
}
