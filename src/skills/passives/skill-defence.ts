/*
 * Registers the player's defences with the health rules, each as a callback under its own name.
 * The callbacks read bonuses and skills at the moment of harm, so joining once is enough for
 * skills learned later. Armour hands back a share, while thorns strike the attacker.
 */
import { defend, lessened } from "../../combat/health";
import { translate } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import type { PublicSkillCaster } from "../casters/public/public-skill-caster";
import type { SkillDamageEngine } from "../hits/skill-damage-engine";
import type { SkillSystemCore } from "../skill-system-core";
import type { SkillBonusManager } from "./bonus-stats";

/** Who has lessened a blow. */
const HARDENED_BY = {
  iron_shirt: "passive.damageReduction",
  iron_body: "passive.ironBody",
  others: "passive.hardened",
} as const;

/** What owned skills do when something would hurt the player. */
export function joinDefence(
  core: SkillSystemCore,
  damage: SkillDamageEngine,
  bonus: SkillBonusManager,
  caster: PublicSkillCaster,
): void {
  defend("invincibility", () => bonus.getBonusStat("invincible") > 0);
  defend("skillDodge", () => damage.tryDodge());
  defend("skillIgnore", () => bonus.tryIgnoreDamage());
  defend("skillArmor", (amount, harm) => {
    // The stat is in percent: 30 becomes a share of 0.3.
    const share = bonus.getBonusStat("damageReduction") / 100;
    // Only for the popup; what counts for the blow is the share returned below.
    const removed = amount - lessened(amount, share);
    // Enemies touch all the time; what a boss can't do is worth a word.
    if (harm !== "touch" && removed > 0) {
      const skill = bonus.hardeningSkill;
      const text = translate(HARDENED_BY[skill ?? "others"], { amount: removed });
      core.popups.showPassiveTrigger("damageReduction", text, 0xc8a060);
    }
    return share;
  });
  defend("skillEndurance", () => damage.tryImmuneFatalDamage());
  defend("thorns", (amount, attacker) => {
    const percent = caster.getThornsReflectPercent();
    // Without this the minimum of 1 below would hurt attackers even when the player has no thorns.
    if (percent <= 0) return;
    // At 20 percent a blow of 46 gives back 9, and one of 4 still gives 1.
    const reflected = Math.max(1, Math.floor((amount * percent) / 100));
    attacker.takeDamage(reflected, core.player.worldX, core.player.worldY, 0);
    gameState.recordDamage(reflected);
  });
}
