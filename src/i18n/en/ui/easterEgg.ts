/*
 * Holds the English text for the game's hidden events, grouped by event under a single easterEgg
 * key. It covers titles, button labels, item names and short dialogue, and contains no trigger
 * conditions, timing or effects. The caller finds an event by its key and then picks lines by
 * field name, by number, or by character id. Nearly all strings are finished text; the hoarder
 * event alone has a placeholder to fill.
 */
import type { Translation } from "../../translation";
import type { easterEggTexts as base } from "../../zh_TW/ui/easterEgg";

/**
 * hoarder.line1 needs {address} filled, and defaultAddress is worded to fit that slot: "the
 * miser's" gives "...So much Lingshi at the miser's." A replacement must also read well after
 * "at". idleUrge is looked up by character id, then by a number from 1 to 3; index 0 gives
 * undefined. Its default group has the same three steps and suits an id without lines of its own.
 * The three steps escalate from a question, to a push, to acting alone, so their order matters.
 * Figures such as 4s and +30% are literal text and must follow the real effect.
 */
export const easterEggTexts = {
  easterEgg: {
    expelliarmus: {
      skillName: "Begone, Blade",
      subtitle: "A charm from some other world",
      skillDesc: "Stuns the nearest foe 4s. Drops +30% this battle.",
      immortalReact: "Which sect teaches that?",
    },
    fiveImmortals: {
      qin: "Everyone's here? Where's the wine?",
      ling: "I take the left. Not too close.",
      zhong: "I'll get the fire going!",
      zhuge: "All five! I never foresaw it.",
      ayuan: "Ayuan counted. Five!",
      title: "Five Immortals as One",
      ending: "In this fight, no one stands alone.",
    },
    hoarder: {
      defaultAddress: "the miser's",
      line1: "...So much Lingshi at {address}.",
      line2: "Keep it close. Nobody's taking it.",
    },
    hundredDeaths: {
      title: "A Hundred Deaths",
      default: "No cultivator stays down. Some just aren't up yet.",
      finalLine: "A hundred deaths? I'm still getting up.",
    },
    iceBloom: {
      trigger: "Ice in Bloom",
      bloom: "You stopped. Then let us watch a while.",
      emotion1: "These grew behind my sect, too.",
      emotion2: "After that day I never went to see them.",
      emotion3: "You never asked if I did it. Thank you.",
      ending: "They fade. My hands are warm. Let us go.",
    },
    idleUrge: {
      shi_gang: {
        1: "Tired?",
        2: "Up. The gate still needs holding.",
        3: "I go first. Follow.",
      },
      qin_wuyou: {
        1: "Daydreaming? Take me along.",
        2: "Fight, or the monsters will doze off.",
        3: "Fine. You sit. I'll go look good.",
      },
      ling_shuangyue: {
        1: "Are you thinking, or resting?",
        2: "They will not wait. Move, please.",
        3: "Then I shall go ahead.",
      },
      zhong_daniu: {
        1: "Hungry, kid?",
        2: "Strike while it's hot. Come on!",
        3: "I'll swing a few. You mind the fire!",
      },
      zhuge_yunzhou: {
        1: "Sixty breaths without a step.",
        2: "Each breath you rest, they gain 1%.",
        3: "Very well. I shall make this move myself.",
      },
      ayuan: {
        1: "Are you asleep?",
        2: "Get up! Everyone's waiting!",
        3: "Ayuan goes first. You take your time.",
      },
      default: {
        1: "What are you waiting for?",
        2: "The fight isn't over. Move.",
        3: "Then I'll go without you.",
      },
    },
    oneRing: {
      name: "A Gold Ring",
      pickup: "A gold ring lies in the blood, and none of it sticks. It is waiting for a finger.",
      choiceWear: "Put It On",
      choiceDiscard: "Throw It Away",
      immortalWarn: "Don't!",
      immortalWarn2: "That thing talks. Don't listen.",
      immortalRelief: "Good. I wasn't that wise once.",
      consequence: "The world inverts. Your limbs won't listen.",
      autoDiscarded: "You tore free and threw the ring into the fire",
    },
    plusUltra: {
      line1: "The gate won't hold.",
      line2: "I will!",
    },
    reincarnation: {
      su1: "I know this wind, friend.",
      su2: "So the one in my way was me.",
      su3: "Step aside. I have a friend to meet.",
      lian1: "Look away, mortal. Not like this.",
      lian2: "This fire once burned the wrong one.",
      lian3: "This time it need burn only me.",
      shi1: "You. Behind me. I see you.",
      shi2: "This body. Faced the wrong way.",
      shi3: "Strike. I won't hit back.",
      common1: "First to take your hand, last to let go.",
      common2: "This life can end here.",
      common3: "Next life, I'll be the one to find your remains.",
      epilogue: "The banner stirs. Someone looked back.",
    },
    sevenEleven: {
      line1: "A good neighbor's care fills you back up.",
      line2: "711. Always there.",
      itemName: "Rice Ball",
    },
    vajraFlame: {
      trigger: "Vajra Flame Awakens",
      awakening1: "It hurts. But people are behind Ayuan.",
      awakening2: "Ayuan isn't leaving.",
      dialogue1: "Warm! Like the kitchen fire!",
      dialogue2: "Stay back! It's hot hot!",
      dialogue3: "Master, look! Ayuan held them!",
      ending: "The fire fell asleep. Ayuan didn't.",
    },
    xuanTieSword: {
      trigger: "The Will of Black Iron",
      motto: "No edge needed",
      dialogue1: "Even a broken sword has its weight.",
      dialogue2: "Hey, no dying. I'm mid-joke.",
      dialogue3: "This time nobody gets left behind.",
      ending: "...Forget I said that.",
    },
  },
} as const satisfies Translation<typeof base>;
