/*
 * Draws one talent's card and plays the effect of a new level. All that is visible hangs on an
 * inner face, which show() empties and builds anew from spiritRoot's current level, so no drawn
 * state has to be kept in step. The button only calls the refine function it was given; whoever
 * owns the card buys, calls show() and then stamp(), in this order, because stamp() moves the sign
 * that the last show() made.
 */
import Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { stones } from "../../items/prices";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, type LabelStyle } from "../../ui/label";
import { Pill } from "../../ui/pill";
import { PriceButton } from "../../ui/price-button";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { spiritRoot } from "./spirit-root";
import { TALENT_DISPLAY, TALENT_LEVELS, type TalentId } from "./talent-catalogue";

export const TALENT_CARD = { WIDTH: 320, HEIGHT: 118 };

const { WIDTH, HEIGHT } = TALENT_CARD;
const { GOLD } = UI_COLORS.THEME;
const GREEN = 0x4caf50;
const SIGN = { x: 36, y: 44, size: 48 };
const TEXT_X = 72;
const PRICE = { width: 90, height: 32 };
const BAR = { y: 99, width: 180, height: 8 };
const SPARKS = 10;

/** One talent: how far it is refined, what that gives, and the way to the next level. */
export class TalentCard {
  private readonly face: Phaser.GameObjects.Container;
  private sign: Phaser.GameObjects.Container | undefined;

  /** Its upper left corner lies at the place. */
  constructor(
    readonly container: Phaser.GameObjects.Container,
    private readonly talent: TalentId,
    private readonly refine: () => void,
  ) {
    // A layer of its own, so that it can be emptied and shaken while the container stays where its
    // owner put it.
    this.face = container.scene.add.container(0, 0);
    container.add(this.face);
    this.show();
  }

  /** Writes it as things are by now. */
  show(): void {
    const { face, talent } = this;
    const { scene } = face;
    const level = spiritRoot.getTalentLevel(talent);
    const isComplete = spiritRoot.hasSpecialEffect(talent);
    // Gold for a finished talent, green when the next level can be paid, dull otherwise.
    const border = isComplete ? GOLD : spiritRoot.canUpgradeTalent(talent) ? GREEN : 0x333355;
    // Destroys the old parts, the sign among them, which is why the field is set again below.
    face.removeAll(true);
    face.add(RoundedRectTextureCache(scene, WIDTH, HEIGHT, 12, 0x0a0a1a, 1, border, 2));
    this.sign = this.addSign(level / TALENT_LEVELS[talent].length);
    face.add(this.sign);

    const room = WIDTH - TEXT_X - 12;
    // The upper two lines share their row with the button: 320 - 72 - 12 = 236 in all, and 236 -
    // 90 - 8 = 138 beside it.
    const beside = isComplete ? room : room - PRICE.width - 8;
    const label = translate(TALENT_DISPLAY[talent].label);
    this.write(22, beside, translate("spiritRoot.refineTitle", { label, level }), {
      size: "SM_MD",
      bold: true,
    });
    // Level 0 has no effect text; effectOf knows only 1 to 5.
    if (level > 0)
      this.write(47, beside, translate("spiritRoot.currentEffect", { effect: this.effectOf(level) }), {
        size: "SM",
        color: "#88CC88",
      });
    else this.write(47, beside, translate("spiritRoot.currentNone"), { size: "SM", color: "#9090A0" });
    if (isComplete)
      this.write(72, room, translate("spiritRoot.maxLevelSpecial"), {
        size: "SM",
        bold: true,
        color: colorToHex(GOLD),
      });
    else {
      const next = translate("spiritRoot.nextEffect", { effect: this.effectOf(level + 1) });
      this.write(72, room, next, { size: "SM", color: "#C0C0CC" });
      face.add(this.addPrice().container);
    }
    this.addBar(level, isComplete ? GOLD : GREEN);
  }

  /** Sets the new level like a seal into wax: it stays for ever. */
  stamp(): void {
    const { sign, face, container } = this;
    if (!sign) return;
    const { scene } = container;
    const { tweens } = scene;
    // Adds a glowing part that waits unseen for 170 ms, flashes up as the seal lands, fades and
    // destroys itself. The start value hides it during the delay.
    const fade = (part: Phaser.GameObjects.Image, duration: number, to: object) => {
      face.add(part.setBlendMode(Phaser.BlendModes.ADD));
      tweens.add({
        targets: part,
        alpha: { start: 0, from: 1, to: 0 },
        duration,
        delay: 170,
        ease: "Cubic.easeOut",
        ...to,
        onComplete: () => part.destroy(),
      });
    };
    // The sign falls from 2.4 times its size in 170 ms, the delay that the shake, the ring and the
    // sparks wait for.
    tweens.add({
      targets: sign.setScale(2.4).setAlpha(0.2),
      scale: 1,
      alpha: 1,
      duration: 170,
      ease: "Cubic.easeIn",
    });
    tweens.add({ targets: face, y: { from: 3, to: 0 }, delay: 170, duration: 320, ease: "Elastic.easeOut" });
    fade(addFieldShape(scene, "thinRing", SIGN.x, SIGN.y, 30, GOLD), 620, {
      displayWidth: 150,
      displayHeight: 150,
    });
    for (let i = 0; i < SPARKS; i++) {
      // The half step puts the first spark at 18° and the others 36° apart; long and short reach
      // alternate, so the star looks uneven.
      const angle = ((i + 0.5) / SPARKS) * 2 * Math.PI;
      const reach = i % 2 === 0 ? 62 : 44;
      fade(addFieldShape(scene, "spark", SIGN.x, SIGN.y, 14, 0xffe9a0), 560, {
        x: SIGN.x + reach * Math.cos(angle),
        y: SIGN.y + reach * Math.sin(angle),
        angle: 90,
      });
    }
    const step = BAR.width / TALENT_LEVELS[this.talent].length;
    const level = spiritRoot.getTalentLevel(this.talent);
    // Lights the step just won: each is 180 / 5 = 36 wide, so level 3 glows around 72 + 2.5 * 36 =
    // 162.
    fade(
      addFieldShape(scene, "glow", TEXT_X + (level - 0.5) * step, BAR.y, 2 * step, 0xffffff, 1, 26),
      900,
      {},
    );
  }

  private effectOf(level: number): string {
    return translate(`talent.${this.talent}_${level as 1 | 2 | 3 | 4 | 5}`);
  }

  private write(y: number, room: number, text: string, style: LabelStyle): void {
    const { face } = this;
    const label = addLabel(face.scene, TEXT_X, y, text, { color: "#FFFFFF", ...style }).setOrigin(0, 0.5);
    face.add(fitText(label, room));
  }

  /** The further the talent, the brighter its sign burns. */
  private addSign(share: number): Phaser.GameObjects.Container {
    // The share runs from 0 to 1: the glow grows from 57.6 to 105.6 and its alpha from 0.15 to
    // 0.6. The disc lies over it, so only the rim of the glow shows.
    const { scene } = this.face;
    const { x, y, size } = SIGN;
    const icon = iconManager.createIcon(scene, TALENT_DISPLAY[this.talent].icon, 0, 0, 28, GOLD);
    return scene.add.container(x, y, [
      addFieldShape(scene, "glow", 0, 0, size * (1.2 + share), GOLD, 0.15 + 0.45 * share),
      addFieldShape(scene, "disc", 0, 0, size, 0x15132a),
      addFieldShape(scene, "thinRing", 0, 0, size, GOLD, 0.35 + 0.65 * share),
      icon,
    ]);
  }

  private addPrice(): PriceButton {
    return new PriceButton(this.face.scene, {
      ...PRICE,
      x: WIDTH - PRICE.width / 2 - 10,
      y: 32,
      // A function, so the price is looked up when asked for. The 0 only satisfies the type: a
      // finished talent gets no button.
      costs: () => [stones(spiritRoot.getUpgradeCost(this.talent) ?? 0)],
      buy: this.refine,
    });
  }

  /** Five steps, so that each level is seen as one. */
  private addBar(level: number, color: number): void {
    const { face, talent } = this;
    const { scene } = face;
    const steps = TALENT_LEVELS[talent].length;
    const { y, width, height } = BAR;
    // The coloured pill lies over the grey one; at level 2 it is 2 / 5 * 180 = 72 long.
    face.add([
      new Pill(scene, TEXT_X, y, height, 0x333333).setLength(width),
      new Pill(scene, TEXT_X, y, height, color).setLength((level / steps) * width),
    ]);
    // Four dark cuts, at 108, 144, 180 and 216; the ends need none.
    for (let i = 1; i < steps; i++)
      face.add(addFieldShape(scene, "pixel", TEXT_X + (i / steps) * width, y, 2, 0x0a0a1a, 1, height));
  }
}
