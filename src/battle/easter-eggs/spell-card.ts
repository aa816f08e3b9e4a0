/*
 * Slips a card of its own into an opened choice of skills and answers when that card is taken.
 * Opening returns the place of the card, or undefined if the options were left alone. Choosing
 * returns true for this card only, after its effects have been sent out over the event bus.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { chance, randomInt } from "../../core/random";
import type { SkillOption } from "../../skills/skill-types";
import { BattleSecret } from "./battle-secret";
import { lightGround } from "./secret-looks";

const SPELL = "ee_expelliarmus_easter";
const CHANCE = 0.01;
const STUN_MS = 4000;
/** Percent, for longer than any battle lasts. */
const MORE_DROPS = { bonus: 30, duration: 99_999_999 };
const GOLD = 0xffd700;

/** A rare card in the choice of skills: it stuns the nearest enemy, and more drops fall until the battle ends. */
export class SpellCardEasterEgg extends BattleSecret {
  private wasOffered = false;

  override onChoiceOpened(options: SkillOption[]): number | undefined {
    if (this.wasOffered || options.length === 0 || !chance(CHANCE)) return undefined;
    // Set only when the roll succeeds, so each choice gets a new roll until then. A card that was
    // offered and passed over doesn't come back.
    this.wasOffered = true;
    const place = randomInt(0, options.length - 1);
    const word = (key: "skillName" | "subtitle" | "skillDesc") => translate(`easterEgg.expelliarmus.${key}`);
    const words = { name: word("skillName"), description: word("skillDesc"), extraEffect: word("subtitle") };
    // Written into the caller's own array: the number of options stays the same, and the skill
    // that stood in this place is no longer offered.
    options[place] = { config: { id: SPELL, element: "special", maxLevel: 1, ...words }, currentLevel: 0 };
    return place;
  }

  override onChoiceMade(cardId: string): boolean {
    // Any other card is left alone, without side effects.
    if (cardId !== SPELL) return false;
    const { scene } = this;
    lightGround(scene, 0xffffff, 0.3, 300);
    scene.skillSystem.fieldDrawings.follow(scene.player, 600, (layer, x, y, progress) => {
      // A stroke 60 pixels long climbs and fades: its tip starts 60 above the player, is at 80
      // with half the alpha midway, and ends at 100.
      const [tip, alpha] = [y - 60 - 40 * progress, 1 - progress];
      layer.line(x, tip + 60, x, tip, 4, GOLD, alpha);
      layer.stamp("dot", x, tip, 16, 0xffffff, alpha);
    });
    eventBus.emit("easterEgg:stunNearest", { duration: STUN_MS, visualEffect: "expelliarmus" });
    eventBus.emit("easterEgg:dropBoost", MORE_DROPS);
    completeSecret("easter_expelliarmus");
    this.later(350, () => this.talk("easterEgg.expelliarmus.immortalReact", 0xaaddff));
    return true;
  }
}
