import type Phaser from "phaser";
import { hudRows } from "../combat/layers";
import { boxAbout, isOn, MovingPlace } from "../combat/words/places";
import { audioSystem } from "../core/audio/audio-system";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { colorToHex } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { Pill } from "../ui/pill";
import type { BossEnemy } from "./boss-enemy";
import type { BossDeed, BossSheets } from "./field/boss-field";

const GOLD = 0xffd84a;
/** Over the boss and the crowd, under all marks and shots. */
const DEPTH = 96.5;
const CALL = { SIZE: 22, Y: -13 };
/** What a hit is worth, and beside it how long that lasts. */
const WORTH = { SIZE: 22, X: -74, Y: 13 };
const BAR = { LENGTH: 78, HEIGHT: 8, X: -8, EDGE: 2 };
/** With some air around it: nothing else is written so near. */
const SIZE = { width: 160, height: 66 };
const WIDEST = 148;
const COMES_MS = 220;
const VOLUME = 0.6;
/** Tails and hair, seen from the radius of the body. */
const FIGURE = 1.4;
/** From the boss's body. Farther away it would point to somebody else. */
const REACH = 100;

/**
 * The reward for whoever has got out of a great blow's way: at the boss itself stands that it's time to strike, what
 * that is worth, and how long it lasts.
 */
export class StrikeSign implements BossDeed {
  private readonly root: Phaser.GameObjects.Container;
  private readonly left: Pill;
  private readonly place = new MovingPlace();
  private ageMs = 0;
  private shownMs = 0;
  /** Where it stands, seen from the boss: above its head, if there is room. */
  private dx = 0;
  private dy = 0;

  constructor(
    private readonly boss: BossEnemy,
    factor: number,
  ) {
    const { scene } = boss;
    const write = (x: number, y: number, text: string, size: number) =>
      addLabel(scene, x, y, text, { size, bold: true, color: colorToHex(GOLD), ...outline(5) });
    const call = write(0, CALL.Y, translate("boss.strikeNow"), CALL.SIZE);
    fitText(call, WIDEST);
    const worth = write(WORTH.X, WORTH.Y, `×${factor}`, WORTH.SIZE).setOrigin(0, 0.5);
    const track = new Pill(scene, BAR.X - BAR.EDGE, WORTH.Y, BAR.HEIGHT + 2 * BAR.EDGE, 0x14100a);
    this.left = new Pill(scene, BAR.X, WORTH.Y, BAR.HEIGHT, GOLD);
    const shade = addFieldShape(scene, "glow", 0, 0, 1.5 * SIZE.width, 0x000000, 0.75, 1.7 * SIZE.height);
    this.root = scene.add
      .container(0, 0, [shade, call, worth, track.setLength(BAR.LENGTH + 2 * BAR.EDGE), this.left])
      .setDepth(DEPTH)
      .setVisible(false);
  }

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    if (this.root.visible) this.shownMs += elapsedMs;
    return this.boss.isVulnerable;
  }

  draw({ below }: BossSheets, x: number, y: number): void {
    const { boss, root, ageMs, shownMs } = this;
    const [atX, atY] = [x + boss.worldX, y + boss.worldY];
    below.stamp("glow", atX, atY, 5 * boss.view.radius, GOLD, 0.6 + 0.2 * Math.sin(ageMs / 110));
    this.place.free();
    const isSeen = boss.isInviting && this.findPlace(atX, atY);
    if (isSeen && shownMs === 0 && !root.visible)
      audioSystem.playSFXIfExists("sfx_enhance_success", VOLUME * audioSystem.getSFXVolume());
    root.setVisible(isSeen);
    if (isSeen) boss.view.hideName();
    this.left.setLength(BAR.LENGTH * boss.openRatio);
    // It grows into its place, and never over the hero beside it.
    root.setPosition(atX + this.dx, atY + this.dy).setScale(0.5 + 0.5 * Math.min(1, shownMs / COMES_MS));
  }

  /** It keeps its place as long as that is free, and leaves the boss's face so. False while the boss is out of sight. */
  private findPlace(x: number, y: number): boolean {
    const { boss } = this;
    const { radius } = boss.view;
    const { GAME_WIDTH: width, GAME_HEIGHT: height } = GameConfig;
    const { fieldTop } = hudRows();
    if (!isOn(boss.box, width / 2, (fieldTop + height) / 2, width, height - fieldTop)) return false;
    const face = boxAbout(x, y - 0.3 * radius, 2 * radius, 1.4 * radius);
    const wish = this.root.visible
      ? { x: x + this.dx, y: y + this.dy }
      : { x, y: y - FIGURE * radius - SIZE.height / 2 };
    const place = boss.scene.words.findPlace(SIZE, wish, [face]);
    if (!place) return false;
    this.dx = (place.left + place.right) / 2 - x;
    this.dy = (place.top + place.bottom) / 2 - y;
    if (Math.hypot(this.dx, this.dy) > REACH + radius) return false;
    this.place.take(place);
    return true;
  }

  end(): void {
    this.place.free();
    this.root.destroy();
  }
}
