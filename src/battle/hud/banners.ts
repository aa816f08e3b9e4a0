/*
 * Builds each message from labels, icons and boxes, then hands it to one shared Passing together
 * with a layer and a list of tween steps that bring it in, hold it and take it away. Positions are
 * shares of the screen's size, so different kinds of message sit at different heights. Inside a
 * container, children are placed around its middle, which is why boxes that grow with their text
 * shift their contents upward. Event results are the one kind remembered here, so that a new one
 * can replace the last.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { lastWishSystem } from "../../immortals/last-wish-system";
import type { SkillCombo } from "../../skills/skill-types";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { Passing } from "../../ui/passing";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";
import type { BattleScene } from "../battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const MIDDLE = WIDTH / 2;
const { GOLD } = UI_COLORS.THEME;
const GOLD_TEXT = colorToHex(GOLD);
const WHITE = "#FFFFFF";
/** Where a strip waits beyond the edge of the screen. */
const BEYOND = 200;
/**
 * Shared by the boon and combo strips, whose texts are fitted or wrapped to it.
 */
const STRIP_WIDTH = Math.round(0.85 * WIDTH);

/** A strip comes in from the right, stays to be read, and leaves to the left. */
const SLIDE_THROUGH = [
  { x: MIDDLE, duration: 400, ease: "Back.easeOut" },
  { x: -BEYOND, delay: 2000, duration: 500, ease: "Quad.easeIn" },
];

/** Short messages over the battle. None waits for another. */
export class BattleBanners {
  private readonly passing: Passing;
  /**
   * Stays undefined until the first event result; afterwards it holds the latest label, for
   * showEventResult to remove.
   */
  private eventResult: Phaser.GameObjects.Text | undefined;

  constructor(private readonly scene: BattleScene) {
    this.passing = new Passing(scene);
  }

  showWarningText(text: string, icon?: string): void {
    const { scene } = this;
    // With an icon the text moves 10 to the right, to balance the icon on its left.
    const label = addLabel(scene, icon ? 10 : 0, 0, text, {
      size: "LG",
      bold: true,
      color: "#FFAA00",
      ...outline(3),
    });
    const line = scene.add.container(MIDDLE, 0.39 * HEIGHT, [label]);
    if (icon) {
      // The icon sits 4 clear of the text's left edge, but never nearer to the middle than 80.
      // Were the icon 24 wide, a text of 100 would begin at -40 and ask for -56, so -80 holds; a
      // text of 200 begins at -90 and puts the icon at -106.
      const x = Math.min(-80, label.x - label.width / 2 - IconSize.MEDIUM / 2 - 4);
      line.add(iconManager.createIcon(scene, icon, x, 0, IconSize.MEDIUM, 0xffaa00));
    }
    // A single step: the line is fully visible at once, then rises 30 while it fades.
    this.passing.show(line, LAYER.WARNING, [{ alpha: 0, y: "-=30", duration: 1500, ease: "Sine.easeOut" }]);
  }

  showBoonBanner(name: string): void {
    const { scene } = this;
    const title = `✦ ${translate("boon.title")} ✦`;
    const strip = this.addBox(WIDTH + BEYOND, 0.28 * HEIGHT, STRIP_WIDTH, 55, [0.78, 0.9]);
    strip.add([
      addLabel(scene, 0, -12, title, { size: "SM", color: GOLD_TEXT }),
      fitText(addLabel(scene, 0, 11, name, { size: "MD", bold: true, color: WHITE }), STRIP_WIDTH - 20),
    ]);
    this.passing.show(strip, LAYER.BANNER, SLIDE_THROUGH);
  }

  showComboBanner(combo: SkillCombo): void {
    const { scene } = this;
    // Looks up one field of this combo in the language data. The fallbacks below use || rather
    // than ??, so an empty text gives way as well as a missing one.
    const word = (field: string) => getDataText("skillCombos", combo.id, field);
    const name = addLabel(scene, 0, -12, `★ ${word("name") || combo.id} ★`, {
      size: "LG",
      bold: true,
      color: GOLD_TEXT,
      ...outline(3),
    });
    // Anchored at its top edge, so that further lines grow downward and its height can be measured
    // for the strip.
    const effect = addLabel(scene, 0, 2, word("effect") || word("description"), {
      size: "SM",
      color: WHITE,
      align: "center",
      wordWrap: wrapAt(0.9 * STRIP_WIDTH),
    }).setOrigin(0.5, 0);
    // A long effect takes a second line, and the strip grows with it.
    const height = Math.max(55, 27 + effect.height + 10);
    const strip = this.addBox(WIDTH + BEYOND, 0.32 * HEIGHT, STRIP_WIDTH, height, [0.75, 0.8]);
    // The box grows from its middle, so half of the extra height must be taken off both texts. An
    // effect 36 tall gives a height of 73 and a lift of 9: the name moves from -12 to -21 and the
    // effect starts at -3. At the least height of 55 the lift is 0.
    const lift = (height - 55) / 2;
    strip.add([fitText(name.setY(name.y - lift), STRIP_WIDTH - 20), effect.setY(effect.y + 4 - lift)]);
    this.passing.show(strip, LAYER.BANNER, SLIDE_THROUGH);
  }

  showWishUnlockBanner({
    immortalId,
    stage,
    title,
  }: {
    immortalId: string;
    stage: number;
    title: string;
  }): void {
    const { scene } = this;
    const word = (field: string) => getDataText("wishes", immortalId, `stage${stage}.${field}`);
    // An immortal without a configuration is counted as having 4 stages.
    const total = lastWishSystem.getConfig(immortalId)?.stages.length ?? 4;
    const progress = translate("immortalIntro.wishProgress", { current: stage, total });
    // The translated intro comes first, then the one from the wish's content. If both are lacking,
    // the banner shows its headline alone.
    const intro = word("chapterIntro") || lastWishSystem.getWishContent(immortalId, stage)?.chapterIntro;

    const headline = addLabel(scene, 0, -10, `${progress} — ${word("title") || title}`, {
      size: "SM",
      bold: true,
      color: GOLD_TEXT,
    });
    const text =
      intro &&
      addLabel(scene, 0, 4, intro, {
        size: "XS",
        color: "#CCCCCC",
        fontStyle: "italic",
        align: "center",
        wordWrap: wrapAt(340),
      }).setOrigin(0.5, 0);
    // An intro 30 tall makes 34 + 30 + 8 = 72; without one the least height of 60 holds.
    const height = Math.max(60, text ? 34 + text.height + 8 : 0);
    // Its middle starts a full height below the screen's lower edge, so the upper border is still
    // half a height out of sight.
    const banner = this.addBox(MIDDLE, HEIGHT + height, 360, height, [0.75, 0.9]);
    // Keeps the contents at a fixed distance from the upper border, whatever the height. At 72
    // this is -6: the headline goes to -16 and the intro runs from -2 to 28, which leaves 8 below
    // it.
    const top = 30 - height / 2;
    banner.add(fitText(headline.setY(text ? top - 10 : 0), 340));
    if (text) banner.add(text.setY(top + 4));
    // Rises until its middle is 130 above the lower edge, rests 3 seconds and sinks to where it
    // came from.
    this.passing.show(banner, LAYER.WISH, [
      { y: HEIGHT - 130, duration: 400, ease: "Back.easeOut" },
      { y: HEIGHT + height, delay: 3000, duration: 400 },
    ]);
  }

  showResonanceBanner(nameKey: string, descriptionKey: string): void {
    const { scene } = this;
    const banner = this.addBox(MIDDLE, 0.55 * HEIGHT, 320, 72, [0.82, 0.95], 12);
    const name = addLabel(scene, 0, -12, translate(nameKey as UiKey), {
      size: 22,
      bold: true,
      color: "#FFE066",
      ...outline(2),
    });
    const description = addLabel(scene, 0, 16, translate(descriptionKey as UiKey), {
      size: "SM",
      color: WHITE,
      ...outline(1),
    });
    banner.add([fitText(name, 300), fitText(description, 300)]);
    // Scale and alpha must be set before the first step, which only names the values to reach. The
    // three times, 260, 2240 and 500, add up to 3 seconds.
    this.passing.show(banner.setScale(0.3).setAlpha(0), LAYER.RESONANCE, [
      { scale: 1, alpha: 1, duration: 260, ease: "Back.easeOut" },
      { alpha: 0, y: "-=20", delay: 2240, duration: 500, ease: "Quad.easeIn" },
    ]);
  }

  showLingshiGained(amount: number): void {
    const text = addLabel(this.scene, MIDDLE, 0.52 * HEIGHT, translate("rewardDesc.lingshi", { amount }), {
      size: 26,
      bold: true,
      color: GOLD_TEXT,
      ...outline(3),
    });
    // Pops up from nothing, rests for 980 ms, then drifts from 0.52 to 0.46 of the height as it
    // fades.
    this.passing.show(text.setScale(0), LAYER.REWARD, [
      { scale: 1, duration: 220, ease: "Back.easeOut" },
      { alpha: 0, y: 0.46 * HEIGHT, delay: 980, duration: 500 },
    ]);
  }

  showEventTitle(name: string): void {
    const style = { size: "MD_LG", color: "#EEDD88", ...outline(2) } as const;
    const text = fitText(addLabel(this.scene, MIDDLE, 0.25 * HEIGHT, name, style), WIDTH - 30);
    // There is no entrance: the title stands at once, and starts to fade after 400 ms.
    this.passing.show(text, LAYER.EVENT_TITLE, [
      { alpha: 0, delay: 400, duration: 1800, ease: "Quad.easeOut" },
    ]);
  }

  /** A newer result takes the place of the one still shown. */
  showEventResult(isSuccess: boolean): void {
    if (this.eventResult) this.passing.remove(this.eventResult);
    const text = translate(isSuccess ? "battle.eventComplete" : "battle.eventFail");
    const label = addLabel(this.scene, MIDDLE, 0.35 * HEIGHT, text, {
      size: "XXL",
      bold: true,
      color: isSuccess ? "#44FF44" : "#FF4444",
      ...outline(5),
    });
    // Passing gives back the object it shows, and that is what the next call needs to remove it.
    this.eventResult = this.passing.show(label.setScale(0), LAYER.EVENT_RESULT, [
      { scale: 1.2, duration: 300, ease: "Back.easeOut" },
      { scale: 0, delay: 800, duration: 300 },
    ]);
  }

  showEvolution(name: string, description: string): void {
    const { scene } = this;
    const title = addLabel(scene, 0, 0, translate("battle.skillEvolved", { name }), {
      size: "XL",
      bold: true,
      color: GOLD_TEXT,
      align: "center",
      ...outline(4),
    });
    // The title is centred on the container's origin, so half its height plus 6 puts the
    // description just beneath: 26 down for a title 40 tall.
    const text = addLabel(scene, 0, title.height / 2 + 6, description, {
      size: "MD",
      color: WHITE,
      align: "center",
      wordWrap: wrapAt(0.8 * WIDTH),
      ...outline(2),
    }).setOrigin(0.5, 0);
    const banner = scene.add.container(MIDDLE, 0.3 * HEIGHT, [fitText(title, WIDTH - 30), text]);
    // Readable for 2.7 seconds after it has appeared, then it takes 2 more to fade while rising to
    // a fifth of the height.
    this.passing.show(banner.setAlpha(0), LAYER.EVOLUTION, [
      { alpha: 1, duration: 300, ease: "Quad.easeOut" },
      { alpha: 0, y: 0.2 * HEIGHT, delay: 2700, duration: 2000, ease: "Quad.easeOut" },
    ]);
  }

  /**
   * A black box with a gold border, in a container whose position is the middle of the box. The
   * pair holds the opacity of fill and border. The box is the first child, so whatever a caller
   * adds later is drawn over it.
   */
  private addBox(
    x: number,
    y: number,
    width: number,
    height: number,
    [fill, border]: readonly [number, number],
    corner = 8,
  ): Phaser.GameObjects.Container {
    const box = RoundedRectTextureCache(this.scene, width, height, corner, 0, fill, GOLD, 2, border);
    return this.scene.add.container(x, y, [box.setOrigin(0.5)]);
  }

  destroy(): void {
    this.passing.destroy();
  }
}
