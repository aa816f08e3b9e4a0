/*
 * Draws one pet on the field and keeps its place in the world. Its parts sit in one container:
 * `followPlayer` moves the world position, `update` moves the parts about the container's origin,
 * and `setScreenPosition` puts the container where the camera sees that position, so it has to
 * come after the step to show it. The `play` methods for attack and pickup only set timers, which
 * `update` runs down. Streaks, bursts and roars go to the scene's field drawings in world
 * coordinates and aren't part of the container.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { addFieldShape } from "../ui/field-shapes";
import { DIGITS, Figures } from "../ui/figures";
import { IconSize } from "../ui/icons/icon-catalogue";
import { iconManager } from "../ui/icons/icon-manager";
import type { PetConfig } from "./pet-catalogue";
import { getPetConfig, petIdOf } from "./pet-growth";
import { PET_FUNCTION_ICONS } from "./pet-looks";
import { followStep } from "./pet-steps";
import {
  PET_QUALITY_COLORS,
  type PetData,
  type PetFunction,
  type PetFunctions,
  type PetStage,
} from "./pet-types";

/**
 * For a pet whose kind the catalogue doesn't know; without it there would be no size to derive the
 * other measures from.
 */
const USUAL_LOOKS = { size: 18, color: 0xffffff };
/** So far below its master, the sign over its head would stand behind them. */
const COVERED = 35;
const LUNGE = { REACH: 20, MS: 200 };
const SWING = { DEGREES: 10, MS: 300 };
const GOLD = 0xffcc00;
/** What an unknown animal's stage makes of its size. */
const BODY_SCALES: Readonly<Record<PetStage, number>> = { baby: 0.8, growth: 1, perfect: 1.2 };

interface PetFollowerConfig {
  petData: PetData;
  x: number;
  y: number;
}

/** The pet's body on the field. */
export class PetFollower {
  /**
   * Public because the follower itself serves as a point: `followStep` gets it as the previous
   * position, and `fieldDrawings.follow` gets it as the thing to stay with.
   */
  worldX: number;
  worldY: number;
  private readonly petData: PetData;
  private readonly looks: { readonly size: number; readonly color: number };
  private readonly root: Phaser.GameObjects.Container;
  private readonly shadow: Phaser.GameObjects.Image;
  private readonly glow: Phaser.GameObjects.Image;
  private readonly body: Phaser.GameObjects.Image | Phaser.GameObjects.Container;
  /**
   * Typed by the one method that `update` needs.
   */
  private readonly icon: { setY(y: number): unknown };
  private counter: Figures | undefined;
  private shieldSign: ReturnType<typeof iconManager.createIcon> | undefined;
  private isActive = true;
  /**
   * False until the first step, so that `followStep` gets no previous position then and the
   * constructor's x and y don't count as one.
   */
  private hasJoined = false;
  /** The sign's height: over the pet, or under it where its master would cover it. */
  private signY: number;
  private isCovered = false;
  /**
   * Grows only while the pet is active, so bobbing and breathing go on from the same phase when it
   * comes back.
   */
  private ageMs = 0;
  /**
   * x and y are the offset at the farthest point of the leap, not the target's position.
   */
  private lunge = { x: 0, y: 0, leftMs: 0 };
  /** What is left of its swing over something that it has picked up. */
  private swingMs = 0;

  constructor(
    private readonly scene: BattleScene,
    { petData, x, y }: PetFollowerConfig,
  ) {
    this.worldX = x;
    this.worldY = y;
    this.petData = petData;
    // Has to follow `petData`, which `getPetConfig` reads, and precede `signDistance` and
    // `addBody`, which read the looks.
    this.looks = this.getPetConfig()?.appearance ?? USUAL_LOOKS;
    const { size } = this.looks;
    this.signY = -this.signDistance;
    this.shadow = addFieldShape(scene, "disc", 0, 0.8 * size, 1.2 * size, 0x000000, 0.3, 0.4 * size);
    this.glow = addFieldShape(scene, "glow", 0, 0, 3.8 * size, PET_QUALITY_COLORS[petData.quality], 0.5);
    this.body = this.addBody();
    // Kept in a local as well, since the container needs the whole game object and the field's
    // type offers only `setY`. The first of the pet's functions chooses the picture.
    const icon = iconManager.createIcon(
      scene,
      PET_FUNCTION_ICONS[this.getFunctions()[0]],
      0,
      this.signY,
      IconSize.SMALL,
    );
    this.icon = icon;
    // The order of the list is the order of drawing: shadow at the back, sign in front.
    this.root = scene.add.container(0, 0, [this.shadow, this.glow, this.body, icon]).setDepth(LAYER.PETS);
  }

  getPosition(): { x: number; y: number } {
    return { x: this.worldX, y: this.worldY };
  }
  getSize(): number {
    return this.looks.size;
  }
  getPetData(): PetData {
    return this.petData;
  }
  getPetConfig(): PetConfig | undefined {
    return getPetConfig(this.petData);
  }
  getFunctions(): PetFunctions {
    return this.petData.functions;
  }
  hasFunction(task: PetFunction): boolean {
    return this.getFunctions().includes(task);
  }

  /**
   * Measured from the pet's middle: a size of 18 puts the sign 26 above or below it.
   */
  private get signDistance(): number {
    return this.getSize() + 8;
  }

  /** Its picture, or for an animal that nobody has drawn a ball with eyes. */
  private addBody(): Phaser.GameObjects.Image | Phaser.GameObjects.Container {
    const { scene, petData } = this;
    const { size, color } = this.looks;
    // An unknown kind gives "pet_undefined"; with no texture of that name, the ball is drawn.
    const key = `pet_${petIdOf(petData)}`;
    // The picture has the same size in every stage; only the ball below grows with it.
    if (scene.textures.exists(key)) return scene.add.image(0, 0, key).setDisplaySize(2.5 * size, 2.5 * size);
    const radius = size * BODY_SCALES[petData.stage];
    const ball = addFieldShape(scene, "disc", 0, 0, 2 * radius, color);
    // At a radius of 20 the eyes sit at -5 and 5 and the pupils at -4.6 and 5.4, a little to the
    // right. Each pupil comes after its eye in the list, so it is drawn on top.
    const eyes = [-0.25, 0.25].flatMap((side) => [
      addFieldShape(scene, "disc", side * radius, -0.1 * radius, 0.4 * radius),
      addFieldShape(scene, "disc", (side + 0.02) * radius, -0.1 * radius, 0.2 * radius, 0x000000),
    ]);
    const light = addFieldShape(scene, "disc", -0.3 * radius, -0.3 * radius, 0.6 * radius, 0xffffff, 0.3);
    // A baby has no ring, "growth" has the wide one, and "perfect" has that and a small one above.
    const rings = [
      ...(petData.stage === "baby" ? [] : [addFieldShape(scene, "ring", 0, 0, 2.4 * radius, color, 0.8)]),
      ...(petData.stage === "perfect"
        ? [addFieldShape(scene, "ring", 0, -0.5 * radius, 0.6 * radius, 0xffffff, 0.5)]
        : []),
    ];
    return scene.add.container(0, 0, [ball, light, ...eyes, ...rings]);
  }

  followPlayer(playerX: number, playerY: number, elapsedMs: number): void {
    if (!this.isActive) return;
    const next = followStep(this.hasJoined ? this : undefined, playerX, playerY, elapsedMs);
    this.hasJoined = true;
    this.worldX = next.x;
    this.worldY = next.y;
    // y grows downwards, so this is true only for a pet well below its master.
    this.isCovered = next.y - playerY > COVERED;
  }

  /** It bobs and its light breathes; whoever it strikes at, it leaps towards. */
  update(elapsedMs: number): void {
    if (!this.isActive) return;
    this.ageMs += elapsedMs;
    const seconds = this.ageMs / 1000;
    const bob = Math.sin(3 * seconds);
    const lift = -3 * bob;
    this.lunge.leftMs = Math.max(0, this.lunge.leftMs - elapsedMs);
    // Half a sine wave over the leap: 0 with 200 ms left, 1 with 100 and 0 again at the end, so
    // the body goes out and returns without a jump. The clamp above keeps it at rest afterwards.
    const leap = Math.sin((Math.PI * this.lunge.leftMs) / LUNGE.MS);
    const { size } = this.looks;
    // Full width in the middle of the bob and 0.8 at both its top and its bottom.
    const width = 1 - 0.2 * Math.abs(bob);
    this.shadow.setDisplaySize(1.2 * size * width, 0.2 * size * width);
    this.glow.setY(lift).setAlpha(0.5 * (0.7 + 0.3 * Math.sin(2 * seconds)) * (1 - 0.7 * leap));
    this.body.setPosition(this.lunge.x * leap, lift + this.lunge.y * leap);
    this.swingMs = Math.max(0, this.swingMs - elapsedMs);
    // One whole wave: 10 degrees one way with 225 ms left, 10 the other way with 75, and upright
    // at 0.
    this.body.setAngle(-SWING.DEGREES * Math.sin((2 * Math.PI * this.swingMs) / SWING.MS));
    const goal = this.isCovered ? this.signDistance : -this.signDistance;
    // Closes a fifth of the gap per sixtieth of a second, whatever the frame rate: one frame of
    // 33.3 ms closes 1 - 0.8 ** 2 = 36%, as two of 16.7 ms do.
    this.signY += (goal - this.signY) * (1 - 0.8 ** ((elapsedMs * 60) / 1000));
    this.icon.setY(this.signY + lift);
    this.counter?.setY(this.signY + lift);
    this.shieldSign?.setY(this.signY + lift);
  }

  /** One that isn't here waits, unseen, where it was. */
  setActive(isActive: boolean): void {
    this.isActive = isActive;
    this.root.setVisible(isActive);
  }
  getActive(): boolean {
    return this.isActive;
  }

  setScreenPosition(cameraX: number, cameraY: number): void {
    this.root.setPosition(this.worldX - cameraX, this.worldY - cameraY);
  }

  setAlpha(alpha: number): void {
    this.root.setAlpha(alpha);
  }

  setScale(scale: number): void {
    this.root.setScale(scale);
  }

  /** Beside its sign: how many of something it has. */
  showCount(count: string, color: number): void {
    if (!this.counter) {
      // Made on first use, so pets that count nothing carry no figures. The alphabet is × and the
      // digits, which is what a count may consist of.
      const font = { alphabet: `×${DIGITS}`, size: 12, bold: true, origin: 0 } as const;
      this.counter = new Figures(this.scene, 9, this.signY, font);
      this.root.add(this.counter);
    }
    this.counter.setColor(color).setText(count);
  }

  /** In the count's place: what it had many of is its master's armour now. */
  showShield(isShielding: boolean): void {
    if (!this.shieldSign) {
      this.shieldSign = iconManager.createIcon(this.scene, "shield", 17, this.signY, IconSize.SMALL, GOLD);
      this.root.add(this.shieldSign);
    }
    this.shieldSign.setVisible(isShielding);
    this.counter?.setVisible(!isShielding);
  }

  playAttackAnimation(targetX: number, targetY: number): void {
    // The angle keeps the leap at 20 however far the target is: one 30 to the right and 40 below
    // gives (12, 16). A target on the very spot gives angle 0, not a division by zero.
    const angle = Math.atan2(targetY - this.worldY, targetX - this.worldX);
    this.lunge = { x: LUNGE.REACH * Math.cos(angle), y: LUNGE.REACH * Math.sin(angle), leftMs: LUNGE.MS };
  }

  /** One at a time, however fast the drops come in. */
  playPickupAnimation(): void {
    // `update` stops the timer at exactly 0, and only then does `||=` start another swing.
    this.swingMs ||= SWING.MS;
  }

  playHealAnimation(): void {
    const { fieldDrawings: drawings } = this.scene.skillSystem;
    drawings.follow(
      this,
      500,
      (layer, x, y, progress) =>
        layer.stamp("glow", x, y, 30 * (1 + 2 * progress), 0x44ff44, 0.6 * (1 - progress)),
      "light",
    );
  }

  /** A streak of its own colour to whom it strikes. */
  showBlow(targetX: number, targetY: number): void {
    const { color } = this.looks;
    // Fixed at the moment of the blow, so the streak doesn't bend after a target that moves on.
    const [dx, dy] = [targetX - this.worldX, targetY - this.worldY];
    this.scene.skillSystem.fieldDrawings.add(this.worldX, this.worldY, 200, (layer, x, y, progress) => {
      const alpha = (1 - progress) ** 2;
      layer.line(x, y, x + dx, y + dy, 1, color, 0, 0.8 * alpha, 4);
      layer.stamp("dot", x + dx, y + dy, 16, color, 0.8 * alpha);
    });
  }

  /** A burst of its own colour, as wide as it wounds. */
  showBlast({ worldX, worldY }: { readonly worldX: number; readonly worldY: number }, radius: number): void {
    const { color } = this.looks;
    this.scene.skillSystem.fieldDrawings.add(worldX, worldY, 400, (layer, x, y, progress) => {
      // Grows from a third of the radius to the whole: for 60, from 20 to 60.
      const reach = (radius * (1 + 2 * progress)) / 3;
      layer.stamp("glow", x, y, 2 * reach, color, 0.6 * (1 - progress));
      layer.ring(x, y, reach, 3, color, 0.8 * (1 - progress));
    });
  }

  /** It calls out, and everybody so near hears it. */
  showRoar(range: number): void {
    const RED = 0xff4444;
    this.scene.skillSystem.fieldDrawings.follow(this, 800, (layer, x, y, progress) => {
      const alpha = 1 - progress;
      const top = y - 32 - 30 * progress;
      layer.line(x, top - 8, x, top + 6, 6, RED, alpha, alpha, 3);
      layer.stamp("dot", x, top + 12, 5, RED, alpha);
      // The ring reaches the full range after three quarters of the time, and has faded out by
      // then; the mark overhead lasts to the end.
      const spread = Math.min(1, progress / 0.75);
      layer.ring(x, y, 10 + (range - 10) * spread, 2, 0xff0000, 0.8 * (1 - spread));
    });
  }

  destroy(): void {
    this.root.destroy();
  }
}
