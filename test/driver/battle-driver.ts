import type { RealmId } from "../../src/core/config";
import { getDataText } from "../../src/core/locale";
import { seededDice, setRandom } from "../../src/core/random";
import { gameManager } from "../../src/core/state/game-manager";
import { gameState } from "../../src/core/state/game-state";
import type { ReincarnationTalents } from "../../src/core/state/player-data";
import { accountOf } from "./accounts";
import { playBattle } from "./battle-record";
import { BattleView } from "./battle-view";
import { readBusyBattles } from "./busy-battles";
import { type EventMoment, forceEvent } from "./event-strip";
import { GameDriver } from "./game-driver";
import type { SecretFilm } from "./secret-strip";
import { favourite, playOn } from "./simple-player";
import { compareStocks, type Stock } from "./stock";

export interface BattleWishes {
  /** Has this immortal answer the summon. */
  immortal?: string | undefined;
  /** The player is hurt but never dies. */
  god?: boolean | undefined;
  /** Who taught the player first, and can come back as a boss. */
  master?: string | undefined;
  /** Puts these pieces on before: an outfit of the wardrobe, or "weapon_poyao_sword+3 hat_yinqi_cloth". */
  gear?: string | undefined;
  /** Levels of the spirit root. */
  talents?: Partial<ReincarnationTalents> | undefined;
  /** All three as somebody has them who has come so far: "lianqi". */
  account?: string | undefined;
  /** Who is at the player's side: a kind of pet, also with its level, "flame_spirit+10". */
  pet?: string | undefined;
}

/** What a player taps who wants to go on, the dearest first. */
const ANSWERS = [
  "tutorial.tapContinue",
  "opportunity.tutorial.body3",
  "immortalIntro.beginJourney",
  "easterEgg.oneRing.choiceDiscard",
  "boss.ending.purify_choice",
  "revive.watchAd",
  "revive.giveUp",
] as const;

/** The driver's words for a battle. */
export class BattleDriver extends GameDriver {
  readonly view = new BattleView(this.game);
  private atRest: Stock | undefined;

  async startBattle(realm: RealmId = "fanren", { account, ...wishes }: BattleWishes = {}): Promise<void> {
    const { immortal, god, master, gear, pet, talents } = { ...(account && accountOf(account)), ...wishes };
    this.atRest = await this.stockAtRest();
    // The same seed gives the same battle, whatever was played before it.
    setRandom(seededDice(this.seed));
    if (master) gameManager.updatePlayerData({ firstImmortalId: master });
    if (talents)
      gameManager.updatePlayerData({
        reincarnationTalents: { ...gameManager.playerData.reincarnationTalents, ...talents },
      });
    if (gear) {
      // The bag reads the device as soon as it's imported: only now is it the right one.
      const { dress } = await import("./wardrobe");
      dress(gear);
    }
    if (pet) {
      const { bringAlong } = await import("./pet-companion");
      bringAlong(pet);
    }
    await this.open("BattleScene", { realm });
    if (immortal) this.view.forceImmortal(immortal);
    setDeathless(god);
  }

  /** From the first step to the place where the summon begins. */
  async findRemains(): Promise<void> {
    const { view } = this;
    while (view.remains) {
      await this.answer();
      const { x, y } = view.player;
      this.hold(view.remains.x - x, view.remains.y - y);
      await this.run(0.1);
    }
    this.release();
  }

  /** Up to the card of an immortal whom the player hasn't met before. */
  async meetImmortal(): Promise<void> {
    await this.findRemains();
    const lesson = this.word("tutorial.tapContinue");
    for (let waited = 0; !this.shows(this.word("immortalIntro.beginJourney")); waited += 0.1) {
      if (waited > 60) throw new Error(`No immortal introduces itself. ${this.describe()}`);
      if (this.shows(lesson)) await this.tapText(lesson);
      await this.run(0.1);
    }
    // The card fades in, and takes no touch before it can be seen.
    await this.run(0.5);
  }

  /** From the first step until play is under way: the remains, the summon, the immortal's card. */
  async walkToRemains(): Promise<void> {
    const { view } = this;
    await this.findRemains();
    for (let waited = 0; !view.isUnderWay; waited += 0.5) {
      if (waited > 60) throw new Error(`The battle doesn't begin. ${this.describe()}`);
      await this.answer();
      await this.run(0.5);
    }
  }

  /** Waits for a choice of skills and takes the card of that place. */
  async chooseSkill(index: number): Promise<void> {
    await this.waitFor(() => this.view.cardAt(index), "a choice of skills", 120);
    // The cards take no touch at first, so that a steering thumb chooses nothing.
    this.release();
    await this.run(0.6);
    const card = this.view.cardAt(index);
    if (card) await this.tap(card.x, card.y);
    await this.run(0.3);
  }

  /** Answers whatever holds the battle up, as a player in a hurry would. True when there was something. */
  async answer(): Promise<boolean> {
    const { cards } = this.view;
    if (cards.length > 0) {
      await this.chooseSkill(favourite(cards));
      return true;
    }
    const texts = this.texts();
    const { run } = this.view.event;
    const firstOption =
      run?.event.choices && getDataText("realmEvents", run.event.id, "choices.options[0].label");
    const words = ANSWERS.map((key) => this.word(key));
    const answer = [...words, ...(firstOption ? [firstOption] : [])].find((word) =>
      texts.some(({ text }) => text.includes(word)),
    );
    if (answer) await this.tapText(answer);
    return answer !== undefined;
  }

  /** From a boss's fall to the result: a rare thing that it has dropped may still ask something. */
  async reachResult(): Promise<void> {
    for (let waited = 0; !this.view.result; waited += 0.1) {
      if (waited > 30) throw new Error(`No result comes. ${this.describe()}`);
      await this.answer();
      await this.run(0.1);
    }
  }

  /** Plays one whole battle and tells how it went. */
  async fight({
    realm,
    seconds,
    read = false,
    fresh = false,
    ...wishes
  }: BattleWishes & {
    realm: RealmId;
    seconds: number;
    /** Also tells which words lay on others. */
    read?: boolean;
    /** Reaches the boss unhurt, whatever happened on the way: only that last fight counts. */
    fresh?: boolean;
  }) {
    // The first battle also makes what all later ones share.
    await this.startBattle(realm);
    await this.startBattle(realm, { ...wishes, god: wishes.god || fresh });
    const errorsBefore = this.errors.length;
    if (fresh) {
      await playOn(this, () => this.view.hasBossCome, seconds);
      setDeathless(wishes.god);
      this.state.updatePlayerHp(this.state.battleState?.playerMaxHp ?? 0);
    }
    const record = await playBattle(this, seconds, read);
    const leftovers = await this.leftovers();
    return { ...record, errors: this.errors.slice(errorsBefore), leftovers };
  }

  /** Has a realm event come at once in a battle of its own, and plays it up to a moment. */
  forceEvent(id: string, moment?: EventMoment): Promise<void> {
    return forceEvent(this, id, moment);
  }

  /** Sets one of the field's secrets off in a battle of its own. */
  async forceSecret(id: SecretFilm): Promise<void> {
    // As with the bag: only now is the device the right one.
    const { forceSecret } = await import("./secret-strip");
    await forceSecret(this, id);
  }

  readBusyBattles(): ReturnType<typeof readBusyBattles> {
    return readBusyBattles(this);
  }

  /** Closes all screens and tells what there is more of than before the battle. All 0 when it cleaned up. */
  async leftovers(): Promise<Stock> {
    if (!this.atRest) throw new Error("No battle was started");
    return compareStocks(this.atRest, await this.stockAtRest());
  }
}

/** The player is hurt but never dies. */
export function setDeathless(deathless = false): void {
  // The page's one state lives on from battle to battle.
  Reflect.deleteProperty(gameState, "updatePlayerHp");
  if (!deathless) return;
  const update = gameState.updatePlayerHp.bind(gameState);
  gameState.updatePlayerHp = (hp, maxHp) => update(Math.max(1, hp), maxHp);
}
