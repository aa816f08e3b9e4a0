/*
 * Draws a duel and answers its events with flashes, bursts and sound, without changing the fight.
 * The entrance comes first, then beginFight fades the veil, and from then on update takes in the
 * fight and places the figure, while a draw callback on the stage paints ring, shield, warnings
 * and shots from the fight last handed over. The figure is a container placed on the screen; the
 * rest is drawn in field coordinates shifted by an origin.
 */
import Phaser from "phaser";
import type { BattleScene } from "../../../../battle/battle-scene";
import type { BossSheets } from "../../../../bosses/field/boss-field";
import {
  drawCharge,
  drawDangerCircle,
  drawDangerFan,
  getTelegraphColors,
} from "../../../../bosses/field/danger-marks";
import type { Point } from "../../../../combat/field";
import { LAYER } from "../../../../combat/layers";
import { audioSystem } from "../../../../core/audio/audio-system";
import { GameConfig } from "../../../../core/config";
import { translate } from "../../../../core/locale";
import { addFieldShape } from "../../../../ui/field-shapes";
import { addLabel, outline } from "../../../../ui/label";
import { EventStage } from "../../event-stage";
import { DUEL, type DuelBullet, type DuelFight, type DuelShow } from "./duel-rules";
import type { DuelNpcConfig } from "./duelist-catalogue";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const VEIL = 0.55;
const COMES_FROM = 300;
const ENTRANCE_MS = 800;
const FLASH_MS = 80;
const INK = 0x08060f;
const RED = getTelegraphColors("line_attack");
const READY = 0x44ff44;
const GOLD = 0xffd700;

/** The duelist, what they throw, and how near one has to come. */
export class DuelView implements DuelShow {
  private readonly stage: EventStage;
  private readonly veil: Phaser.GameObjects.Image;
  private readonly figure: Phaser.GameObjects.Container;
  private readonly picture: Phaser.GameObjects.Image;
  private readonly side: number;
  private readonly name: Phaser.GameObjects.Text;
  private readonly barFill: Phaser.GameObjects.Image;
  private ageMs = 0;
  private flashMs = 0;
  /**
   * Missing until the first update; draw paints nothing before that.
   */
  private fight: DuelFight | undefined;

  constructor(
    private readonly scene: BattleScene,
    private readonly duelist: DuelNpcConfig,
  ) {
    const { radius, picture, name, nameColor } = duelist;
    this.stage = new EventStage(scene);
    this.side = 3.3 * radius;
    const color = duelist.burstInterval ? 0x2a0004 : 0x000000;
    this.veil = addFieldShape(scene, "pixel", 0, 0, WIDTH, color, 0, HEIGHT)
      .setOrigin(0, 0)
      .setDepth(LAYER.DUEL_VEIL);
    const feet = 0.44 * this.side;
    const shadow = addFieldShape(scene, "disc", 0, feet, 1.8 * radius, 0x000000, 0.4, 0.6 * radius);
    const aura = addFieldShape(scene, "glow", 0, 0, 1.7 * this.side, duelist.color, 0.45);
    this.picture = scene.add.image(0, 0, picture).setDisplaySize(this.side, this.side);
    const top = -this.side / 2 - 6;
    const nameStyle = { size: 11, bold: true, color: nameColor, ...outline(2) };
    this.name = addLabel(scene, 0, top - 12, translate(name), nameStyle);
    const length = this.barLength;
    const barBack = addFieldShape(scene, "pixel", 0, top, length + 2, INK, 0.9, 7);
    // Held by its left end, so that it empties from the right as update narrows it.
    this.barFill = addFieldShape(scene, "pixel", -length / 2, top, length, 0xff4444, 1, 5).setOrigin(0, 0.5);
    // Painted in the order of the list: glow and shadow lie beneath the picture, the fill over the
    // back of the bar.
    this.figure = scene.add
      .container(0, 0, [aura, shadow, this.picture, barBack, this.barFill, this.name])
      .setDepth(LAYER.DUEL_ENTRANCE)
      .setAlpha(0);
    this.stage.field.add({ update: () => true, draw: (sheets, x, y) => this.draw(sheets, x, y) });
  }

  private get barLength(): number {
    return 2 * this.duelist.radius + 16;
  }

  /** Out of the dark, from the side on which the fight begins. */
  enter(fight: Point, player: Point, ageMs: number): void {
    this.veil.setAlpha(VEIL * Math.min(1, ageMs / 400));
    const share = Math.min(1, ageMs / ENTRANCE_MS);
    // From 300 pixels behind the starting place down to 0. The easing overshoots 1 before it
    // settles, so the way turns negative for a moment and the figure lunges a little towards the
    // player.
    const way = COMES_FROM * (1 - Phaser.Math.Easing.Back.Out(share));
    const angle = Math.atan2(fight.y - player.y, fight.x - player.x);
    this.place({ x: fight.x + way * Math.cos(angle), y: fight.y + way * Math.sin(angle) }, player);
    this.figure.setAlpha(share);
  }

  beginFight(): void {
    // An entrance cut short would leave the figure half transparent, so its alpha is set outright.
    this.figure.setDepth(LAYER.DUELIST).setAlpha(1);
    this.scene.worldTweens.add({ targets: this.veil, alpha: 0, duration: 500 });
  }

  private place({ x, y }: Point, player: Point): void {
    const { figure, name, scene } = this;
    const at = scene.hooks.worldToScreen(x, y);
    figure.setPosition(at.x, at.y);
    // At the screen's edge the whole name can still be read.
    const reach = name.width / 2 + 4;
    // The inner clamp keeps the name on the screen, the outer one keeps it by the figure. With a
    // reach of 40, a figure at 10 has its name moved 30 to the right; one at -100 would need 140
    // and gets 40, so the name leaves the screen with it.
    name.setX(Phaser.Math.Clamp(Phaser.Math.Clamp(at.x, reach, WIDTH - reach) - at.x, -reach, reach));
    // The name's own place is relative to the figure, so the two are added to ask about a place on
    // the screen.
    name.setVisible(scene.words.isFree(at.x + name.x, at.y + name.y, name.width, name.height));
    // Painted as they look to the left.
    this.picture.setFlipX(player.x > x);
  }

  update(ms: number, fight: DuelFight, player: Point): void {
    this.ageMs += ms;
    this.flashMs -= ms;
    this.fight = fight;
    this.stage.update(ms);
    // A beaten duelist stays where it fell while it fades, and the bar is spared a ratio of 0 or
    // less. The stage has been updated by now, so its effects play on.
    if (fight.isOver) return;
    this.place(fight, player);
    const ratio = fight.hp / this.duelist.hp;
    this.barFill
      .setDisplaySize(this.barLength * ratio, 5)
      .setTint(ratio > 0.5 ? 0xff4444 : ratio > 0.25 ? 0xff8800 : 0xff0000);
    // At the height of a breath the picture is 3% taller and 1.5% narrower, then the reverse; one
    // breath takes about 1.6 seconds.
    const breath = 0.03 * Math.sin(this.ageMs / 260);
    this.picture
      .setDisplaySize(this.side * (1 - breath / 2), this.side * (1 + breath))
      .setTintMode(this.flashMs > 0 ? Phaser.TintModes.FILL : Phaser.TintModes.MULTIPLY);
  }

  private draw(sheets: BossSheets, originX: number, originY: number): void {
    const { fight, scene } = this;
    if (!fight) return;
    const [x, y] = [originX + fight.x, originY + fight.y];
    const { worldX, worldY } = scene.player;
    // The same reach and the same comparison as in the fight, so the ring changes colour where a
    // strike begins to count.
    if (!fight.isOver)
      this.drawReach(sheets, x, y, Math.hypot(fight.x - worldX, fight.y - worldY) < DUEL.reach);
    if (fight.shieldMs > 0) this.drawShield(sheets, x, y);
    // Compared with undefined because a charge that has just begun is 0.
    if (fight.chargeMs !== undefined) {
      const time = { progress: fight.chargeMs / DUEL.charge, ageMs: fight.chargeMs };
      drawCharge(sheets, x, y, 0.6 * this.side, RED, time);
      sheets.light.stamp("glow", x, y, this.side * (0.8 + time.progress), this.duelist.color, time.progress);
    }
    for (const { x: atX, y: atY, ageMs } of fight.bursts) {
      const { reach, warning } = DUEL.burst;
      drawDangerCircle(sheets, originX + atX, originY + atY, reach, RED, {
        progress: ageMs / warning,
        ageMs,
      });
    }
    if (fight.slash) {
      const { angle, ageMs } = fight.slash;
      const { reach, halfAngle, warning } = DUEL.slash;
      const time = { progress: ageMs / warning, ageMs };
      // The angle stays as it was when the warning began, but the fan moves with the duelist, just
      // as the blow will be judged.
      drawDangerFan(sheets, x, y, reach, angle - halfAngle, angle + halfAngle, RED, time);
    }
    for (const shot of fight.shots) this.drawShot(sheets, shot, originX + shot.x, originY + shot.y);
  }

  /** Whoever stands in this ring strikes the duelist. */
  private drawReach({ ground }: BossSheets, x: number, y: number, isNear: boolean): void {
    const color = isNear ? READY : GOLD;
    ground.stamp("disc", x, y, 2 * DUEL.reach, color, isNear ? 0.16 : 0.08);
    const turn = this.ageMs / 1400;
    for (let i = 0; i < 12; i++) {
      const from = turn + (i * Math.PI) / 6;
      // Twelve dashes start about 0.52 radians apart and are 0.36 long, which leaves gaps of 0.16;
      // the ring takes about 8.8 seconds for a full turn.
      ground.ring(x, y, DUEL.reach, 3, color, 0.85, from, from + 0.36);
    }
  }

  private drawShield({ above, light }: BossSheets, x: number, y: number): void {
    const radius = 0.62 * this.side * (1 + 0.07 * Math.sin(this.ageMs / 95));
    light.stamp("glow", x, y, 2.6 * radius, 0xff2222, 0.5);
    above.ring(x, y, radius, 6, INK, 0.5);
    above.ring(x, y, radius, 3, 0xff6666, 0.9);
  }

  private drawShot({ above, light }: BossSheets, { vx, vy, ageMs }: DuelBullet, x: number, y: number): void {
    const { color } = this.duelist;
    // A shot released right on the player has no velocity; dividing by 1 leaves its direction at
    // 0.
    const speed = Math.hypot(vx, vy) || 1;
    const [dx, dy] = [vx / speed, vy / speed];
    const flicker = Math.sin(ageMs / 30);
    light.stamp("glow", x, y, 62 + 6 * flicker, color, 0.85);
    // The tail begins 14 pixels behind the shot and points against its flight.
    above.stampAlong("stroke", x - 14 * dx, y - 14 * dy, -dx, -dy, 48 + 6 * flicker, 20, color, 0.85);
    // From large to small, so that the dark rim, the colour and the white core all stay visible.
    above.stamp("disc", x, y, 22, INK, 0.8);
    above.stamp("disc", x, y, 17, color);
    above.stamp("disc", x, y, 9, 0xffffff);
  }

  struck({ x, y }: Point): void {
    this.flashMs = FLASH_MS;
    this.stage.field.show(200, ({ above }, originX, originY, progress) => {
      const alpha = 1 - progress;
      above.ring(originX + x, originY + y, this.side * (0.2 + 0.4 * progress), 5 * alpha, 0xffffff, alpha);
    });
    this.stage.effects.particleBurst(x, y, {
      count: 6,
      colors: [this.duelist.color],
      lifespan: 300,
      speedMin: 60,
      speedMax: 160,
    });
  }

  /** A shadow stays where the duelist was, and a streak leads to where they are. */
  dodged(from: Point, to: Point): void {
    const { picture, side } = this;
    const { frame } = picture;
    const { x, y } = from;
    // Taken as numbers now: what is handed over is the duelist itself, which walks on while the
    // streak fades.
    const [toX, toY] = [to.x, to.y];
    this.stage.field.show(260, ({ above, light }, originX, originY, progress) => {
      const alpha = 1 - progress;
      above.stampFrame(frame, originX + x, originY + y, side, side, this.duelist.color, 0.6 * alpha);
      light.line(originX + x, originY + y, originX + toX, originY + toY, 4, this.duelist.color, 0, alpha, 16);
    });
  }

  shielded({ x, y }: Point): void {
    // Comes with each renewal as well, so about every 3 seconds while the duelist is below half
    // its HP.
    this.scene.cameras.main.flash(300, 255, 50, 50);
    this.stage.effects.ringBurst(x, y, { colors: [0xff2222, 0xff8866], rMin: 30, rMax: 40, speedOut: 90 });
  }

  shotHit({ x, y }: Point): void {
    this.stage.effects.createExplosion(x, y, this.duelist.color);
  }

  slashed({ x, y }: Point, angle: number): void {
    const { reach, halfAngle } = DUEL.slash;
    const { color } = this.duelist;
    this.stage.field.show(300, ({ above, light }, originX, originY, progress) => {
      const alpha = 1 - progress;
      const [from, to] = [angle - halfAngle, angle + halfAngle];
      const [atX, atY] = [originX + x, originY + y];
      light.ring(atX, atY, reach / 2, 0.8 * reach, color, 0.6 * alpha, from, to);
      above.ring(atX, atY, reach * (0.8 + 0.2 * progress), 14 * alpha, 0xffffff, alpha, from, to);
    });
  }

  burst({ x, y }: Point): void {
    const { reach } = DUEL.burst;
    this.stage.field.show(300, ({ above, light }, originX, originY, progress) => {
      const alpha = 1 - progress;
      light.stamp("glow", originX + x, originY + y, 2.6 * reach, 0xff2222, alpha);
      above.stamp("disc", originX + x, originY + y, 2 * reach, 0xff2222, 0.5 * alpha);
      // Widens from 36 to 60 pixels, so it ends at the radius within which the burst hurts.
      above.ring(originX + x, originY + y, reach * (0.6 + 0.4 * progress), 8 * alpha, 0xffb0a0, alpha);
    });
    this.stage.effects.particleBurst(x, y, { count: 24, colors: [0xff2222, 0x8f1420], gravityY: 300 });
  }

  beaten({ x, y }: Point): void {
    const { scene, stage, figure, duelist } = this;
    audioSystem.playSFXIfExists("sfx_explosion");
    scene.shakeView(120, 0.006);
    stage.effects.rayBurst(x, y, { count: 10, glowColor: duelist.color });
    stage.effects.coreGlowBurst(x, y, { count: 17, glowColor: duelist.color });
    // Grows to one and a half times its size while it fades; update no longer touches the figure
    // by then.
    scene.worldTweens.add({ targets: figure, alpha: 0, scale: 1.5, duration: 400, ease: "Sine.easeOut" });
  }

  destroy(): void {
    for (const part of [this.veil, this.figure]) {
      // Stopped first, as a tween still running would go on writing to a part that is gone.
      this.scene.worldTweens.killTweensOf(part);
      part.destroy();
    }
    this.stage.destroy();
  }
}
