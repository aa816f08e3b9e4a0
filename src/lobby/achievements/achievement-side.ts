/*
 * Draws the reward end of an achievement's card in a container whose origin is its middle. The
 * state decides what goes in: question marks, the reward alone, the reward over a claim button, or
 * what is left to do after the claim. Nothing is changed here: taps are passed to the callbacks of
 * the card's owner, who has to redraw the card afterwards.
 */
import type Phaser from "phaser";
import type {
  AchievementDefinition,
  AchievementReward,
} from "../../account/achievements/achievement-catalogue";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { gameManager } from "../../core/state/game-manager";
import { formatAmount } from "../../ui/amount";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { DIGITS, Figures } from "../../ui/figures";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { addAvatarFrame } from "../hub/avatar-frame";
import { stateOf } from "./achievement-rules";

export const SIDE_WIDTH = 88;
const GREEN = { fill: 0x2f8f4e, border: 0x6fdc92 };
const QUIET = { fill: 0x3a3a55, border: 0x6a6a96 };

/**
 * Frames are left out, as they are drawn as themselves; both drawing functions deal with them
 * before they look here.
 */
const REWARD_ICONS: Readonly<Record<Exclude<AchievementReward["type"], "frame">, IconKey>> = {
  lingshi: "gem",
  yuanbao: "yuanbao",
  gongde: "star",
  item: "gift",
  recipe: "scroll",
};

export interface SideDeeds {
  /** With the place that was tapped. */
  readonly claim: (x: number, y: number) => void;
  /**
   * `null` takes the worn frame off.
   */
  readonly wear: (frameId: string | null) => void;
}

/** The right end of a feat's card: what it brings, and the way to have it. */
export function addSide(
  scene: Phaser.Scene,
  x: number,
  y: number,
  achievement: AchievementDefinition,
  { claim, wear }: SideDeeds,
): Phaser.GameObjects.Container {
  const { reward } = achievement;
  const side = scene.add.container(x, y);
  const state = stateOf(achievement);
  // Comes before anything that draws the reward, which stays secret as well.
  if (state === "masked") return side.add(addLabel(scene, 0, 0, "???", { size: "SM", color: "#8A8A9C" }));
  if (state === "ahead") return side.add(drawReward(scene, reward));
  if (state === "claimable")
    return side.add([
      addFieldShape(scene, "glow", 0, 10, 110, GREEN.border, 0.3),
      ...drawSmallReward(scene, reward),
      addAction(scene, translate("buttons.claim"), GREEN, claim),
    ]);
  // A claimed frame keeps a button, since it can be put on and off at will; other claimed rewards
  // only get a check mark.
  if (reward.type === "frame") {
    // Label and action are both fixed by this one reading, so they agree with each other but go
    // stale once another frame is put on.
    const isWorn = gameManager.playerData.equippedFrame === reward.frameId;
    const text = translate(isWorn ? "buttons.unequip" : "buttons.equip");
    const act = () => wear(isWorn ? null : reward.frameId);
    return side.add([...drawSmallReward(scene, reward), addAction(scene, text, QUIET, act)]);
  }
  return side.add([
    iconManager.createIcon(scene, "check", 0, -10, IconSize.MEDIUM, GREEN.border),
    addLabel(scene, 0, 12, translate("achievement.claimed"), { size: "XS", color: "#9A9AAC" }),
  ]);
}

const { GOLD } = UI_COLORS.THEME;
const FIGURES = { alphabet: `${DIGITS},`, size: 14, bold: true, color: GOLD };
/**
 * Estimated width of one character, enough to place the icon without measuring the text.
 */
const FIGURE_WIDTH = 8.5;

/**
 * The large form, for a reward that has no button below it. A recipe is its icon alone in the
 * middle; the others have their amount beneath.
 */
function drawReward(scene: Phaser.Scene, reward: AchievementReward): Phaser.GameObjects.GameObject[] {
  if (reward.type === "frame")
    return [
      addAvatarFrame(scene, 0, -9, 40, reward.frameId),
      addLabel(scene, 0, 25, translate("achievement.frame"), { size: "XS", color: "#B8B8CC" }),
    ];
  const add = (y: number) =>
    iconManager.createIcon(scene, REWARD_ICONS[reward.type], 0, y, IconSize.MEDIUM, GOLD);
  if (reward.type === "recipe") return [add(0)];
  return [add(-10), new Figures(scene, 0, 14, FIGURES).setText(formatAmount(reward.amount))];
}

/** The same in one line over a button. */
function drawSmallReward(scene: Phaser.Scene, reward: AchievementReward): Phaser.GameObjects.GameObject[] {
  const y = -29;
  if (reward.type === "frame") return [addAvatarFrame(scene, 0, y + 2, 26, reward.frameId)];
  const add = (x: number) =>
    iconManager.createIcon(scene, REWARD_ICONS[reward.type], x, y, IconSize.SMALL, GOLD);
  if (reward.type === "recipe") return [add(0)];
  const amount = formatAmount(reward.amount);
  // The longer the amount, the further left the icon: "500" counts as 25.5 wide and puts it at
  // -14.75, "1,000" as 42.5 and puts it at -23.25.
  return [add(-(FIGURE_WIDTH * amount.length) / 2 - 2), new Figures(scene, 10, y, FIGURES).setText(amount)];
}

function addAction(
  scene: Phaser.Scene,
  text: string,
  { fill, border }: typeof GREEN,
  act: (x: number, y: number) => void,
): Phaser.GameObjects.Container {
  // The type is written out because `onClick` mentions `button` within its own initializer, which
  // can keep TypeScript from inferring it.
  const button: Button = new Button(scene, {
    y: 11,
    width: SIDE_WIDTH - 6,
    height: 44,
    text,
    bold: true,
    bgColor: fill,
    borderColor: border,
    borderWidth: 1,
    textColor: 0xffffff,
    onClick: () => {
      // The button's own position is relative to the containers around it. The world matrix
      // includes them all, and is read at the tap because the list may have scrolled since the
      // card was drawn.
      const { tx, ty } = button.container.getWorldTransformMatrix();
      act(tx, ty);
    },
  });
  return button.container;
}
