import { expect, onTestFinished, test } from "vitest";
import { startStage } from "../../../test/stage";
import { lowerField, PANEL_ROW } from "../layers";
import { FieldWords } from "./field-words";
import { announcementPlace, BELOW_FIGHT } from "./places";

async function startField() {
  const stage = await startStage();
  const arena = Object.assign(stage.scene, { cameraX: 0, cameraY: 0 });
  onTestFinished(() => {
    lowerField("boss", 0);
    lowerField("event", 0);
    stage.destroy();
  });
  return { arena, words: new FieldWords(arena) };
}

test("news that panels leave too little room to be read stand below the fight, larger ones above it", async () => {
  const { words } = await startField();
  lowerField("boss", PANEL_ROW);
  lowerField("event", 2 * PANEL_ROW);
  const topOf = (kind: "boon" | "surge") => {
    const news = words.announce(kind, { title: "顯式神通", text: "破妖劍".repeat(12) });
    words.update(16, false);
    return news.box?.top;
  };
  expect(topOf("boon")).toBeGreaterThanOrEqual(BELOW_FIGHT.top);
  expect(topOf("surge")).toBeLessThan(announcementPlace().bottom);
});

test("the hint at a lantern goes along with it, and leaves the screen with it", async () => {
  const { arena, words } = await startField();
  const at = { worldX: 250, worldY: 250 };
  const hint = words.announce("grudgeHint", { title: "攻擊魂燈", at, isTrue: () => true });
  const middles = [0, 60, 300].map((cameraX) => {
    arena.cameraX = cameraX;
    words.update(16, false);
    return hint.box && (hint.box.left + hint.box.right) / 2;
  });
  expect(middles).toEqual([250, 190, undefined]);
});
