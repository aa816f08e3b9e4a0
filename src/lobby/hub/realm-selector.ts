/*
 * Shows the chosen realm's name between two arrows and reports a press as a step of -1 or 1. It
 * decides nothing about realms itself: the caller works out a `SelectorLook` and passes it to
 * `show`, which sets the label, arrows and lock and starts or stops the guide. The guide is a set
 * of pulsing parts that takes the place of the right arrow's picture until `stopGuide` brings it
 * back.
 */
import Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { onClick } from "../../ui/press";
import { lobbyLayout } from "./layout";
import type { SelectorLook } from "./realm-rules";

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;
const { GOLD, PURPLE } = UI_COLORS.THEME;
const REACH = 110;
const DEPTH = 6;
/**
 * `atStart` is for the left arrow when it can't be pressed, `closed` for the right one.
 */
const ALPHA = { ready: 0.7, atStart: 0.3, closed: 0.15 };

type Shown = Phaser.GameObjects.GameObject;

interface Arrow {
  readonly look: Phaser.GameObjects.Container;
  /**
   * Kept apart from the picture, so the arrow can still be pressed while the guide hides `look`.
   */
  readonly touched: Phaser.GameObjects.Zone;
  /** How it looks with no finger on it. */
  rest: number;
}

/** The realm to fight in next, between two arrows. The right one glows when a realm has just opened. */
export class RealmSelector {
  private readonly label: Phaser.GameObjects.Text;
  private readonly lock: ReturnType<typeof iconManager.createIcon>;
  private readonly left: Arrow;
  private readonly right: Arrow;
  private guide: Shown[] = [];

  constructor(
    private readonly scene: Phaser.Scene,
    step: (step: -1 | 1) => void,
  ) {
    const { center, realmY } = lobbyLayout();
    this.label = addLabel(scene, center, realmY, "", {
      size: "MD",
      bold: true,
      color: colorToHex(GOLD),
      ...outline(2),
    }).setDepth(DEPTH);
    this.lock = iconManager
      .createIcon(scene, "lock", center + REACH + 30, realmY, IconSize.SMALL, 0x888888)
      .setDepth(DEPTH);
    this.left = this.addArrow("arrow_left", center - REACH, realmY, () => step(-1));
    this.right = this.addArrow("arrow_right", center + REACH, realmY, () => step(1));
  }

  /**
   * The touch zone is 76 wide and shifted 14 outwards. On the right it reaches from 86 to 162
   * beside the centre, which takes in the lock at 140.
   */
  private addArrow(icon: string, x: number, y: number, act: () => void): Arrow {
    const { scene } = this;
    const look = scene.add
      .container(x, y, [iconManager.createIcon(scene, icon, 0, 0, IconSize.LARGE, PURPLE)])
      .setDepth(DEPTH);
    // As far as the lock beside it.
    const touched = scene.add
      .zone(x + Math.sign(x - lobbyLayout().center) * 14, y, 76, 48)
      .setDepth(DEPTH)
      .setInteractive({ useHandCursor: true });
    // The pointer-out handler reads `rest` from this object when it fires, so it finds what
    // `setArrow` wrote last. A copied number would bring back an old look.
    const arrow = { look, touched, rest: ALPHA.ready };
    touched
      .on(GAMEOBJECT_POINTER_OVER, () => look.setAlpha(1))
      .on(GAMEOBJECT_POINTER_OUT, () => look.setAlpha(arrow.rest));
    onClick(touched, act);
    return arrow;
  }

  show(
    realm: string,
    { canGoLeft, canGoRight, isNextLocked, isNextNews, isNextUnbuilt }: SelectorLook,
  ): void {
    // The name gets 2 * 110 - 44 = 176 pixels, which leaves 22 on each side before the middle of
    // an arrow.
    fitText(this.label.setText(translate("lobby.realmLabel", { realm })), 2 * REACH - 44);
    this.setArrow(this.left, canGoLeft, ALPHA.atStart);
    this.setArrow(this.right, canGoRight, ALPHA.closed);
    this.lock.setVisible(isNextLocked);
    if (isNextNews) this.startGuide(isNextUnbuilt);
    else this.stopGuide();
  }

  private setArrow(arrow: Arrow, isReady: boolean, otherwise: number): void {
    const { look, touched } = arrow;
    arrow.rest = isReady ? ALPHA.ready : otherwise;
    look.setAlpha(arrow.rest);
    // Without arguments this switches the existing input on again, and the zone keeps its area and
    // hand cursor.
    if (isReady) touched.setInteractive();
    else touched.disableInteractive();
  }

  /** Where no realm has been built, nobody is promised one: the way on leads to the credits, and says so. */
  private startGuide(isUnbuilt: boolean): void {
    // A guide that is already running stays, so repeated calls of `show` don't pile up halos and
    // tweens.
    if (this.guide.length > 0) return;
    const words = translate(isUnbuilt ? "lobby.toCredits" : "lobby.newRealmUnlocked");
    const { scene } = this;
    const { x, y } = this.right.look;
    const halo = addFieldShape(scene, "glow", x, y, 80, GOLD, 0.25).setDepth(DEPTH - 1);
    const arrow = iconManager.createIcon(scene, "arrow_right", x, y, IconSize.LARGE, GOLD).setDepth(DEPTH);
    const news = addLabel(scene, x - 10, y + 30, words, {
      size: "XS",
      bold: true,
      color: colorToHex(GOLD),
      ...outline(3),
    })
      .setOrigin(0.5, 0)
      .setDepth(10);
    this.right.look.setVisible(false);
    // The shape's own scale already carries its size, so the pulse multiplies it. Bare numbers
    // such as 0.8 and 1.5 would change the halo's size altogether.
    this.pulse(halo, { alpha: 0.8, scale: { from: 0.8 * halo.scale, to: 1.5 * halo.scale } }, 700);
    this.pulse(arrow, { alpha: { from: 0.5, to: 1 }, scale: 1.5 * arrow.scale }, 500);
    this.pulse(news, { alpha: { from: 0.5, to: 1 } }, 600);
    this.guide = [halo, arrow, news];
  }

  private pulse(targets: Shown, to: object, duration: number): void {
    this.scene.tweens.add({ targets, ...to, duration, yoyo: true, repeat: -1, ease: "Sine.easeInOut" });
  }

  /**
   * The tweens repeat for ever, so they are killed before their targets are destroyed. With no
   * guide running this does no harm, and `show` calls it whenever there is no news.
   */
  stopGuide(): void {
    this.scene.tweens.killTweensOf(this.guide);
    for (const part of this.guide) part.destroy();
    this.guide = [];
    this.right.look.setVisible(true);
  }
}
