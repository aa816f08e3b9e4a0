import { NOTICES, type NoticeKind } from "../../src/combat/words/notice-catalogue";
import type { RealmId } from "../../src/core/config";
import { gameManager } from "../../src/core/state/game-manager";
import type { BattleDriver } from "./battle-driver";
import { playOn } from "./simple-player";
import { WordWatch } from "./word-watch";

/** A stretch of battle in which much is to be read. */
interface BusyBattle {
  immortal: string;
  realm?: RealmId;
  /** Seconds of battle at which it begins, after the first steps. */
  from: number;
  /** Percent of spirit: the less, the more thoughts cross. */
  spirit: number;
  seconds: number;
  happens?: (game: BattleDriver) => void;
}

/** Whatever can be announced comes in the same instant. */
function announceAll(game: BattleDriver): void {
  const { words } = game.view.scene;
  const name = game.word("boss.incoming");
  for (const kind of Object.keys(NOTICES) as NoticeKind[]) {
    const notice = words.announce(kind, { title: name, text: game.word("battle.moveHint") });
    if (NOTICES[kind].motion.staysMs === Number.POSITIVE_INFINITY) words.withdraw(notice);
  }
}

/** Skills that are about to evolve, and levels to choose them. */
function growUp(game: BattleDriver): void {
  game.view.learnSkills(6, 4);
  game.state.addExp(2000);
}

/** The fog demon comes to whoever has no master who could fall, and with it a stick of incense. */
function callDemon(game: BattleDriver): void {
  gameManager.updatePlayerData({ firstImmortalId: null });
  game.view.summonBoss();
}

/** Eleven battles, each at one of its fullest moments. Together they show every immortal and all that is told. */
const BATTLES: readonly BusyBattle[] = [
  { immortal: "su_wangji", from: 0, spirit: 100, seconds: 14 },
  { immortal: "lian_wujin", from: 55, spirit: 25, seconds: 18 },
  { immortal: "shi_gang", from: 115, spirit: 8, seconds: 18 },
  { immortal: "qin_wuyou", from: 30, spirit: 50, seconds: 18, happens: growUp },
  { immortal: "ling_shuangyue", from: 145, spirit: 45, seconds: 18, happens: announceAll },
  { immortal: "zhong_daniu", from: 176, spirit: 70, seconds: 28 },
  { immortal: "zhuge_yunzhou", from: 178, spirit: 15, seconds: 28, happens: growUp },
  { immortal: "ayuan", from: 55, spirit: 5, seconds: 16, realm: "lianqi", happens: announceAll },
  { immortal: "ce_xuzi", from: 55, spirit: 60, seconds: 16 },
  { immortal: "shi_gang", from: 177, spirit: 30, seconds: 28, happens: announceAll },
  { immortal: "lian_wujin", from: 0, spirit: 9, seconds: 40, realm: "lianqi", happens: callDemon },
];

async function play(
  game: BattleDriver,
  { immortal, realm = "fanren", from, spirit, seconds, happens }: BusyBattle,
  look: () => void,
): Promise<void> {
  await game.startBattle(realm, { immortal, god: true });
  // The summon is full of words, too.
  await game.findRemains();
  for (let waited = 0; !game.view.isUnderWay && waited < 60; waited += 0.3) {
    look();
    await game.answer();
    await game.run(0.3);
  }
  game.state.updateBattleTime(1000 * from);
  const battle = game.state.battleState;
  if (battle) battle.playerSpirit = (battle.playerMaxSpirit * spirit) / 100;
  happens?.(game);
  let thoughts = 0;
  const lookNowAndThen = () => {
    if (thoughts++ % 3 === 0) look();
  };
  await playOn(game, lookNowAndThen, seconds);
}

/** Plays them all and tells which words lay on others, of how many that were looked at. */
export async function readBusyBattles(game: BattleDriver): Promise<{ clashes: string[]; read: number }> {
  const watch = new WordWatch(game.view);
  for (const battle of BATTLES) await play(game, battle, () => watch.look());
  return watch;
}
