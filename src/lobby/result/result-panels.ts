/*
 * Builds the two framed panels of the result, the figures of the battle and its rewards, as blocks
 * that can be stacked. Each builder collects its parts at positions counted from the middle of the
 * upper edge, then hands them with the height they need to a shared last step that adds box and
 * heading. In the rewards a running y moves on only for sections that have something to show, so a
 * missing one leaves no hole, and the order of the code is the order on the screen.
 */
import type Phaser from "phaser";
import type { ResultData } from "../../battle/result-data";
import { translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { formatDuration } from "../../core/time";
import { inventorySystem } from "../../items/inventory-system";
import { formatAmount } from "../../ui/amount";
import { fitText } from "../../ui/fit-text";
import { type IconKey, IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import type { ResultBlock } from "./result-block";
import { formatNumber, sumUpMaterials } from "./result-rules";

const WIDTH = 320;
const INNER = WIDTH - 36;
const GOLD = colorToHex(UI_COLORS.THEME.GOLD);
const GREY = "#AAAAAA";
const HEADING_Y = 20;
const COLUMN = 75;

type Parts = Phaser.GameObjects.GameObject[];

function finishPanel(
  scene: Phaser.Scene,
  heading: UiKey,
  parts: Parts,
  height: number,
  [fill, rim]: readonly [number, number],
  gap: number,
): ResultBlock {
  const box = RoundedRectTextureCache(scene, WIDTH, height, 10, fill, 0.9, rim, 2).setOrigin(0.5, 0);
  const title = addLabel(scene, 0, HEADING_Y, translate(heading), { size: "MD", bold: true, color: GOLD });
  // The box has to come first, or it would be drawn over the heading and the parts.
  return { root: scene.add.container(0, 0, [box, title, ...parts]), height, gap, entrance: "rise" };
}

export function buildStats(scene: Phaser.Scene, result: ResultData): ResultBlock {
  const rows: [UiKey, string][] = [
    ["result.battleDuration", formatDuration(result.duration)],
    [
      "result.killCountLabel",
      `${result.killCount} (${translate("result.eliteLabel")}: ${result.eliteKillCount})`,
    ],
    ["result.damageDealt", formatNumber(result.damageDealt)],
  ];
  const parts = rows.flatMap(([label, value], i) => {
    // Three rows stand at 48, 74 and 100. The height given below is 35 + 78 + 10 = 123, which
    // leaves 23 under the middle of the last row.
    const y = 48 + 26 * i;
    return [
      addLabel(scene, -INNER / 2, y, translate(label), { size: "BASE", color: GREY }).setOrigin(0, 0.5),
      addLabel(scene, INNER / 2, y, value, { size: "SM_MD", bold: true, color: "#FFFFFF" }).setOrigin(1, 0.5),
    ];
  });
  return finishPanel(
    scene,
    "result.battleStats",
    parts,
    35 + 26 * rows.length + 10,
    [0x1a1a2e, 0x4466aa],
    12,
  );
}

interface Gain {
  readonly amount: number;
  readonly icon: IconKey;
  readonly label: UiKey;
  /**
   * For the amount only; the label under the icon is grey for each gain.
   */
  readonly color: string;
}

function addGains(scene: Phaser.Scene, gains: readonly Gain[], y: number): Parts {
  return gains.flatMap(({ amount, icon, label, color }, i) => {
    // Keeps the columns centred whatever their number: three stand at -75, 0 and 75, two at -37.5
    // and 37.5, and a single one at 0.
    const x = COLUMN * (i - (gains.length - 1) / 2);
    return [
      iconManager.createIcon(scene, icon, x, y + 16, IconSize.LARGE),
      fitText(addLabel(scene, x, y + 42, translate(label), { size: "XS", color: GREY }), COLUMN - 4),
      fitText(
        addLabel(scene, x, y + 60, `+${formatAmount(amount)}`, { size: "MD", bold: true, color }),
        COLUMN - 4,
      ),
    ];
  });
}

/** A list under its name. */
function addList(scene: Phaser.Scene, name: UiKey, rows: readonly string[], color: string, y: number) {
  // Made before the list, which starts 1 below the measured height of this label.
  const label = addLabel(scene, -INNER / 2, y, translate(name), { size: "SM", color: GREY }).setOrigin(0);
  const list = addLabel(scene, 12 - INNER / 2, y + label.height + 1, rows.join("\n"), {
    size: "SM",
    color,
    lineSpacing: 2,
  }).setOrigin(0);
  // The bottom, 5 below the list, is where the caller goes on with its next section.
  return { parts: [label, fitText(list, INNER - 12)], bottom: list.y + list.height + 5 };
}

/**
 * Five names give three rows, the last with a single name, as slice stops at the end of the array.
 */
const inPairs = (names: readonly string[]): string[] =>
  Array.from({ length: Math.ceil(names.length / 2) }, (_, i) => names.slice(2 * i, 2 * i + 2).join("    "));

export function buildRewards(scene: Phaser.Scene, result: ResultData): ResultBlock {
  const parts: Parts = [];
  let y = 36;
  const gains: Gain[] = [
    { amount: result.expGained, icon: "exp", label: "ui.exp", color: "#88FF88" },
    { amount: result.lingshiGained, icon: "gem", label: "ui.lingshi", color: GOLD },
    { amount: result.fragmentsGained, icon: "fragment", label: "result.fragment", color: "#B388FF" },
  ];
  // Gains of zero are dropped before the columns are placed, so the remaining ones move to the
  // middle.
  const gained = gains.filter(({ amount }) => amount !== 0);
  if (gained.length > 0) {
    parts.push(...addGains(scene, gained, y));
    y += 74;
  }
  const { levelBefore: before, levelAfter: after } = result;
  // Both levels are shown in one line, so several levels at once still take a single row of 26.
  if (after > before) {
    const text = translate("result.levelChange", { before, after });
    parts.push(addLabel(scene, 0, y + 10, text, { size: "SM_MD", bold: true, color: "#FFDD44" }));
    y += 26;
  }
  const { shown, others } = sumUpMaterials(result.materialsGained);
  // Two at most. The count of others further down speaks of materials alone.
  const special = result.specialRewards.slice(0, 2);
  // The dividing line is drawn only if a list follows. The count of others needs no test here,
  // since it is above zero only when materials are shown.
  if (shown.length + special.length > 0) {
    parts.push(scene.add.rectangle(0, y + 2, INNER, 1, 0xaa8844, 0.5));
    y += 10;
  }
  if (shown.length > 0) {
    const list = addList(scene, "result.materials", inPairs(shown), "#FFAA44", y);
    parts.push(...list.parts);
    // Goes by the measured list and not by a fixed step, because the number of rows varies.
    y = list.bottom;
  }
  if (others > 0) {
    const text = translate("result.otherMaterials", { count: others });
    parts.push(addLabel(scene, INNER / 2, y + 2, text, { size: "XS", color: GREY }).setOrigin(1, 0.5));
    y += 14;
  }
  if (special.length > 0) {
    const list = addList(scene, "result.special", special, "#FF88FF", y);
    parts.push(...list.parts);
    y = list.bottom;
  }
  // The balance at the moment the panel is built; the label doesn't follow later changes.
  const amount = inventorySystem.getCurrency("spiritStones").toLocaleString();
  const balance = translate("result.currentLingshi", { amount });
  parts.push(addLabel(scene, 0, y + 10, balance, { size: "XS", color: GREY }));
  // With gains alone y is 36 + 74 = 110, so the balance stands at 120 and the panel is 138 high.
  return finishPanel(scene, "result.rewards", parts, y + 28, [0x2a1a0a, 0xaa8844], 10);
}
