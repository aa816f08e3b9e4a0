/*
 * Answers the player's touch on a thing. The thing's type and the current immortal's class
 * together choose one reaction, whose kind decides the sound, the camera effect and whether light
 * flies to the player. The answer then shows the words, lets the immortal speak, carries out the
 * deed and announces on the bus that the matter is resolved. The scene's owner must call
 * `destroy`, or the bus would keep calling into a battle that is over.
 */
import type { BattleScene } from "../../battle/battle-scene";
import type { Notice } from "../../combat/words/notice";
import type { SoundKey } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { BusListeners } from "../../core/bus/bus-listeners";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { drawGift } from "./gift-look";
import { OPPORTUNITY_VISUALS } from "./opportunity-catalogue";
import type { OpportunityInteractPayload } from "./opportunity-spawner";
import { OPPORTUNITY_REACTIONS, type ReactionKind } from "./reaction-catalogue";
import { react } from "./reaction-deeds";
import { reactionWords } from "./reaction-words";

const log = GameLogger.create("OpportunityHandler");
/**
 * A share of the player's own setting: at an effects volume of 0.5 the sound plays at 0.4.
 */
const VOLUME = 0.8;

/** How each kind of deed sounds, and whether it passes something on to the player. */
const FEEDBACK: Readonly<Record<ReactionKind, { sound: SoundKey; isGift?: true }>> = {
  aoe: { sound: "sfx_explosion" },
  projectile: { sound: "sfx_explosion" },
  area_effect: { sound: "sfx_realm_event" },
  teleport: { sound: "sfx_realm_event" },
  buff: { sound: "sfx_enhance_success", isGift: true },
  heal_spirit: { sound: "sfx_enhance_success", isGift: true },
  run_stat: { sound: "sfx_enhance_success", isGift: true },
  shield: { sound: "sfx_equip", isGift: true },
  expand_spirit: { sound: "sfx_level_up", isGift: true },
  item_drop: { sound: "sfx_chest_open", isGift: true },
  chest_modifier: { sound: "sfx_chest_open", isGift: true },
};

/** The player touches a thing, and the immortal who rides along knows what to do with it. */
export class OpportunityHandler {
  private readonly listeners = new BusListeners();
  private banner: Notice | undefined;

  constructor(private readonly scene: BattleScene) {
    this.listeners.on(GameEvents.OPPORTUNITY_INTERACT, (touched) => this.answer(touched));
  }

  private answer({ type, worldX: x, worldY: y }: OpportunityInteractPayload): void {
    const { hooks, words, immortalSystem, skillSystem } = this.scene;
    const immortalClass = hooks.getCurrentImmortalClass();
    // The table below is keyed by class, so without one there is no reaction to look up. The touch
    // then ends here, with no sound, no words and no event.
    if (!immortalClass) {
      log.warn("沒有仙人回應機緣:", type);
      return;
    }
    const { params, vfxPreset, shake } = OPPORTUNITY_REACTIONS[type][immortalClass];
    const { kind } = params;
    // `FEEDBACK` is a full record over the kinds, so a new kind fails to compile until it has a
    // sound here.
    const { sound, isGift } = FEEDBACK[kind];
    audioSystem.playSFXIfExists(sound, VOLUME * audioSystem.getSFXVolume());
    hooks.opportunityPlayCameraFx(kind);
    const told = reactionWords(type, immortalClass);
    // The newer one takes its place at once.
    words.withdraw(this.banner);
    // Kept so that the next touch can withdraw it.
    this.banner = words.announce("opportunity", told);
    immortalSystem.comment(
      translate(`opportunity.voiceline.${immortalClass}.${pick(["0", "1", "2"] as const)}`),
    );
    if (isGift) drawGift(this.scene, { x, y }, OPPORTUNITY_VISUALS[type].glowColor);
    // The last argument is the key of the reaction's name, made of type and class, such as
    // `opportunity.spirit_spring.body.name`.
    react(this.scene, params, { x, y }, `opportunity.${type}.${immortalClass}.name`);
    hooks.opportunityPlayVfx(x, y, vfxPreset, shake);
    // What it has brought stands nearer to the player.
    const label = translate("opportunity.feedback.pickupLabel", { name: told.title });
    skillSystem.popups.showPickup(x, y, label);
    // Comes last, so listeners find the deed already begun.
    eventBus.emit(GameEvents.OPPORTUNITY_RESOLVED, { type, immortalClass, reactionKind: kind });
  }

  destroy(): void {
    this.listeners.removeAll();
  }
}
