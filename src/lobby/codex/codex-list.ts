/*
 * Builds the codex's front page: a count of the immortals met, and a scrolling list with one card
 * for each entry under headings for their realms. Whether an entry is unlocked decides between two
 * kinds of card, a tappable one with portrait and teaser or a dim one that hides the name. The
 * entries must arrive sorted by realm, since headings are placed by comparing neighbours. A tap
 * reports the entry's index in that same array, so the caller has to look it up there.
 */
import type Phaser from "phaser";
import { ImmortalRealmTable } from "../../core/config";
import { translate } from "../../core/locale";
import { TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import type { ImmortalClass, ImmortalDefinition, ImmortalId } from "../../immortals/immortal-catalogue";
import { addPortrait } from "../../immortals/portrait";
import { getShownName } from "../../immortals/shown-name";
import { type Card, CardList } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, type LabelStyle } from "../../ui/label";
import { aboutMiddle, addSigned, cutText, GOLD, type LayerFrame } from "./codex-layer";
import { isImmortalUnlocked, teaserOf } from "./codex-rules";

/**
 * TEXT is the distance from a card's left edge to its texts. It clears the portrait, which is 46
 * wide about 29 and so ends at 52.
 */
const CARD = { HEIGHT: 54, GAP: 6, TEXT: 56 };
const BORDERS = {
  rare: UI_COLORS.QUALITY.RARE,
  epic: UI_COLORS.QUALITY.EPIC,
  legendary: UI_COLORS.QUALITY.LEGENDARY,
} as const;
/**
 * The Record type demands an icon for each class, so a new class won't compile until it has one
 * here. Only strangers use them, as a known immortal shows its portrait.
 */
const CLASS_ICONS: Readonly<Record<ImmortalClass, string>> = {
  sword: "element_sword",
  magic: "divination",
  body: "paw",
  craft: "paw",
  array: "divination",
};

/** All immortals that there are, and how many of them the player knows. */
export function buildCodexList(
  scene: Phaser.Scene,
  { left, right, top, bottom, width }: LayerFrame,
  entries: readonly ImmortalDefinition[],
  open: (index: number) => void,
): Phaser.GameObjects.GameObject[] {
  const met = entries.filter(({ id }) => isImmortalUnlocked(id)).length;
  const title = addLabel(scene, left + 20, top + 16, translate("immortal.collectionList"), {
    size: "BASE",
    color: "#CCCCCC",
  }).setOrigin(0, 0.5);
  const count = addLabel(scene, right - 20, top + 16, `${met}/${entries.length}`, {
    size: "BASE",
    bold: true,
    color: GOLD,
  }).setOrigin(1, 0.5);

  const y = top + 36;
  const place = { x: left + 20, y, width: width - 40, height: bottom - y };
  const list = new CardList(scene, { ...place, cardHeight: CARD.HEIGHT, gap: CARD.GAP });
  // One entry gives one or two cards, so a position in the finished list isn't an index into
  // entries. The callback therefore holds on to the index from here.
  const cards = entries.flatMap((immortal, index): Card[] => {
    const card = buildCard(scene, immortal, () => open(index));
    const { realm } = immortal;
    // The first entry has no neighbour before it, so its realm differs from undefined and it gets
    // a heading. If a realm came up again further down, it would get a second heading with the
    // same key.
    if (realm === entries[index - 1]?.realm) return [card];
    const name = translate(ImmortalRealmTable[realm].i18nKey);
    return [noteCard(realm, 24, () => [addNote(scene, name)]), card];
  });
  const hint = noteCard("hint", 40, () =>
    addSigned("arrow_guide", 0x9a9ab0, addNote(scene, translate("immortal.tapToViewDetail"))),
  );
  // The hint is a card as well, so it stands after the last immortal and scrolls with the list.
  list.show([...cards, hint]);
  return [title, count, list.container];
}

const addNote = (scene: Phaser.Scene, text: string) =>
  addLabel(scene, 0, 0, text, { size: "SM", color: "#9A9AB0" });

/** A line between or under the cards. */
const noteCard = (key: string, height: number, build: () => Phaser.GameObjects.GameObject[]): Card => ({
  key,
  height,
  fill: null,
  draw: aboutMiddle(build),
});

/**
 * The immortal's id is the key in both cases. Only the known card has an action, so a locked one
 * can't open the detail page, and its border stays grey instead of showing the rarity.
 */
function buildCard(scene: Phaser.Scene, immortal: ImmortalDefinition, open: () => void): Card {
  const { id, realm } = immortal;
  if (!isImmortalUnlocked(id))
    return {
      key: id,
      fill: 0x1a1a2a,
      border: 0x444444,
      draw: aboutMiddle((width) => drawStranger(scene, width, immortal)),
    };
  return {
    key: id,
    fill: 0x2a2a3a,
    border: BORDERS[ImmortalRealmTable[realm].rarity],
    act: open,
    draw: aboutMiddle((width) => drawKnown(scene, width, id)),
  };
}

function addLine(
  scene: Phaser.Scene,
  width: number,
  y: number,
  text: string,
  room: number,
  style: LabelStyle,
) {
  // Positions count from the card's middle: on a card 360 wide the text starts at 56 - 180 = -124.
  return fitText(addLabel(scene, CARD.TEXT - width / 2, y, text, style).setOrigin(0, 0.5), room);
}

/**
 * The class is renamed to path because class is a reserved word and can't name a variable. Its
 * icon is the one thing here that differs between strangers.
 */
function drawStranger(scene: Phaser.Scene, width: number, { class: path }: ImmortalDefinition) {
  return [
    iconManager
      .createIcon(scene, CLASS_ICONS[path], 28 - width / 2, 0, IconSize.LARGE, 0xffffff)
      .setAlpha(0.3),
    addLine(scene, width, -10, "???", 100, { size: "SM_MD", bold: true, color: "#888888" }),
    addLine(scene, width, 11, translate("immortal.notUnlocked"), 180, TEXT_STYLES.PANEL_CAPTION),
    iconManager
      .createIcon(scene, "lock", width / 2 - 20, 0, IconSize.SMALL, UI_COLORS.TEXT.DISABLED)
      .setAlpha(0.5),
  ];
}

/**
 * Name and progress note share the upper row, and the teaser has the lower one to itself. The
 * teaser is cut and not shrunk, as it is already small.
 */
function drawKnown(scene: Phaser.Scene, width: number, id: ImmortalId) {
  const end = width / 2 - 12;
  const start = CARD.TEXT - width / 2;
  const told = translate("immortal.chapterProgress");
  const progress = addLabel(scene, end - 18, -10, told, { size: "XS", color: GOLD }).setOrigin(1, 0.5);
  // The note is measured first and the name gets the rest. On a card 360 wide, from -124 to 168, a
  // note of 50 leaves 168 - 18 - 50 - 8 + 124 = 216.
  const nameRoom = end - 18 - progress.width - 8 - start;
  const teaser = addLabel(scene, start, 11, teaserOf(id), { size: "XS", color: "#AAAAAA" });
  return [
    addPortrait(scene, id, 29 - width / 2, 0, 46),
    addLine(scene, width, -10, getShownName(id), nameRoom, { size: "SM_MD", bold: true, color: "#FFFFFF" }),
    cutText(teaser.setOrigin(0, 0.5), end - start),
    progress,
    iconManager.createIcon(scene, "arrow_right", end - 6, -10, IconSize.SMALL, 0xcccccc),
  ];
}
