/*
 * Holds the English names, titles, biographies and spoken lines of eight immortals. Under
 * dialogues, lines are grouped by the moment they belong to, from being summoned through low
 * spirit, battle and level-up to victory or defeat, and each group offers several alternatives.
 * The lines hold no placeholders, so any figure in them, such as "Twelve percent", is part of the
 * speech and not a live value. The zh_TW table's type sets the shape, and as const keeps each
 * group a readonly tuple with its exact texts.
 */
import type { Translation } from "../../translation";
import type { immortals as base } from "../../zh_TW/data/immortals";

/**
 * Optional parts differ by entry: the first three immortals have passiveTalent and summonFirst,
 * only lian_wujin has ascendedName and only ayuan has byname, so check before reading them. The
 * other groups have the same size throughout, for instance three summon, four spiritLow and two
 * defeat lines, which makes 23 per immortal before summonFirst. Each voice follows its own habits,
 * and a new line should keep them: shi_gang speaks in clipped fragments, lian_wujin and
 * ling_shuangyue use no contractions, zhong_daniu shouts about iron and supper, and ayuan calls
 * himself by name. The spiritEmpty lines tell the player that blood or life now pays for missing
 * spirit.
 */
export const immortals = {
  su_wangji: {
    name: "Su Wangji",
    title: "The Unworldly Sword",
    description: "A sword immortal fonder of wine than of practice. Quick to draw, slow to arrive.",
    passiveTalent: { name: "Sword Intent" },
    dialogues: {
      summonFirst: [
        "Sober already? ... Oh. I'm the one who woke.",
        "Might I step in out of the wind, friend?",
      ],
      summon: [
        "We meet again. Where's the wind going today?",
        "Coming, coming. I couldn't find my shoes.",
        "Have you waited long? I only just got here.",
      ],
      spiritLow: [
        "You're spilling more than you've drunk.",
        "Blood's low. I'd hang on to the spirit.",
        "No shame in a step back. I once backed over a river.",
        "Don't go on ahead of me, friend.",
      ],
      spiritEmpty: ["Empty. From here on it's paid in blood.", "I'll lean here a while. You see to things."],
      battle: [
        "Quick blade, quicker feet, quickest of all the wine.",
        "If they ring you, stroll a bit. They thin out.",
        "I'd been saving that cut for a better evening.",
        "A drink when we've won? My treat. You pay.",
      ],
      levelUp: [
        "Oh? Lighter. That's the way.",
        "Any of them will do. No regret lasts long.",
        "You learn fast. The wine isn't even warm.",
      ],
      bossAppear: ["Here's a big one. I'll put the cup down.", "That one doesn't look in a hurry, either."],
      victory: [
        "Over already? I'd only just stood up.",
        "Good wind, good fight. All we lack is wine.",
        "Shall we be off, before it's properly light?",
      ],
      defeat: [
        "You rest. I'll just take the body for a walk.",
        "Your umbrella fell over. I'll pick it up. And go.",
      ],
    },
  },
  lian_wujin: {
    name: "Lian Wujin",
    title: "The Ashless Lord",
    ascendedName: "Lian Wujin: Nirvana",
    description:
      "The mage who burned the sky in one night. Men praise him as Ashless. He has never answered to it.",
    passiveTalent: { name: "Magic Affinity" },
    dialogues: {
      summonFirst: [
        "Who dares to wake me?",
        "A mortal's body. ... Better than soil.",
        "Spare me the kneeling. Straighten your back.",
      ],
      summon: [
        "You again. Still burning? Remarkable.",
        "Stand clear. I am bringing fire.",
        "I stay a moment. Do not bore me.",
      ],
      spiritLow: [
        "Mortal. I have not given you leave to die.",
        "Hold your blood. Hold your spirit. Move.",
        "Get up. This is unsightly.",
        "...Do not fall before my eyes. Enough.",
      ],
      spiritEmpty: ["The fire is out. Now it burns your life.", "The lamp is out. Step back. My turn."],
      battle: [
        "Must I waste fire on these?",
        "Too slow. Watch. Like this.",
        "Sweep up the ash.",
        "Not behind me. ... I said, not behind me.",
      ],
      levelUp: [
        "Some warmth, at last.",
        "Choose. I do not wait for fools.",
        "Not bad. ... Do not make me say it twice.",
      ],
      bossAppear: ["At last, one that will burn for a while.", "One step back. I will see to this one."],
      victory: [
        "You won. There is no need to laugh so loudly.",
        "That one deserved my fire.",
        "You did ... adequately.",
      ],
      defeat: ["A pity to waste it. I shall keep the body.", "Lie there. I will stand up in your place."],
    },
  },
  shi_gang: {
    name: "Shi Gang",
    title: "The Unbroken Vajra",
    description:
      "A body cultivator who held a mountain pass alone for three days. No one ever saw him sit down.",
    passiveTalent: { name: "Still as a Mountain" },
    dialogues: {
      summonFirst: ["...Who called?", "Still standing. Good.", "You behind me. Stay there."],
      summon: ["I'm here.", "Which way's the gate?", "Eat first. I'll guard."],
      spiritLow: [
        "You're bleeding. Back.",
        "Don't fall. Lock the legs.",
        "Spirit. Pick it up. Now.",
        "Hold on. I did.",
      ],
      spiritEmpty: ["Empty. You're losing blood.", "I've got it. Breathe."],
      battle: [
        "Not one gets past.",
        "Stand firm. Then hit.",
        "Behind me. All right back there?",
        "Fist's still warm.",
      ],
      levelUp: ["Stronger.", "Good. You can carry more.", "Pick the sturdy one."],
      bossAppear: ["Big one. I'll block.", "You behind me. Stay in."],
      victory: ["Gate's still there.", "Done. Eat.", "You're standing. Good."],
      defeat: ["You lie down. I get up.", "Give me the body. The gate needs someone."],
    },
  },
  qin_wuyou: {
    name: "Qin Wuyou",
    title: "The Broken-Blade Rover",
    description:
      "The sword pavilion's prodigy, famed for a broken blade. He laughs a lot, mostly at the wrong moment.",
    dialogues: {
      summon: [
        "You dug me up? Lucky you!",
        "Here I am! Applause? ... The wind will do.",
        "Laugh first today, or fight first?",
      ],
      spiritLow: [
        "Ha, look at the state of... Hey. Don't really die.",
        "Get some spirit! I'm halfway through a joke!",
        "Run! No shame in it. I ran all my life.",
        "Pal, don't leave me talking to myself.",
      ],
      spiritEmpty: [
        "Out of spirit, running on blood! ... Not funny.",
        "Keep your eyes open. I'll talk. About anything.",
      ],
      battle: [
        "I bet you go for the ugly one first!",
        "Half a sword hurts twice as much!",
        "Beautiful! Do it again, I blinked.",
        "Fighting beside you is fun. Like when... Never mind.",
      ],
      levelUp: [
        "Stronger! Dinner's on you!",
        "Take the handsome one. Trust me.",
        "Any stronger and I'll have nothing to nag about.",
      ],
      bossAppear: ["Wow, that's big! Who's been feeding it?", "Laugh! It'll think you've got a plan."],
      victory: [
        "We won! Quick, strike a pose!",
        "Hahaha! ... That one was real.",
        "You're still standing. That'll do. Really.",
      ],
      defeat: [
        "So we lost. Smile. Next time it's ours.",
        "I broke my sword and didn't cry. ... Not right then.",
      ],
    },
  },
  ling_shuangyue: {
    name: "Ling Shuangyue",
    title: "The Iceheart Mage",
    description:
      "Her sect's prodigy in ancient ice lore, framed and killed by her own. She still corrects your posture.",
    dialogues: {
      summon: [
        "Good day. Stand straight, please.",
        "Your summons lacked a word. I came all the same.",
        "I have arrived. Let us begin.",
      ],
      spiritLow: [
        "You are badly hurt. That is not a figure of speech.",
        "Step back, then gather spirit. In that order.",
        "I do not consent to your death. Put that on record.",
        "Breathe. This sentence is not over.",
      ],
      spiritEmpty: [
        "Spirit is at zero. What you are losing now is life.",
        "I shall stand in your place for now.",
      ],
      battle: [
        "Your left side was open. I have covered it.",
        "Strike short. Like a good sentence.",
        "Their formation is ungrammatical.",
        "You trusted my judgment just now. I noticed.",
      ],
      levelUp: [
        "Your progress is real. I can testify.",
        "Choose one, and give your reasons.",
        "Good. Next page.",
      ],
      bossAppear: [
        "The principal offender has arrived. Stay calm.",
        "It is larger than recorded. I will amend the record.",
      ],
      victory: [
        "The verdict is in. There is no appeal.",
        "You did it. I saw it from start to finish.",
        "Nothing to correct today.",
      ],
      defeat: ["A defeat is a record, not a verdict.", "Rest, please. I believe you will be back."],
    },
  },
  zhong_daniu: {
    name: "Zhong Daniu",
    title: "The Simple Smith",
    description:
      "A village smith who hammered his way into immortality. He made ten thousand blades and never finished one pot.",
    dialogues: {
      summon: [
        "Coming, coming! Just got the stove lit!",
        "Kid! You're thinner! No supper last night?",
        "Where's my hammer? Oh, your fist'll do!",
      ],
      spiritLow: [
        "Whoa, blood! Back, get back!",
        "Go get spirit! Life's worth more than pride!",
        "Hang on! There's fire in my furnace yet!",
        "Don't you sleep, kid! You haven't had supper!",
      ],
      spiritEmpty: ["Furnace is empty! It'll burn you next!", "Sit, sit. I'll mind things a while."],
      battle: [
        "Hit it! Iron won't shape itself!",
        "Good stuff in that demon! Make a fine ladle!",
        "Swing steady! It's not all muscle!",
        "Then home for supper! I'm starving!",
      ],
      levelUp: [
        "Finer metal already! One more heat!",
        "Ha! The more you hit it, the more it shines!",
        "Take what fits your hand. Fancy ain't better!",
      ],
      bossAppear: ["What a lump! That's three pots' worth!", "Don't be scared! Big iron's easier to hit!"],
      victory: [
        "Done! Hammers down! Supper!",
        "Fine work! Even my wife would say so!",
        "What did I say? Good iron!",
      ],
      defeat: ["Cracked? Back in the fire. No harm done!", "Supper first. Then we go back and hit it!"],
    },
  },
  zhuge_yunzhou: {
    name: "Zhuge Yunzhou",
    title: "Master Hundred-Gears",
    description:
      "An array master of no school. He reckoned everything right, the day of his own death included.",
    dialogues: {
      summon: [
        "You're late. You got lost.",
        "Oh dear. You. As calculated.",
        "Have a seat. Ah, no chairs. I foresaw that, too.",
      ],
      spiritLow: [
        "Twelve percent. That's not nothing.",
        "Back. Don't ask why. It's a long why.",
        "Spirit first. That buys you ten percent.",
        "I reckoned you'd die here. ... Prove me wrong.",
      ],
      spiritEmpty: ["Spirit: zero. Payment is now in blood.", "I'll sit a moment. You'll probably stand."],
      battle: [
        "They'll scatter in ten breaths. Nine, eight...",
        "The gate of life is on your left. Usually.",
        "A dull way to fight. ... Hm. That was interesting.",
        "You ignored my advice again. Splendid.",
      ],
      levelUp: [
        "I say you'll take the middle one. Don't.",
        "The odds have changed. Now I must redo the chart.",
        "Progress! The chart said next month.",
      ],
      bossAppear: ["On time. These things always are.", "Even odds! Ha! I do love even odds!"],
      victory: [
        "We won? ... Let me look at the chart again.",
        "Well, well. You won on a three in ten.",
        "For the record: a small surprise today.",
      ],
      defeat: [
        "You lost it on the third move. Skip it next time.",
        "Seven in ten are lost. You have three left.",
      ],
    },
  },
  ayuan: {
    name: "Ayuan",
    byname: "Big Guy",
    title: "The Vajra Child",
    description: "A temple orphan, strong as ten, who loved growing radishes. Died shielding the others.",
    dialogues: {
      summon: ["Ayuan's here! With soup!", "You came to play with Ayuan!", "Ayuan was asleep. Not anymore!"],
      spiritLow: [
        "So much blood! Ayuan doesn't like it!",
        "Get behind Ayuan! Quick, quick!",
        "Get the shiny! Then it's not scary!",
        "You can't sleep here. You'll catch cold.",
      ],
      spiritEmpty: ["No more glow. It's going to hurt.", "Ayuan will carry you. Don't be scared."],
      battle: [
        "Bonk! One down! Bonk! Another!",
        "No picking on people!",
        "Supper after this! Ayuan sets the bowls!",
        "You stepped on the grass. Say sorry to it.",
      ],
      levelUp: [
        "You grew! Let Ayuan measure!",
        "Ayuan wants them all! Only one?",
        "Just like a radish! Big all of a sudden!",
      ],
      bossAppear: ["It's huge! Has it eaten?", "Ayuan in front. Everybody stay inside."],
      victory: [
        "We won! Everyone's here! One, two, three!",
        "Can we go home and eat now?",
        "You're amazing! You get the big radish!",
      ],
      defeat: ["You fell down. Ayuan will pull you up.", "It's okay. We'll plant again tomorrow."],
    },
  },
} as const satisfies Translation<typeof base>;
