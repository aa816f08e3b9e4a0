import type Phaser from "phaser";
import type {
  AchievementDefinition,
  AchievementDifficulty,
  AchievementReward,
} from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { getDataText, translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { formatAmount } from "../../ui/amount";
import { Button } from "../../ui/button";
import type { Card } from "../../ui/card-list";
import { addFramedIcon } from "../../ui/card-parts";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { Pill } from "../../ui/pill";
import { wrapAt } from "../../ui/wrap-text";
import { type AchievementState, stateOf } from "./achievement-rules";

export const ACHIEVEMENT_HEIGHT = 92;
const TEXT_X = 66;
const SIDE = 88;
const GREEN = 0x4caf50;

const DIFFICULTY_COLORS: Readonly<Record<AchievementDifficulty, number>> = {
  easy: 0x4caf50,
  medium: 0x2196f3,
  hard: 0xb04ac4,
  extreme: 0xffd700,
};

const REWARD_ICONS: Readonly<Record<AchievementReward["type"], IconKey>> = {
  lingshi: "gem",
  yuanbao: "yuanbao",
  gongde: "star",
  item: "gift",
  recipe: "scroll",
  frame: "crown",
};

const LOOKS: Readonly<Record<AchievementState, { name: string; words: string; icon: number }>> = {
  claimable: { name: "#FFD700", words: "#D8E8D8", icon: 1 },
  claimed: { name: "#D8C070", words: "#9A9AAC", icon: 1 },
  ahead: { name: "#FFFFFF", words: "#B8B8CC", icon: 0.65 },
  masked: { name: "#9A9AAC", words: "#8A8A9C", icon: 0.5 },
};

const PLATES: Readonly<Partial<Record<AchievementState, Pick<Card, "fill" | "border">>>> = {
  claimable: { fill: 0x1f3a2a, border: 0x6fdc92 },
  masked: { fill: 0x1c1c2c, border: 0x33334a },
};

type Claim = (x: number, y: number) => void;

/** A feat: what it asks for, how far it is, and what it brings. */
export function achievementCard(achievement: AchievementDefinition, claim: Claim): Card {
  const state = stateOf(achievement);
  return {
    key: achievement.id,
    ...PLATES[state],
    draw(face, width, height) {
      addWords(face, width, height, achievement, state);
      if (state !== "masked")
        face.add(addSide(face.scene, width - SIDE / 2 - 6, height / 2, achievement, claim));
    },
  };
}

function addWords(
  face: Phaser.GameObjects.Container,
  width: number,
  height: number,
  { id, icon, difficulty, target }: AchievementDefinition,
  state: AchievementState,
): void {
  const { scene } = face;
  const isMasked = state === "masked";
  const look = LOOKS[state];
  const color = isMasked ? 0x555566 : DIFFICULTY_COLORS[difficulty];
  const room = width - TEXT_X - (isMasked ? 12 : SIDE + 12);
  const picture = addFramedIcon(scene, 34, height / 2, isMasked ? "question" : icon, color, 46);
  const name = addLabel(scene, TEXT_X, 0, isMasked ? "???" : getDataText("achievements", id, "name"), {
    size: "BASE",
    bold: true,
    color: look.name,
  });
  const description = isMasked
    ? translate("achievement.hiddenCondition")
    : getDataText("achievements", id, "description");
  const words = addLabel(scene, TEXT_X, 0, description, {
    size: "XS",
    color: look.words,
    wordWrap: wrapAt(room),
  });
  const foot = scene.add.container(TEXT_X, 0);
  if (state === "claimed") {
    const done = { size: "XS", color: "#6FDC92" } as const;
    foot.add(addLabel(scene, 0, 0, translate("achievement.completed"), done).setOrigin(0, 0.5));
  } else if (!isMasked)
    addProgress(foot, room, achievementSystem.getProgress(id)?.current ?? 0, target, color);

  const footHeight = isMasked ? 0 : 16;
  let y = (height - name.height - words.height - footHeight) / 2;
  fitText(name.setOrigin(0).setY(y), room);
  y += name.height;
  words.setOrigin(0).setY(y);
  foot.setY(y + words.height + footHeight / 2 + 1);
  face.add([picture.setAlpha(look.icon), name, words, foot]);
}

function addProgress(
  foot: Phaser.GameObjects.Container,
  room: number,
  current: number,
  target: number,
  color: number,
): void {
  const { scene } = foot;
  const isFull = current >= target;
  const length = Math.round(0.56 * room);
  const share = Math.min(current / target, 1);
  const count = `${formatAmount(Math.min(current, target))}/${formatAmount(target)}`;
  foot.add([
    new Pill(scene, 0, 0, 7, 0x0d0d1a).setLength(length),
    new Pill(scene, 0, 0, 7, isFull ? GREEN : color).setLength(length * share),
    addLabel(scene, length + 8, 0, count, { size: "XXS", color: isFull ? "#6FDC92" : "#A8A8BC" }).setOrigin(
      0,
      0.5,
    ),
  ]);
}

/** What it brings, and the way to have it. */
function addSide(
  scene: Phaser.Scene,
  x: number,
  y: number,
  achievement: AchievementDefinition,
  claim: Claim,
): Phaser.GameObjects.Container {
  const { type, amount } = achievement.reward;
  const side = scene.add.container(x, y);
  const state = stateOf(achievement);
  if (state === "claimed") {
    const label = addLabel(scene, 0, 12, translate("achievement.claimed"), { size: "XS", color: "#9A9AAC" });
    return side.add([iconManager.createIcon(scene, "check", 0, -10, IconSize.MEDIUM, GREEN), label]);
  }
  const isOpen = state === "claimable";
  const isCounted = type !== "recipe" && type !== "frame";
  const icon = iconManager.createIcon(
    scene,
    REWARD_ICONS[type],
    0,
    0,
    isOpen ? IconSize.SMALL : IconSize.MEDIUM,
    UI_COLORS.THEME.GOLD,
  );
  side.add(icon);
  const words = isCounted ? formatAmount(amount) : "";
  const figures = addLabel(scene, 0, 0, words, { size: "BASE", bold: true, color: "#FFD700" });
  side.add(figures);
  if (!isOpen) {
    icon.setY(isCounted ? -10 : 0);
    figures.setY(14);
    return side;
  }
  icon.setPosition(isCounted ? -figures.width / 2 - 2 : 0, -30);
  figures.setPosition(10, -30);
  const button: Button = new Button(scene, {
    y: 9,
    width: SIDE - 6,
    height: 44,
    text: translate("buttons.claim"),
    bold: true,
    bgColor: 0x2f8f4e,
    borderColor: 0x6fdc92,
    borderWidth: 1,
    textColor: 0xffffff,
    onClick: () => {
      const { tx, ty } = button.container.getWorldTransformMatrix();
      claim(tx, ty);
    },
  });
  const light = addFieldShape(scene, "glow", 0, 9, 110, GREEN, 0.35);
  return side.addAt(light, 0).add(button.container);
}
