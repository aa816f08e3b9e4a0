/*
 * Maps screen names to functions that bring a driven game to one view of the immortals. The battle
 * functions start a fight with a chosen immortal and let the clock run to the wanted moment; the
 * codex ones fill in wish progress and lay a panel over the lobby. That progress sits in one
 * system shared by all screens, so the functions that write to it reset it first.
 */
import { lastWishSystem } from "../../src/immortals/last-wish-system";
import { PanelType } from "../../src/ui/panel-type";
import type { BattleDriver } from "./battle-driver";

/**
 * The result is unknown so that openCodex, which hands back its panel, fits into the same table as
 * functions that return nothing.
 */
type Screen = (game: BattleDriver) => Promise<unknown>;

async function meet(game: BattleDriver): Promise<void> {
  lastWishSystem.resetAllProgress();
  await game.startBattle("fanren", { immortal: "shi_gang" });
  await game.meetImmortal();
  await game.run(2);
}

/** The summon, shortly before the shield breaks. */
async function summon(game: BattleDriver): Promise<void> {
  await game.startBattle("lianqi", { immortal: "zhuge_yunzhou" });
  await game.findRemains();
  await game.run(3);
}

/** An old friend whose wish has been told. */
async function meetAscended(game: BattleDriver): Promise<void> {
  lastWishSystem.resetAllProgress();
  lastWishSystem.recordFirstSummon("lian_wujin");
  // No call here unlocks stage 1, though its rewards are claimed below: the loop counts on the
  // recorded first summon having opened it.
  for (const stage of [2, 3, 4]) lastWishSystem.unlockWish("lian_wujin", stage);
  for (const stage of [1, 2, 3, 4]) lastWishSystem.claimStageRewards("lian_wujin", stage);
  await game.startBattle("fanren", { immortal: "lian_wujin" });
  await game.findRemains();
  await game.waitFor(() => game.view.scene.immortalIntroOverlay.isVisible(), "the reminder", 60);
  await game.run(0.6);
}

/** A battle in which spirit stands at so many percent for a while. */
const press =
  (percent: number, seconds: number): Screen =>
  async (game) => {
    await game.startBattle("fanren", { immortal: "lian_wujin", god: true });
    await game.walkToRemains();
    // Each round is a quarter of a second, so 12 seconds make 48 rounds and 51 make 204. Spirit
    // and health are written anew every round, because the fight would otherwise move them away
    // from the wanted percentage.
    for (let quarter = 0; quarter < 4 * seconds; quarter++) {
      const battle = game.state.battleState;
      if (battle) battle.playerSpirit = (battle.playerMaxSpirit * percent) / 100;
      if (battle) battle.playerHp = battle.playerMaxHp;
      await game.answer();
      await game.run(0.25);
    }
  };

/** The codex of somebody who has met three immortals. */
async function openCodex(game: BattleDriver) {
  lastWishSystem.resetAllProgress();
  for (const [id, chapters] of [
    ["su_wangji", 1],
    ["lian_wujin", 4],
    ["shi_gang", 2],
    ["ayuan", 4],
  ] as const) {
    lastWishSystem.recordFirstSummon(id);
    for (let stage = 1; stage <= chapters; stage++) {
      // A stage that is already open is not unlocked a second time; its rewards are claimed either
      // way.
      if (!lastWishSystem.getStats(id)?.unlockedStages.includes(stage)) lastWishSystem.unlockWish(id, stage);
      lastWishSystem.claimStageRewards(id, stage);
    }
  }
  await game.open("LobbyScene");
  const { ImmortalPanel } = await import("../../src/lobby/codex/immortal-panel");
  // Built by hand on the lobby scene and returned, so that the callers can turn to a detail, skill
  // or dialogue layer themselves.
  const panel = new ImmortalPanel(game.game.scene.getScene("LobbyScene"));
  panel.open();
  await game.run(1);
  return panel;
}

/** What is seen of the immortals, from the first meeting to the codex. */
export const IMMORTAL_SCREENS: Readonly<Record<string, Screen>> = {
  "immortal-summon": summon,
  "immortal-card": meet,
  "immortal-ascended": meetAscended,
  "immortal-approves": press(100, 51),
  "immortal-murmurs": press(70, 12),
  "immortal-nags": press(45, 12),
  "immortal-bombards": press(20, 12),
  "immortal-takes-over": press(5, 12),
  [`panel-${PanelType.IMMORTAL}`]: openCodex,
  "codex-immortal": async (game) => (await openCodex(game)).showDetailLayer(2),
  "codex-skills": async (game) => {
    const panel = await openCodex(game);
    panel.showDetailLayer(8);
    panel.showSkillLayer();
  },
  "codex-chapter": async (game) => {
    const panel = await openCodex(game);
    panel.showDetailLayer(8);
    const chapter = lastWishSystem.getWishContent("ayuan", 4);
    if (chapter) panel.showWishDialogueFullScreen(chapter);
    for (let line = 0; line < 10; line++) {
      await game.run(0.4);
      await game.tap(195, 600);
    }
  },
};
