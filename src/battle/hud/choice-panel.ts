/*
 * Builds a modal question over the battle, waits for a tap on one of its options and reports that
 * option's id on the event bus. The constructor creates the texts and options first, because their
 * measured heights decide the size of the box, then stacks them, fades the container in and holds
 * the battle's clock. From there a tap leads to choose, which removes the panel, emits the result
 * and releases the clock under the same owner name that held it.
 */
import Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, type LabelStyle } from "../../ui/label";
import { onClick, settleTap } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";
import type { BattleScene } from "../battle-scene";
import type { ChoiceEvent, OfferedOption } from "../requests";

const log = GameLogger.create("ChoicePanel");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/**
 * On a screen 360 wide the panel is 330, its text wraps at 290, an option is 300 and its words
 * wrap at 276.
 */
const PANEL_WIDTH = Math.min(350, WIDTH - 30);
const TEXT_WIDTH = PANEL_WIDTH - 40;
const OPTION_WIDTH = PANEL_WIDTH - 30;
const OPTION_TEXT_WIDTH = OPTION_WIDTH - 24;
const OPTION_MIN_HEIGHT = 70;
const GAP = 10;
const PICTURE_HEIGHT = 48;
const OWNER = "event-choice";
/**
 * Counts panels for as long as the module lives, so a second one holds the clock as
 * "event-choice-2" while the first still releases "event-choice-1".
 */
let opened = 0;

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;

/** Shows itself, holds the battle, answers with "realm:choice_result" and is gone. */
export class ChoicePanel {
  private readonly container: Phaser.GameObjects.Container | undefined;
  /** An answer may bring the next question before this one lets go. */
  private readonly owner = `${OWNER}-${++opened}`;

  constructor(
    private readonly scene: BattleScene,
    private readonly event: ChoiceEvent,
  ) {
    const { choices } = event;
    // Without choices nothing is drawn or held, container stays undefined and no result follows.
    if (!choices) {
      log.warn(`事件 ${event.id} 沒有 choices 配置`);
      return;
    }
    const title = addLabel(scene, 0, 0, event.name, {
      size: "LG",
      bold: true,
      color: "#FFD700",
      align: "center",
      wordWrap: wrapAt(TEXT_WIDTH),
    });
    const text = addLabel(scene, 0, 0, choices.scene_description, {
      size: "SM",
      color: "#CCCCCC",
      align: "center",
      wordWrap: wrapAt(TEXT_WIDTH),
    });
    const { remark, gains, waitMs = 0 } = choices;
    const more = [
      ...(remark ? [this.addLine(remark, { size: "SM", color: "#88CCFF", fontStyle: "italic" })] : []),
      ...(gains ? [this.addLine(gains, { size: "SM", color: "#FFDD44", bold: true })] : []),
    ];
    const options = choices.options.map((option) => this.addOption(option));

    const picture = choices.picture?.(scene);
    const pictureHeight = picture ? PICTURE_HEIGHT : 0;
    const textHeight = more.reduce((sum, line) => sum + GAP + line.height, Math.max(20, text.height));
    // Starting at -GAP drops the gap after the last option: two of 70 give 70 + 10 + 70 = 150.
    const optionsHeight = options.reduce((sum, option) => sum + option.height + GAP, -GAP);
    const height = 33 + pictureHeight + title.height + 10 + textHeight + 15 + optionsHeight + 18;
    const box = RoundedRectTextureCache(scene, PANEL_WIDTH, height, 16, 0x1a1a2e, 0.95, 0xffd700, 2, 0.6);

    // The walk down repeats the sum in height, so a changed margin has to change in both. With no
    // picture, a title of 24, a text of 16 counted as 20 and options totalling 150, height is 270:
    // the title starts at -102, the text at -68, the options at -33, and they end at 117, 18 above
    // the lower edge.
    let y = -height / 2 + 33 + pictureHeight;
    picture?.setY(y - 30);
    title.setOrigin(0.5, 0).setY(y);
    y += title.height + 10;
    text.setOrigin(0.5, 0).setY(y);
    let lineY = y + Math.max(20, text.height) + GAP;
    for (const line of more) {
      line.setOrigin(0.5, 0).setY(lineY);
      lineY += line.height + GAP;
    }
    y += textHeight + 15;
    for (const option of options) {
      option.setY(y + option.height / 2);
      y += option.height + GAP;
    }

    // Interactive over the whole screen, so touches beside the options end here instead of
    // reaching objects beneath.
    const backdrop = addFieldShape(scene, "pixel", 0, 0, WIDTH, 0x000000, 0.85, HEIGHT).setInteractive();
    this.container = scene.add
      .container(WIDTH / 2, HEIGHT / 2, [
        backdrop,
        box.setOrigin(0.5),
        ...(picture ? [picture] : []),
        title,
        text,
        ...more,
        ...options,
      ])
      .setDepth(LAYER.CHOICE)
      .setAlpha(0);
    scene.tweens.add({ targets: this.container, alpha: 1, duration: 300, ease: "Quad.easeOut" });
    const showOptions = (areThere: boolean) => {
      for (const option of options) option.setVisible(areThere);
    };
    let leftMs = waitMs;
    showOptions(leftMs <= 0);
    // A wait of 1000 fed 400 ms at a time goes 600, 200, -200, and the options appear on the third
    // call. Until then they are invisible, and Phaser gives invisible objects no input, so no
    // answer can come early.
    const wait = (realMs: number) => {
      leftMs -= realMs;
      if (leftMs <= 0) showOptions(true);
    };
    scene.clock.hold(this.owner, waitMs > 0 ? { update: wait } : {});
    // Whoever was tapping has chosen nothing.
    settleTap();
  }

  private addLine(words: string, style: LabelStyle): Phaser.GameObjects.Text {
    return addLabel(this.scene, 0, 0, words, { align: "center", wordWrap: wrapAt(TEXT_WIDTH), ...style });
  }

  private addOption({ id, label, description = "" }: OfferedOption): Phaser.GameObjects.Container {
    const { scene } = this;
    const wrap = { align: "center", wordWrap: wrapAt(OPTION_TEXT_WIDTH) };
    const title = addLabel(scene, 0, 0, label, { size: "MD", bold: true, color: "#FFD700", ...wrap });
    const text = addLabel(scene, 0, 0, description, { size: "XS", color: "#AAAAAA", ...wrap });
    const wordsHeight = title.height + (description ? 2 + text.height : 0);
    // A title of 20 and a description of 16 need 10 + 38 + 12 = 60 and get 70; a description of 60
    // makes it 104.
    const height = Math.max(OPTION_MIN_HEIGHT, 10 + wordsHeight + 12);
    title.setOrigin(0.5, 0).setY(-wordsHeight / 2);
    text.setOrigin(0.5, 0).setY(title.y + title.height + 2);

    const look = (fill: number, alpha: number, border: number, lineWidth: number, lineAlpha: number) =>
      RoundedRectTextureCache(
        scene,
        OPTION_WIDTH,
        height,
        10,
        fill,
        alpha,
        border,
        lineWidth,
        lineAlpha,
      ).setOrigin(0.5);
    const normal = look(0x2a2a4e, 0.9, 0x6a6a9e, 1.5, 0.8);
    const lit = look(0x3a3a6e, 0.95, 0xffd700, 2, 1).setVisible(false);
    const light = (isLit: boolean) => {
      lit.setVisible(isLit);
      normal.setVisible(!isLit);
    };
    const hitArea = scene.add.zone(0, 0, OPTION_WIDTH, height).setInteractive({ useHandCursor: true });
    hitArea.on(GAMEOBJECT_POINTER_OVER, () => light(true)).on(GAMEOBJECT_POINTER_OUT, () => light(false));
    onClick(hitArea, () => this.choose(id));
    // A Phaser container has no size of its own, and the constructor stacks the options by the
    // height set here. The hit area comes last, to lie above the words.
    return scene.add.container(0, 0, [normal, lit, title, text, hitArea]).setSize(OPTION_WIDTH, height);
  }

  private choose(choiceId: string): void {
    const { container, event, scene } = this;
    log.info("選擇:", event.id, choiceId);
    settleTap();
    // A tap within the 300 ms fade finds the tween still running on a container about to be
    // destroyed.
    if (container) scene.tweens.killTweensOf(container);
    container?.destroy();
    // The battle still stands when the answer comes, and whoever hears it may keep it so.
    eventBus.emit(GameEvents.REALM_CHOICE_RESULT, { eventId: event.id, choiceId });
    scene.clock.release(this.owner);
  }
}
