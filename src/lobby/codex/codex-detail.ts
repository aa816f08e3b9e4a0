/*
 * Builds the codex page of a single immortal: portrait and texts on top, below them the progress
 * of its last wish, and a scrolling list of chapters. The upper part is laid out first, and its
 * lower edge becomes the top of the frame for the rest. Progress is read from lastWishSystem and
 * never changed here. Nothing is kept between calls: the caller gets a flat array of game objects
 * to put into its panel, and hears of taps through the three actions.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import type { ImmortalDefinition } from "../../immortals/immortal-catalogue";
import { immortalText, quoted } from "../../immortals/immortal-words";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { addPortrait } from "../../immortals/portrait";
import { getShownName } from "../../immortals/shown-name";
import type { WishStage } from "../../immortals/wish-texts";
import { Button } from "../../ui/button";
import { type Card, CardList } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { ProgressBar } from "../../ui/progress-bar";
import { wrapAt } from "../../ui/wrap-text";
import {
  aboutMiddle,
  addBackButton,
  addHeading,
  addSigned,
  cutText,
  fitTitle,
  GOLD,
  type LayerFrame,
} from "./codex-layer";
import { describeNextUnlock, getUnlockHint } from "./codex-rules";

const { THEME } = UI_COLORS;
const PORTRAIT = 120;
/**
 * OPEN is the list's default card height, and LOCKED is set on each locked card.
 */
const STAGE = { OPEN: 58, LOCKED: 52 };

interface DetailActions {
  readonly back: () => void;
  readonly read: (stage: WishStage) => void;
  readonly showSkills: () => void;
}

/** One immortal: who it is, and how far its last wish has been told. */
export function buildCodexDetail(
  scene: Phaser.Scene,
  frame: LayerFrame,
  immortal: ImmortalDefinition,
  { back, read, showSkills }: DetailActions,
): Phaser.GameObjects.GameObject[] {
  // Has to come first: a long description moves everything that follows further down.
  const person = addPerson(scene, frame, immortal);
  return [
    addBackButton(scene, frame, translate("immortal.backToList"), back),
    ...person.parts,
    ...addWish(scene, { ...frame, top: person.bottom + 8 }, immortal, read, showSkills),
  ];
}

/**
 * Puts the portrait on the left and centres the texts in the column beside it. With left -200 and
 * right 200 the column starts at -66 and ends at 184, so its middle is 59 and its room 250. Name
 * and title shrink to that room, while the description wraps and may grow downwards.
 */
function addPerson(scene: Phaser.Scene, { left, right, top }: LayerFrame, { id }: ImmortalDefinition) {
  const start = left + 14 + PORTRAIT;
  const middle = (start + right - 16) / 2;
  const room = right - 16 - start;
  const about = addLabel(scene, middle, top + 70, immortalText(id, "description"), {
    size: "XS",
    color: "#CCCCCC",
    align: "center",
    wordWrap: wrapAt(room),
  }).setOrigin(0.5, 0);
  const parts = [
    addPortrait(scene, id, left + 12 + PORTRAIT / 2, top + 30 + PORTRAIT / 2, PORTRAIT),
    fitText(
      addLabel(scene, middle, top + 30, getShownName(id), { size: "LG", bold: true, color: GOLD }),
      room,
    ),
    fitText(
      addLabel(scene, middle, top + 54, quoted(immortalText(id, "title")), {
        size: "SM",
        color: "#FFFFFF",
      }),
      room,
    ),
    about,
  ];
  // The portrait ends at top + 150 and the description starts at top + 70, so the description
  // decides as soon as it is taller than 80.
  return { parts, bottom: Math.max(top + 30 + PORTRAIT, about.y + about.height) };
}

/**
 * Lays out heading, bar, count and goal at fixed distances from top, and gives the list all the
 * height that is left.
 */
function addWish(
  scene: Phaser.Scene,
  { left, right, top, bottom, width }: LayerFrame,
  { id }: ImmortalDefinition,
  read: (stage: WishStage) => void,
  showSkills: () => void,
): Phaser.GameObjects.GameObject[] {
  const heading = addHeading(
    scene,
    left + 20,
    top + 10,
    "scroll",
    translate("immortal.wishStory"),
    THEME.GOLD,
  );
  const stats = lastWishSystem.getStats(id);
  const stages = lastWishSystem.getConfig(id)?.stages;
  // Either can be missing for an immortal without a wish. A notice then takes the place of bar and
  // list, and all code below can rely on both.
  if (!stats || !stages) {
    const text = translate("immortal.noWishStory");
    return [
      heading,
      iconManager.createIcon(scene, "question", 0, top + 45, IconSize.LARGE, 0x888888),
      addLabel(scene, 0, top + 75, text, { size: "BASE", color: "#888888" }),
    ];
  }

  const told = stats.unlockedStages.length;
  // x is the bar's middle. In a panel 400 wide the bar is 320 and runs from -180 to 140, in line
  // with the heading on the left and with 40 left before the count's right end at 180.
  const bar = new ProgressBar(scene, {
    x: -20,
    y: top + 32,
    width: width - 80,
    height: 8,
    maxValue: stages.length,
    currentValue: told,
    fillColor: THEME.PURPLE,
    borderWidth: 0,
    showText: false,
  });
  const count = addLabel(scene, right - 20, top + 32, `${told}/${stages.length}`, {
    size: "XS",
    color: GOLD,
  });
  const next = addLabel(scene, 0, top + 50, describeNextUnlock(id), { size: "XS", color: GOLD });
  const sign = told === stages.length ? "check" : "arrow_guide";
  // The text is shrunk before the sign is added, because addSigned() places the icon by the
  // label's displayed width.
  const goal = addSigned(sign, THEME.GOLD, fitText(next, width - 70));

  const y = top + 64;
  const place = { x: left + 20, y, width: width - 40, height: bottom - y };
  const list = new CardList(scene, { ...place, cardHeight: STAGE.OPEN });
  // Only an unlocked chapter gets an action. A locked one shows what it takes instead.
  const cards = stages.map((stage) =>
    lastWishSystem.isStageUnlocked(id, stage.stage)
      ? openStage(scene, stage, () => read(stage))
      : lockedStage(scene, id, stage),
  );
  // The button is drawn as a card without a fill, so it scrolls along under the last chapter and
  // takes no fixed room from the list.
  const skills = aboutMiddle(() => [
    new Button(scene, {
      width: 200,
      height: 40,
      fontSize: 14,
      text: `⚔️ ${translate("immortal.viewSkills")}`,
      bgColor: 0x2a2a4a,
      borderColor: THEME.PURPLE,
      borderWidth: 1,
      onClick: showSkills,
    }).container,
  ]);
  list.show([...cards, { key: "skills", height: 48, fill: null, draw: skills }]);
  return [heading, bar.container, count.setOrigin(1, 0.5), ...goal, list.container];
}

/**
 * Number and title above, the chapter's opening below, between a check and a play icon. On a card
 * 360 wide the texts start at -144 and have 290 of room, so they end at 146, clear of the play
 * icon centred at 162.
 */
function openStage(scene: Phaser.Scene, { stage, title, chapterIntro }: WishStage, read: () => void): Card {
  const draw = aboutMiddle((width) => {
    const start = 36 - width / 2;
    const room = width - 36 - 34;
    const name = addLabel(scene, start, -11, `${stage}. ${title}`, {
      size: "BASE",
      bold: true,
      color: "#FFFFFF",
    });
    const intro = addLabel(scene, start, 12, chapterIntro, {
      size: "XS",
      fontStyle: "italic",
      color: "#777777",
    });
    return [
      iconManager.createIcon(scene, "check", 18 - width / 2, 0, IconSize.SMALL, THEME.GOLD),
      fitTitle(name.setOrigin(0, 0.5), room),
      cutText(intro.setOrigin(0, 0.5), room),
      iconManager.createIcon(scene, "play", width / 2 - 18, 0, IconSize.SMALL, THEME.GOLD),
    ];
  });
  return { key: String(stage), fill: 0x2a2a4a, border: THEME.GOLD, act: read, draw };
}

/** What it takes, and how much of it is done. */
function lockedStage(scene: Phaser.Scene, id: string, stage: WishStage): Card {
  // Progress is read inside the drawing function, so it is as fresh as the drawing and not as the
  // card.
  const draw = aboutMiddle((width) => drawLockedStage(scene, width, id, stage));
  return { key: String(stage.stage), height: STAGE.LOCKED, fill: 0x1a1a2a, border: 0x3a3a4a, draw };
}

/**
 * The upper row shares its width between title and hint, and the lower one between progress text
 * and bar. In both, the text that must stay whole is made first and its measured width sets the
 * room for the other.
 */
function drawLockedStage(
  scene: Phaser.Scene,
  width: number,
  id: string,
  stage: WishStage,
): Phaser.GameObjects.GameObject[] {
  const start = 36 - width / 2;
  const end = width / 2 - 12;
  const hint = addLabel(scene, end, -11, getUnlockHint(stage), { size: "XS", color: "#AAAAAA" }).setOrigin(
    1,
    0.5,
  );
  const name = addLabel(scene, start, -11, `${stage.stage}. ${stage.title}`, {
    size: "SM",
    color: "#888888",
  });
  const parts: Phaser.GameObjects.GameObject[] = [
    iconManager.createIcon(scene, "lock", 18 - width / 2, 0, IconSize.SMALL, 0x666666),
    name,
    hint,
  ];
  // The title gives way to the hint. On a card 360 wide, from -144 to 168, a hint of 80 leaves it
  // 312 - 80 - 10 = 222.
  fitTitle(name.setOrigin(0, 0.5), end - start - hint.width - 10);
  const progress = lastWishSystem.getStageProgress(id, stage.stage);
  // Without progress to report, the card keeps just its upper row.
  if (progress) {
    const { current, target, label } = progress;
    // A count above the target is full too, and turns both text and bar gold.
    const isFull = current >= target;
    const color = isFull ? THEME.GOLD : UI_COLORS.TEXT.HINT;
    const text = addLabel(scene, start, 12, `${label} ${current}/${target}`, {
      size: "XXS",
      color: colorToHex(color),
    }).setOrigin(0, 0.5);
    const barStart = start + text.width + 8;
    // The bar takes what the text leaves, but at least 40. On a card 360 wide a text of 60 puts
    // its start at -76, which makes it 244 wide with its middle at 46.
    const barWidth = Math.max(40, end - barStart);
    const bar = new ProgressBar(scene, {
      x: barStart + barWidth / 2,
      y: 12,
      width: barWidth,
      height: 6,
      maxValue: target,
      currentValue: current,
      fillColor: isFull ? THEME.GOLD : THEME.PURPLE,
      borderWidth: 0,
      showText: false,
    });
    parts.push(text, bar.container);
  }
  return parts;
}
