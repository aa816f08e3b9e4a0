import { completeSecret } from "../../account/achievements/complete-secret";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { chance } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { inventorySystem } from "../../items/inventory-system";
import type { BattleScene } from "../battle-scene";
import { oncePlaying } from "../once-playing";
import { BattleSecret } from "./battle-secret";
import { drawRing, LyingRing } from "./lying-ring";

const RING = "one_ring";
const CHANCE = 0.01;
const REACH = 45;
const SPELL_MS = 10_000;
const STONES = 30;
const GOLD = 0xffd700;

/**
 * Elites and bosses rarely drop a ring. Worn, it turns colours and steering around for ten seconds and then leaves a
 * skill book; thrown away, it brings spirit stones.
 */
export class RingDropEasterEgg extends BattleSecret {
  private rings: LyingRing[] = [];
  /** From the moment it is picked up until it has been worn or thrown away. */
  private isInHand = false;
  /** Since the ring was put on. */
  private wornMs = 0;
  /** What becomes of the wearer, and when. The battle stands still till the last of it. */
  private fate: { readonly atMs: number; readonly step: () => void }[] = [];

  constructor(scene: BattleScene) {
    super(scene);
    this.heard
      .on("enemy:death", ({ isElite, isBoss, x, y }) => {
        if ((isElite || isBoss) && chance(CHANCE)) this.rings.push(new LyingRing(scene, x, y));
      })
      .on("realm:choice_result", ({ eventId, choiceId }) => {
        if (eventId !== RING) return;
        if (choiceId === "wear") this.wear();
        else this.discard();
      });
  }

  override update(ms: number): void {
    const { worldX, worldY } = this.scene.player;
    this.rings = this.rings.filter((ring) => ring.update(ms));
    const ring = this.rings.find(
      (one) => (one.worldX - worldX) ** 2 + (one.worldY - worldY) ** 2 <= REACH ** 2,
    );
    if (!ring || this.isInHand || this.isBossFalling) return;
    ring.destroy();
    this.rings = this.rings.filter((other) => other !== ring);
    this.isInHand = true;
    oncePlaying(this.scene, () => this.ask());
  }

  override get delaysVictory(): boolean {
    return this.isInHand || this.rings.length > 0;
  }

  /** Nothing is asked over its last words. */
  private get isBossFalling(): boolean {
    return this.scene.isFightWon && !this.scene.dropSystem.isGathering;
  }

  private ask(): void {
    if (this.isBossFalling) {
      oncePlaying(this.scene, () => this.ask());
      return;
    }
    const word = (key: "pickup" | "immortalWarn2" | "choiceWear" | "choiceDiscard") =>
      translate(`easterEgg.oneRing.${key}`);
    eventBus.emit(GameEvents.REALM_CHOICE_EVENT, {
      id: RING,
      name: translate("easterEgg.oneRing.name"),
      choices: {
        picture: drawRing,
        scene_description: `${word("pickup")}\n\n${word("immortalWarn2")}`,
        options: [
          { id: "wear", label: word("choiceWear") },
          { id: "discard", label: word("choiceDiscard") },
        ],
      },
    });
  }

  private wear(): void {
    const { scene } = this;
    scene.clock.hold(RING, { isWatched: true });
    scene.cameras.main.flash(1100, 0, 0, 0);
    this.wornMs = 0;
    this.fate = [
      { atMs: 200, step: () => this.announce("easterEgg.oneRing.immortalWarn", 0xff4433) },
      { atMs: 1500, step: () => this.say("easterEgg.oneRing.consequence", 0xddaa22) },
      { atMs: 4200, step: () => this.succumb() },
    ];
  }

  /** By the player's time: whatever else holds the battle meanwhile, the ring lets go of it. */
  override updateAlways(realMs: number): void {
    this.wornMs += realMs;
    while (this.fate[0] && this.fate[0].atMs <= this.wornMs) this.fate.shift()?.step();
  }

  private succumb(): void {
    const { scene } = this;
    const { effects } = scene.newEventManager;
    scene.clock.release(RING);
    this.isInHand = false;
    scene.shakeView(400, 0.008);
    completeSecret("easter_one_ring");
    // After the boss's fall there is nobody left to stumble into.
    if (scene.isFightWon) return;
    effects.inflict({ type: "control_invert", enabled: true }, SPELL_MS);
    effects.inflict({ type: "screen_filter", filter_type: "negative" }, SPELL_MS);
    this.later(SPELL_MS, () => {
      if (scene.isFightWon) return;
      this.say("easterEgg.oneRing.autoDiscarded", GOLD);
      this.later(800, () => eventBus.emit(GameEvents.DROP_SKILL_BOOK));
    });
  }

  private discard(): void {
    this.isInHand = false;
    inventorySystem.addCurrency("spiritStones", STONES);
    gameState.recordLingshiGained(STONES);
    this.scene.words.announce("stones", translate("realmEventResult.gainLingshi", { amount: STONES }));
    this.talk("easterEgg.oneRing.immortalRelief", 0xaaffaa);
  }

  override destroy(): void {
    super.destroy();
    for (const ring of this.rings) ring.destroy();
  }
}
