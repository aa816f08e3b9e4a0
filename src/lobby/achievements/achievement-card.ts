/*
 * Builds the list card of one achievement: a picture at the left, name, description and a foot
 * line in the middle, and the reward side at the right. The achievement's state picks the colours
 * and decides how much of the text is given away. A card doesn't follow later changes, so whoever
 * alters the state has to build a new one and put it in the old one's place.
 */
import type Phaser from "phaser";
import type {
  AchievementDefinition,
  AchievementDifficulty,
} from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { getDataText, translate } from "../../core/locale";
import { formatAmount } from "../../ui/amount";
import type { Card } from "../../ui/card-list";
import { addFramedIcon } from "../../ui/card-parts";
import { DIGITS, Figures } from "../../ui/figures";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { Pill } from "../../ui/pill";
import { wrapAt } from "../../ui/wrap-text";
import { type AchievementState, stateOf } from "./achievement-rules";
import { addSide, SIDE_WIDTH, type SideDeeds } from "./achievement-side";

export const ACHIEVEMENT_HEIGHT = 92;
const TEXT_X = 66;
const GREEN = 0x4caf50;

const DIFFICULTY_COLORS: Readonly<Record<AchievementDifficulty, number>> = {
  easy: 0x4caf50,
  medium: 0x2196f3,
  hard: 0xb04ac4,
  extreme: 0xffd700,
};

/**
 * `name` and `words` are text colours, `icon` is the opacity of the picture: full once the feat is
 * done, fainter while it is ahead, faintest while it is hidden.
 */
const LOOKS: Readonly<Record<AchievementState, { name: string; words: string; icon: number }>> = {
  claimable: { name: "#FFD700", words: "#D8E8D8", icon: 1 },
  claimed: { name: "#D8C070", words: "#9A9AAC", icon: 1 },
  ahead: { name: "#FFFFFF", words: "#B8B8CC", icon: 0.65 },
  masked: { name: "#9A9AAC", words: "#8A8A9C", icon: 0.5 },
};

/**
 * States without an entry spread `undefined` into the card, which adds neither `fill` nor
 * `border`.
 */
const PLATES: Readonly<Partial<Record<AchievementState, Pick<Card, "fill" | "border">>>> = {
  claimable: { fill: 0x1f3a2a, border: 0x6fdc92 },
  masked: { fill: 0x1c1c2c, border: 0x33334a },
};

/** A feat: what it asks for, how far it is, and what it brings. */
export function achievementCard(achievement: AchievementDefinition, deeds: SideDeeds): Card {
  // Read once for plate and words, at the time the card is built. The side asks for the state
  // again when it is drawn.
  const state = stateOf(achievement);
  return {
    key: achievement.id,
    ...PLATES[state],
    draw(face, width, height) {
      addWords(face, width, height, achievement, state);
      face.add(addSide(face.scene, width - SIDE_WIDTH / 2 - 6, height / 2, achievement, deeds));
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
  // A hidden feat is grey whatever its difficulty, as the colour of the frame would tell something
  // about it.
  const color = isMasked ? 0x555566 : DIFFICULTY_COLORS[difficulty];
  // With a width of 340 the text gets 340 - 66 - 88 - 12 = 174 and ends at 240. The side is
  // centred at 290 and reaches from 246 to 334, so 6 stay free on either side of it.
  const room = width - TEXT_X - SIDE_WIDTH - 12;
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
  // Stays empty for a hidden feat: a count or a target would give it away.
  const foot = scene.add.container(TEXT_X, 0);
  if (state === "claimed") {
    const done = { size: "XS", color: "#6FDC92" } as const;
    foot.add(addLabel(scene, 0, 0, translate("achievement.completed"), done).setOrigin(0, 0.5));
  } else if (!isMasked)
    addProgress(foot, room, achievementSystem.getProgress(id)?.current ?? 0, target, color);

  const footHeight = isMasked ? 0 : 16;
  // Name, words and foot are centred as one block, so their heights must be known before any gets
  // its place. In a card of 92, with a name of 20, words of 28 and a foot of 16, `y` starts at 14;
  // the words follow at 34 and the middle of the foot lies at 71.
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
  const length = Math.round(0.48 * room);
  // Capped, since progress can go past the target: 12 of 10 fills the bar and no more, while the
  // count still reads 12/10.
  const share = Math.min(current / target, 1);
  const count = `${formatAmount(current)}/${formatAmount(target)}`;
  foot.add([
    new Pill(scene, 0, 0, 7, 0x0d0d1a).setLength(length),
    new Pill(scene, 0, 0, 7, isFull ? GREEN : color).setLength(length * share),
    new Figures(scene, length + 8, 0, {
      alphabet: `${DIGITS},/`,
      size: 12,
      color: isFull ? 0x6fdc92 : 0xa8a8bc,
      origin: 0,
    }).setText(count),
  ]);
}
