import type Phaser from "phaser";
import { ImmortalRealmTable } from "../../core/config";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import type { ImmortalClass, ImmortalDefinition } from "../../immortals/immortal-catalogue";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { addPortrait } from "../../immortals/portrait";
import { getShownName } from "../../immortals/shown-name";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { ScrollList } from "../../ui/scroll-list";
import { buildRow, cutText, GOLD, type LayerFrame } from "./codex-layer";
import { isImmortalUnlocked, teaserOf } from "./codex-rules";

const CARD = { HEIGHT: 54, GAP: 6, TEXT: 56 };
const HEADING_HEIGHT = 24;
const BORDERS = {
  rare: UI_COLORS.QUALITY.RARE,
  epic: UI_COLORS.QUALITY.EPIC,
  legendary: UI_COLORS.QUALITY.LEGENDARY,
} as const;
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

  const inner = width - 40;
  const y = top + 36;
  const list = new ScrollList(scene, {
    x: left + 20,
    y,
    width: inner,
    height: bottom - y,
    gap: CARD.GAP,
  });
  entries.forEach((immortal, index) => {
    const { realm } = immortal;
    if (realm !== entries[index - 1]?.realm) {
      const heading = translate(ImmortalRealmTable[realm].i18nKey);
      const label = addLabel(scene, inner / 2, HEADING_HEIGHT / 2, heading, { size: "SM", color: "#888888" });
      list.addRow(scene.add.container(0, 0, [label]), HEADING_HEIGHT);
    }
    list.addRow(
      buildCard(scene, inner, immortal, () => open(index)),
      CARD.HEIGHT,
    );
  });
  const hint = addLabel(scene, inner / 2, 20, translate("immortal.tapToViewDetail"), {
    size: "XS",
    color: "#888888",
  });
  return [title, count, list.addRow(scene.add.container(0, 0, [hint]), 40).container];
}

function buildCard(
  scene: Phaser.Scene,
  width: number,
  immortal: ImmortalDefinition,
  open: () => void,
): Phaser.GameObjects.Container {
  const { id, realm, class: path } = immortal;
  const isKnown = isImmortalUnlocked(id);
  const end = width / 2 - 12;
  const start = CARD.TEXT - width / 2;
  const line = (y: number, text: string, room: number, style: Parameters<typeof addLabel>[4]) =>
    fitText(addLabel(scene, start, y, text, style).setOrigin(0, 0.5), room);

  if (!isKnown) {
    const ground = { fill: 0x1a1a2a, fillAlpha: 1, border: 0x444444, borderWidth: 2 };
    return buildRow(scene, width, CARD.HEIGHT, ground, [
      iconManager
        .createIcon(scene, CLASS_ICONS[path], 28 - width / 2, 0, IconSize.LARGE, 0xffffff)
        .setAlpha(0.3),
      line(-10, "???", 100, { size: "SM_MD", bold: true, color: "#888888" }),
      line(11, translate("immortal.notUnlocked"), 180, { size: "XS", color: "#888888" }),
      iconManager.createIcon(scene, "lock", end - 8, 0, IconSize.SMALL, 0x666666).setAlpha(0.5),
    ]);
  }

  const { current, total } = lastWishSystem.getProgressSummary(id) ?? { current: 0, total: 0 };
  const progress = addLabel(
    scene,
    end - 18,
    -10,
    `${translate("immortal.chapterProgress")} ${current}/${total}`,
    {
      size: "XS",
      color: GOLD,
    },
  ).setOrigin(1, 0.5);
  const nameRoom = end - 18 - progress.width - 8 - start;
  const ground = {
    fill: 0x2a2a3a,
    fillAlpha: 1,
    border: BORDERS[ImmortalRealmTable[realm].rarity],
    borderWidth: 2,
  };
  return buildRow(
    scene,
    width,
    CARD.HEIGHT,
    ground,
    [
      addPortrait(scene, id, 29 - width / 2, 0, 46),
      line(-10, getShownName(id), nameRoom, { size: "SM_MD", bold: true, color: "#FFFFFF" }),
      cutText(
        addLabel(scene, start, 11, teaserOf(id), { size: "XS", color: "#AAAAAA" }).setOrigin(0, 0.5),
        end - start,
      ),
      progress,
      iconManager.createIcon(scene, "arrow_right", end - 6, -10, IconSize.SMALL, 0xcccccc),
    ],
    open,
  );
}
