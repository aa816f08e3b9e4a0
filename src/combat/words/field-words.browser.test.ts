/*
 * Runs the director of words on a real stage: panels lower the field, a notice is announced, one
 * update lets it be painted, and its box tells where it landed. A notice has no box before that
 * update, and each update paints at most one newcomer, so the tests announce and update in turn.
 */
import { expect, onTestFinished, test } from "vitest";
import { startStage } from "../../../test/stage";
import { getDataText, setLocale } from "../../core/locale";
import { SKILL_COMBOS } from "../../skills/catalogue/skill-combos";
import { lowerField, PANEL_ROW } from "../layers";
import { FieldWords } from "./field-words";
import { NOTICES } from "./notice-catalogue";
import { announcementPlace, BELOW_FIGHT, takePlace } from "./places";

/**
 * The camera starts at 0, so world and screen points agree. Lowered fields and the locale outlive
 * a stage, so they are put back for the next test.
 */
async function startField() {
  const stage = await startStage();
  const arena = Object.assign(stage.scene, { cameraX: 0, cameraY: 0 });
  onTestFinished(() => {
    lowerField("boss", 0);
    lowerField("event", 0);
    lowerField("duel", 0);
    setLocale("zh_TW");
    stage.destroy();
  });
  return { arena, words: new FieldWords(arena) };
}

test("news that panels leave too little room to be read stand below the fight, larger ones above it", async () => {
  const { words } = await startField();
  lowerField("boss", PANEL_ROW);
  lowerField("event", 2 * PANEL_ROW);
  // The boon still stands when the surge is announced, so the surge has to find room beside it.
  const topOf = (kind: "boon" | "surge") => {
    const news = words.announce(kind, { title: "顯式神通", text: "破妖劍".repeat(12) });
    words.update(16, false);
    return news.box?.top;
  };
  expect(topOf("boon")).toBeGreaterThanOrEqual(BELOW_FIGHT.top);
  expect(topOf("surge")).toBeLessThan(announcementPlace().bottom);
});

test.each(["zh_TW", "en", "ja"] as const)(
  "in %s a combination can be read below all panels of a duel, beside its incense",
  async (locale) => {
    const { words } = await startField();
    setLocale(locale);
    lowerField("boss", PANEL_ROW);
    lowerField("event", 2 * PANEL_ROW);
    lowerField("duel", PANEL_ROW);
    onTestFinished(takePlace({ left: 0, top: 358, right: 62, bottom: 637 }));
    const { board, text } = NOTICES.combination;
    const letters = SKILL_COMBOS.map(({ id }) => {
      const word = (field: string) => getDataText("skillCombos", id, field);
      const news = words.announce("combination", { title: `★ ${word("name")} ★`, text: word("effect") });
      words.update(16, false);
      const { left, right } = news.box!;
      // Taken back at once, or it would take room from the next combination.
      words.withdraw(news);
      // Letters shrink with their board: 13 pixels on a board of 332 become about 12.3 when it is
      // 315 wide.
      return (text.size * (right - left)) / board.width;
    });
    expect(Math.min(...letters)).toBeGreaterThan(12);
  },
);

test("a lesson that panels leave too little room to be read waits until they are gone", async () => {
  const { words } = await startField();
  lowerField("boss", PANEL_ROW);
  lowerField("event", 2 * PANEL_ROW);
  const lesson = words.announce("boonLesson", {
    title: "顯式神通說明",
    text: "神通只在本場戰鬥有效\n".repeat(4),
  });
  words.update(16, false);
  expect(lesson.box).toBeUndefined();
  // The boss's panel stays; the event's two rows are room enough.
  lowerField("event", 0);
  words.update(16, false);
  expect(lesson.box?.bottom).toBeLessThanOrEqual(announcementPlace().bottom);
});

test("the hint at a lantern goes along with it, and leaves the screen with it", async () => {
  const { arena, words } = await startField();
  const at = { worldX: 250, worldY: 250 };
  const hint = words.announce("grudgeHint", { title: "攻擊魂燈", at, isTrue: () => true });
  // 250 - 300 lies left of the screen, so the last step leaves no box.
  const middles = [0, 60, 300].map((cameraX) => {
    arena.cameraX = cameraX;
    words.update(16, false);
    return hint.box && (hint.box.left + hint.box.right) / 2;
  });
  expect(middles).toEqual([250, 190, undefined]);
});
