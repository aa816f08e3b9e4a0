/*
 * Holds the English text for opportunities, the glowing things a player walks up to on the field.
 * Six objects each offer five results, one per discipline: sword, magic, body, craft and array. A
 * reader therefore needs two keys, the object and then the discipline, to get a name and a short
 * description. Around that grid sit the approach hint, pickup messages, spoken lines per
 * discipline and a short tutorial. The table only describes results; amounts and durations in it
 * are written out as text and do not drive any effect.
 */
import type { Translation } from "../../translation";
import type { opportunityTexts as base } from "../../zh_TW/ui/opportunity";

/**
 * For example, spirit_spring then body gives "Hardening Bath", with damage taken -20% for 30s.
 * hint, feedback, voiceline and tutorial are siblings of the six objects, so code that walks these
 * keys must leave them out when it wants objects. voiceline is keyed by discipline and then 0 to
 * 2, unlike the idle lines in easterEgg.ts, which start at 1. In feedback, itemGain with Geng Jing
 * Ore and 3 reads "Gained Geng Jing Ore x3", and buffDurationSuffix turns 30 into "30s".
 * Descriptions can repeat, as with the two that give 3 Geng Jing Ore, so never match a result by
 * its text.
 */
export const opportunityTexts = {
  opportunity: {
    hint: {
      approaching: "Something stirs...",
    },
    ancient_tablet: {
      sword: {
        name: "Tablet Cleaver",
        desc: "Sword light hits every enemy for 40",
      },
      magic: {
        name: "Resonant Verse",
        desc: "Spirit +20",
      },
      body: {
        name: "Tablet Crusher",
        desc: "Stops 50 touch damage, 30s",
      },
      craft: {
        name: "Rubbing",
        desc: "3 crafting materials",
      },
      array: {
        name: "Read the Lines",
        desc: "Enemies nearby at half speed, 5s",
      },
    },
    glowing_orb: {
      sword: {
        name: "Split Sword Qi",
        desc: "5 homing blades, 30 damage each",
      },
      magic: {
        name: "Starburst",
        desc: "8 bolts all around, 25 damage each",
      },
      body: {
        name: "Swallow the Orb",
        desc: "Damage +15%, 30s",
      },
      craft: {
        name: "Infusion",
        desc: "Immortal Skills +30%, 10s",
      },
      array: {
        name: "Orb Array",
        desc: "Draws enemies in, 3s",
      },
    },
    mystic_scroll: {
      sword: {
        name: "Sword Insight",
        desc: "Sword skill range +15% this battle",
      },
      magic: {
        name: "Spell Insight",
        desc: "Cooldowns -10% this battle",
      },
      body: {
        name: "Bone Forging",
        desc: "Max HP +10% this battle",
      },
      craft: {
        name: "Smith's Notes",
        desc: "3 Geng Jing Ore, for enhancing",
      },
      array: {
        name: "Array Primer",
        desc: "All skill range +10% this battle",
      },
    },
    spirit_spring: {
      sword: {
        name: "Whetted Spring",
        desc: "Crit rate +50%, 30s",
      },
      magic: {
        name: "Brimming Spirit",
        desc: "Spirit refilled, maximum +10",
      },
      body: {
        name: "Hardening Bath",
        desc: "Damage taken -20%, 30s",
      },
      craft: {
        name: "Quenching",
        desc: "Immortal Skills +20%, 20s",
      },
      array: {
        name: "Water Mirror",
        desc: "Invincible for 10s",
      },
    },
    treasure_chest: {
      sword: {
        name: "Sword as Key",
        desc: "Stones +50%",
      },
      magic: {
        name: "Unlocking Spell",
        desc: "Stones, 30% chance of double",
      },
      body: {
        name: "Smash It Open",
        desc: "3 Geng Jing Ore, for enhancing",
      },
      craft: {
        name: "Picked Lock",
        desc: "5 Geng Jing Ore, for enhancing",
      },
      array: {
        name: "Array Unlocked",
        desc: "Far wider pickup, 30s",
      },
    },
    mysterious_portal: {
      sword: {
        name: "Cut Through Space",
        desc: "Leap ahead, 50 damage on the way",
      },
      magic: {
        name: "Folded Space",
        desc: "Leap into the thick of them",
      },
      body: {
        name: "Brute Force",
        desc: "To the boss or next foe, invincible 5s",
      },
      craft: {
        name: "Engraved Gate",
        desc: "Carries you off, and back after 30s",
      },
      array: {
        name: "Twin Arrays",
        desc: "Both ends draw enemies in, 10s",
      },
    },
    feedback: {
      pickupLabel: "Picked up {name}",
      itemGain: "Gained {name} x{count}",
      buffDurationSuffix: "{seconds}s",
    },
    voiceline: {
      sword: {
        0: "Worth drawing for.",
        1: "Sword first. Talk later.",
        2: "Listen. It's ringing.",
      },
      magic: {
        0: "This energy will do.",
        1: "Don't touch. Look first.",
        2: "An old master's work. Take it.",
      },
      body: {
        0: "Hard? Good.",
        1: "Hands are quicker.",
        2: "Stand firm. Then take it.",
      },
      craft: {
        0: "Good stuff. Don't waste it.",
        1: "Let me see the seams.",
        2: "I can improve on this.",
      },
      array: {
        0: "Curious placement. Whose?",
        1: "Within seven steps, a gain.",
        2: "The eye of the array is here.",
      },
    },
    tutorial: {
      title: "Opportunity",
      body1: "Find what glows and walk up to it",
      body2: "What it gives depends on your immortal",
      body3: "Tap to continue",
    },
  },
} as const satisfies Translation<typeof base>;
