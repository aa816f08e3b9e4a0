import { damageOf, type PlayerDamagePayload } from "../../src/combat/battle-events";
import { GameEvents } from "../../src/core/bus/game-events";
import type { BattleDriver } from "./battle-driver";
import { ReadingRecord } from "./reading-record";
import { playOn } from "./simple-player";
import { WordWatch } from "./word-watch";

/** Plays the open battle to its end, or so many seconds, and tells how it went. */
export async function playBattle(game: BattleDriver, seconds: number, areWordsRead = false) {
  const { view, events } = game;
  const watch = new WordWatch(view);
  const reading = areWordsRead ? new ReadingRecord(view.scene.words) : undefined;
  // The scene forgets its skills and its boss as it closes.
  let skills: string[] = [];
  let bossLeft: number | null = null;
  const isOver = () => {
    if (areWordsRead) watch.look();
    reading?.look();
    if (view.isOpen) {
      skills = view.skills;
      bossLeft = view.bossHealth === undefined ? null : Math.round(100 * view.bossHealth);
      laid = Math.max(laid, things.length + view.opportunities.length);
    }
    return view.result;
  };
  let wound = "";
  const wounds: Record<string, number> = {};
  const onDamage = (hit: PlayerDamagePayload) => {
    // Neither tells who it was.
    if (typeof hit === "number") wound = view.isAtBoss ? "boss's touch" : "shot";
    else wound = hit.attacker?.templateId ?? hit.source ?? "";
    wounds[wound] = Math.round((wounds[wound] ?? 0) + damageOf(hit));
  };
  let laid = 0;
  const things: string[] = [];
  const onThing = ({ type }: { type: string }) => things.push(type);
  events.on(GameEvents.PLAYER_DAMAGE, onDamage);
  events.on(GameEvents.OPPORTUNITY_RESOLVED, onThing);
  await playOn(game, isOver, seconds);
  events.off(GameEvents.PLAYER_DAMAGE, onDamage);
  events.off(GameEvents.OPPORTUNITY_RESOLVED, onThing);
  const battle = game.state.battleState;
  return {
    outcome: view.result?.type ?? "none",
    seconds: Math.round((battle?.elapsedTime ?? 0) / 100) / 10,
    kills: battle?.killCount ?? 0,
    elites: battle?.eliteKillCount ?? 0,
    /** What blows have cost in HP, in all and by who has struck them, and what is left. */
    hurt: Math.round(battle?.damageTaken ?? 0),
    wounds,
    hp: Math.round(battle?.playerHp ?? 0),
    level: battle?.playerLevel ?? 0,
    immortal: battle?.currentImmortal ?? null,
    skills,
    /** Percent of the boss's HP, or null when the battle ended before. */
    bossLeft,
    revived: battle?.hasRevived ?? false,
    /** What lay on the field and was taken, of how many. */
    things: `${things.length}/${laid}`,
    /** What hurt last; without spirit life runs out besides. */
    wound: battle?.playerSpirit === 0 ? `${wound}, no spirit` : wound,
    ...(reading && { clashes: watch.clashes, words: reading.byKind }),
  };
}
