/*
 * Holds the English texts for the pets: names, titles, the name at each evolution stage, and the
 * wording of their skills. Data is nested by pet id, then by field, and for skills by skill id, so
 * a reader of the table walks pet, skills, skill, then name or description. The zh_TW table is
 * imported for its type alone, which ties the structure to it at compile time and adds no runtime
 * dependency. Nothing is computed here: percentages, seconds and caps are words inside the
 * strings, so they have to be kept in step by hand with whatever rules they describe.
 */
import type { Translation } from "../../translation";
import type { pets as base } from "../../zh_TW/data/pets";

/**
 * Skill ids are unique only within one pet: qilin_blessing is healing under auspicious_qilin but
 * "+33% skill damage, -10% cooldown" under qilin, so a lookup needs both ids. Display names can't
 * serve as keys either, since two butterflies share "Swallowtail Fairy". The fields ultimateSkill
 * and fusionConfig are optional and independent: gold_devourer has just the first, zhuque just the
 * second, soul_banner both. Texts within a pet can depend on each other: ice_cocoon lasts 2s and
 * frost_aura heals 5% of max HP a second inside, which promises about 10% per cocoon, so changing
 * one number alters the other's meaning.
 */
export const pets = {
  shapeshifter_cat: {
    name: "Shapeshifter Cat",
    title: "Cat of Many Faces",
    evolutionNames: { baby: "Shifting Kitten", growth: "Shapeshifter Cat", perfect: "Immortal Shapeshifter" },
    description: "Slips among your enemies, robs them, and leaves in a puff of smoke.",
    skills: {
      disguise: {
        name: "In Disguise",
        description: "While it hides, an enemy's touch hurts 20% less; 30% once it's grown.",
      },
      smoke_bomb: {
        name: "Smoke Bomb",
        description: "Hit an enemy beside it and it's found out: smoke blinds all around it for 2s.",
      },
      rare_steal: {
        name: "Light Fingers",
        description: "The longer it hides, the more enemies drop: up to +50%.",
      },
    },
  },
  fortune_cat: {
    name: "Fortune Cat",
    title: "Cat That Calls Coins",
    evolutionNames: { baby: "Fortune Kitten", growth: "Fortune Cat", perfect: "Golden Fortune Cat" },
    description: "One wave of its paw, and far-off drops come flying.",
    skills: {
      lucky_paw: { name: "Lucky Paw", description: "Widens your pickup range." },
      golden_bell: {
        name: "Golden Bell",
        description: "Its bell distracts enemies: their touch hurts less.",
      },
      fortune_aura: { name: "Fortune's Glow", description: "The higher its level, the farther it beckons." },
    },
  },
  pixiu: {
    name: "Pixiu",
    title: "Gold-Gulping Pixiu",
    evolutionNames: { baby: "Pixiu Cub", growth: "Gold-Gulping Pixiu", perfect: "Beast of Fortune" },
    description: "Sucks in drops from afar. Never gives anything back, except to you.",
    skills: {
      devour_gold: { name: "Gold Gulp", description: "One gulp, and your pickup range grows." },
      treasure_vault: {
        name: "Treasure Belly",
        description: "A solid belly in the way: an enemy's touch hurts less.",
      },
      golden_domain: { name: "Golden Domain", description: "The higher its level, the farther it pulls." },
    },
  },
  gold_devourer: {
    name: "Gold-Eater",
    title: "Divine Gold-Eater",
    evolutionNames: { baby: "Little Gold-Eater", growth: "Gold-Eater", perfect: "Beast of Golden Fortune" },
    description: "Opens wide at every glint of gold, even far off.",
    skills: {
      transmute: { name: "Stone to Gold", description: "Makes your pickup range far wider." },
      golden_vortex: {
        name: "Golden Whirl",
        description: "It whirls around you: an enemy's touch hurts less.",
      },
      midas_touch: { name: "Golden Touch", description: "The higher its level, the farther it reaches." },
    },
    ultimateSkill: { name: "All to One", description: "One gulp brings in every drop on the field." },
  },
  flame_spirit: {
    name: "Flame Spirit",
    title: "Flame Passed On",
    evolutionNames: { baby: "Little Spark", growth: "Flame Spirit", perfect: "Sky-Burning Spirit" },
    description: "Lights one enemy, and the fire spreads through the crowd.",
    skills: {
      fire_strike: {
        name: "Kindle",
        description: "Every 2.5s it spits fire at the nearest enemy and sets it alight.",
      },
      fire_spread: {
        name: "Pass It On",
        description: "The fire jumps to enemies close by, weaker each time.",
      },
      fire_explosion: {
        name: "Blaze",
        description: "The more enemies burn, the harder it hits: up to +50%.",
      },
    },
  },
  parasitic_worm: {
    name: "Borer Worm",
    title: "The Guest Within",
    evolutionNames: { baby: "Borer Grub", growth: "Borer Worm", perfect: "Borer Mother" },
    description: "Lays eggs in your enemies. Three seconds later: pop.",
    skills: {
      parasitic_bite: {
        name: "Egg Bite",
        description: "Bites every 2.5s, with a 20% chance to leave an egg.",
      },
      burst_spawn: {
        name: "Burst",
        description: "After 3s the egg bursts: its host dies, and those around take 30% of its max HP.",
      },
      chain_parasitism: {
        name: "Contagion",
        description: "A little worm crawls out and bites on. Neighbors may catch an egg, too.",
      },
    },
  },
  swarm_bug: {
    name: "Goldbiter Swarm",
    title: "Swarm That Bites Gold",
    evolutionNames: { baby: "Little Goldbug", growth: "Goldbiter Swarm", perfect: "Goldbiter Emperor" },
    description: "The more you kill, the bigger its swarm.",
    skills: {
      swarm_bite: {
        name: "Swarm Bite",
        description: "Its bugs circle it and bite the nearest enemy together.",
      },
      swarm_split: {
        name: "Growing Swarm",
        description: "Every 50 kills bring a bug that flies for 30s. 8 at most.",
      },
      golden_plague: {
        name: "Golden Plague",
        description: "When an elite falls, one bug takes on poison, fire, ice or lightning.",
      },
    },
  },
  soul_banner: {
    name: "Soul-Eater Banner",
    title: "Soul-Eater Banner",
    evolutionNames: {
      baby: "Faint Banner Ghost",
      growth: "Soul-Eater Banner",
      perfect: "King of Ten Thousand Souls",
    },
    description: "Gathers the souls of the fallen and sends skeletons in your place.",
    skills: {
      soul_strike: { name: "Banner Strike", description: "Lashes out at up to 5 enemies nearby." },
      soul_harvest: {
        name: "Soul Harvest",
        description: "About one kill in four leaves a soul. Three raise a skeleton soldier.",
      },
      soul_explosion: {
        name: "Soul Burst",
        description: "Ten souls raise a general. A skeleton that falls apart blasts enemies around it.",
      },
    },
    ultimateSkill: { name: "Soul Storm", description: "Every soul in the banner breaks loose." },
    fusionConfig: { name: "Coming of the Banner King" },
  },
  lingzhi_child: {
    name: "Lingzhi Child",
    title: "Immortal Lingzhi Child",
    evolutionNames: { baby: "Lingzhi Sprout", growth: "Lingzhi Child", perfect: "Immortal Lingzhi Child" },
    description: "A sprout at first. The longer you last, the more it heals.",
    skills: {
      growing_heal: {
        name: "Lingzhi Care",
        description: "Heals you every second. It grows three times in a battle, and heals more each time.",
      },
      spirit_nourish: {
        name: "Spirit Tonic",
        description: "After 1 minute your spirit drains 10% slower, after 3 minutes 20%.",
      },
      sacrifice_save: {
        name: "Last Gift",
        description: "After 5 minutes it takes one fatal hit for you. Once a battle.",
      },
    },
  },
  blood_jade_spider: {
    name: "Blood Jade Spider",
    title: "Weaver in Blood Jade",
    evolutionNames: { baby: "Red Spiderling", growth: "Blood Jade Spider", perfect: "Blood Jade Queen" },
    description: "Snares enemies in its webs. Hit them there, and you heal.",
    skills: {
      spirit_web: { name: "Spirit Web", description: "A web every 8s. Enemies in it move at half speed." },
      blood_drain: {
        name: "Blood Share",
        description: "Normal attacks on enemies in a web heal you for 30% of the damage.",
      },
      web_bleed: { name: "Blood Threads", description: "Each web stays on the ground for 15s." },
    },
  },
  auspicious_qilin: {
    name: "Blessed Qilin",
    title: "Qilin of Good Omen",
    evolutionNames: { baby: "Blessed Foal", growth: "Blessed Qilin", perfect: "Beast of Good Omen" },
    description: "With it beside you, wounds close by themselves.",
    skills: {
      auspicious_aura: { name: "Blessed Air", description: "Heals you every second." },
      ward_evil: { name: "Ward", description: "An enemy's touch hurts less." },
      qilin_blessing: { name: "Qilin's Blessing", description: "The higher its level, the more it heals." },
    },
  },
  ink_qilin: {
    name: "Ink Qilin",
    title: "Qilin of the Ink Trail",
    evolutionNames: { baby: "Ink Foal", growth: "Ink Qilin", perfect: "Beast of the Ink Trail" },
    description: "Leaves ink wherever it walks: enemies slow down, your skills speed up.",
    skills: {
      ink_splash: { name: "Spilled Ink", description: "Enemies on its ink are 15% slower." },
      ink_shield: { name: "Ink Mantle", description: "While you stand on ink, cooldowns run 20% faster." },
      ink_explosion: {
        name: "Ink Dragon",
        description: "Once perfect, its ink turns gold: standing on it halves your spirit drain.",
      },
    },
    ultimateSkill: { name: "World of Ink", description: "Heaven and earth steep in its ink." },
    fusionConfig: { name: "Coming of the Ink Qilin" },
  },
  mystic_turtle: {
    name: "Dark Tortoise",
    title: "Tortoise of the Deep",
    evolutionNames: { baby: "Dark Hatchling", growth: "Dark Tortoise", perfect: "Divine Dark Tortoise" },
    description: "Slow on its feet, and always in your enemies' way.",
    skills: {
      shell_shield: {
        name: "Shell Guard",
        description: "Every 15s it lends you a shell that takes hits for you.",
      },
      turtle_defense: {
        name: "Old Shell",
        description: "An enemy's touch hurts less. The shell hardens with every level.",
      },
      iron_shell: { name: "Iron Shell", description: "Each evolution adds a layer." },
    },
  },
  ice_silkworm: {
    name: "Ice Silkworm",
    title: "Silkworm of Living Ice",
    evolutionNames: { baby: "Ice Grub", growth: "Ice Silkworm", perfect: "Crystal Silk Emperor" },
    description: "When you're nearly done for, it wraps you in a cocoon of ice.",
    skills: {
      ice_cocoon: {
        name: "Ice Cocoon",
        description: "Below 30% HP, 2s inside the ice: nothing hurts you, and you can't attack.",
      },
      frost_aura: {
        name: "Cold Comfort",
        description: "Inside, you heal 5% of max HP a second. Outside, you get a shield every 15s.",
      },
      ice_burst: {
        name: "Ice Burst",
        description: "It bursts, hurts enemies around you and freezes them for 1s. The next takes 30s.",
      },
    },
  },
  mountain_turtle: {
    name: "Mountain Tortoise",
    title: "Divine Mountain Tortoise",
    evolutionNames: {
      baby: "Hill Tortoise",
      growth: "Mountain Tortoise",
      perfect: "Divine Mountain Tortoise",
    },
    description: "Carries a mountain, and stands before you with it.",
    skills: {
      mountain_shield: {
        name: "Mountain Shield",
        description: "Every 15s it sets a small mountain before you, to take hits for you.",
      },
      earth_blessing: {
        name: "Earth's Shelter",
        description: "Whoever runs into you meets the mountain first, and hurts you far less.",
      },
      turtle_fortress: { name: "Tortoise Keep", description: "Once evolved, it stops 30% of every touch." },
    },
  },
  xuanwu: {
    name: "Xuanwu",
    title: "Divine Xuanwu",
    evolutionNames: { baby: "Little Xuanwu", growth: "Xuanwu", perfect: "Divine Xuanwu" },
    description: "Tortoise and serpent in one, gatekeeper of the north.",
    skills: {
      xuanwu_shield: {
        name: "Xuanwu's Shield",
        description: "Every 15s, a thick shield that takes hits for you.",
      },
      turtle_snake: {
        name: "Tortoise and Serpent",
        description: "One watches the front, one the back: an enemy's touch hurts 30% less.",
      },
      xuanwu_domain: { name: "Xuanwu's Domain", description: "Where it stands, there is the north gate." },
    },
    ultimateSkill: { name: "Golden Bell", description: "A golden bell closes over you." },
    fusionConfig: { name: "Xuanwu's True Form" },
  },
  stone_golem: {
    name: "Stone Golem",
    title: "Golem with a Soul",
    evolutionNames: { baby: "Pebble Sprite", growth: "Stone Golem", perfect: "Stone Giant" },
    description: "A rock with a sprout on its head. It waves at enemies.",
    skills: {
      stone_taunt: {
        name: "Stone Greeting",
        description: "Every 12s it roars: for 3s, enemies nearby go for it instead.",
      },
      rock_body: { name: "Body of Rock", description: "An enemy's touch hurts less." },
      stone_fortress: { name: "Stone Keep", description: "The rock hardens with every level." },
    },
  },
  ghost_ape: {
    name: "Ghostface Ape",
    title: "Ape Behind the Mask",
    evolutionNames: { baby: "Ghostface Monkey", growth: "Ghostface Ape", perfect: "Ghostface King" },
    description: "Hangs from a branch in a ghost mask and frightens the timid.",
    skills: {
      terrifying_roar: {
        name: "Ghost Howl",
        description: "Every 12s it howls: for 3s, enemies nearby go see what that was.",
      },
      ghost_mask: {
        name: "Ghost Mask",
        description: "The mask startles enemies: their touch hurts less.",
      },
      ape_fury: {
        name: "Ape's Fury",
        description: "The face grows fiercer with every level, and touches hurt less.",
      },
    },
  },
  bronze_ape: {
    name: "Bronze Ape",
    title: "Divine Bronze Ape",
    evolutionNames: { baby: "Little Bronze Ape", growth: "Bronze Ape", perfect: "Divine Bronze Ape" },
    description: "Walks beside you in bronze plate and takes up most of the road.",
    skills: {
      bronze_roar: {
        name: "Bronze Roar",
        description: "Every 12s it beats its chest: for 3s, enemies nearby take it up with the ape.",
      },
      bronze_armor: { name: "Bronze Plate", description: "An enemy's touch hurts far less." },
      ape_smash: { name: "Heavy Tread", description: "Once evolved, its plate stops 30% of every touch." },
    },
  },
  mirror_illusion: {
    name: "Moon in Water",
    title: "Moon in Water",
    evolutionNames: { baby: "Little Phantom", growth: "Moon in Water", perfect: "Immortal in the Mirror" },
    description: "Casts your reflection, and enemies chase the wrong one.",
    skills: {
      mirror_clone: {
        name: "Reflection",
        description: "Every 15s a reflection rises and lures enemies nearby. Two at most.",
      },
      phantom_dodge: {
        name: "Phantom Step",
        description: "Most who run at you meet a shadow: their touch hurts 30% less.",
      },
      mirror_shatter: {
        name: "Broken Glass",
        description: "When a reflection breaks, its shards cut enemies around it.",
      },
    },
    ultimateSkill: { name: "Ten Thousand Mirrors", description: "In every mirror stands another you." },
  },
  spirit_butterfly: {
    name: "Spirit Butterfly",
    title: "Butterfly of Pure Qi",
    evolutionNames: { baby: "Little Butterfly", growth: "Spirit Butterfly", perfect: "Swallowtail Fairy" },
    description: "Sits on your shoulder and sheds a little light.",
    skills: {
      skill_boost: {
        name: "Eager Wings",
        description: "It circles your hands: +16% skill damage, -10% cooldown.",
      },
      spirit_dust: { name: "Spirit Dust", description: "Where it has flown, the air is a little sweet." },
      butterfly_blessing: {
        name: "Butterfly Blessing",
        description: "Enemies stare at it, and their touch hurts a little less.",
      },
    },
  },
  mystic_silkworm: {
    name: "Dark Silkworm",
    title: "Spinner of Dark Silk",
    evolutionNames: { baby: "Dark Grub", growth: "Dark Silkworm", perfect: "Heavenly Silkworm" },
    description: "Eats, then winds thread after thread around your sleeve.",
    skills: {
      silk_enhance: {
        name: "Spirit Silk",
        description: "Its thread guides your hands: +21% skill damage, -10% cooldown.",
      },
      cocoon_shield: {
        name: "Silk Cocoon",
        description: "Silk lines your sleeves: an enemy's touch hurts less.",
      },
      golden_silk: { name: "Golden Thread", description: "Each evolution winds one more turn." },
    },
  },
  yinglong: {
    name: "Yinglong",
    title: "Yinglong Whelp",
    evolutionNames: { baby: "Little Yinglong", growth: "Yinglong", perfect: "Divine Yinglong" },
    description: "A dragon with half-grown wings that already wants to make rain.",
    skills: {
      dragon_breath: {
        name: "Dragon's Breath",
        description: "It breathes down your neck: +26% skill damage, -10% cooldown.",
      },
      dragon_scales: {
        name: "Dragon Scales",
        description: "Scales at your side: an enemy's touch hurts less.",
      },
      dragon_might: { name: "Dragon's Might", description: "The scales harden with every level." },
    },
  },
  qilin: {
    name: "Qilin",
    title: "Divine Qilin",
    evolutionNames: { baby: "Qilin Foal", growth: "Qilin", perfect: "Divine Qilin" },
    description: "Walks only beside the kind-hearted. It chose you; don't ask.",
    skills: {
      qilin_blessing: {
        name: "Qilin's Blessing",
        description: "It bows its head to you: +33% skill damage, -10% cooldown.",
      },
      holy_flame: { name: "Holy Flame", description: "Its mane is fire, and doesn't burn your hand." },
      qilin_domain: {
        name: "Qilin's Domain",
        description: "An enemy's touch hurts less, and less still with every level.",
      },
    },
    ultimateSkill: { name: "Spirit Resonance", description: "Every move of yours finds its echo." },
  },
  zhuque: {
    name: "Vermilion Bird",
    title: "Divine Vermilion Bird",
    evolutionNames: { baby: "Firebird", growth: "Vermilion Bird", perfect: "Divine Vermilion Bird" },
    description: "The fire of the south, perched on your shoulder.",
    skills: {
      phoenix_fire: { name: "Phoenix Fire", description: "Burns up to 5 enemies nearby." },
      fire_wings: {
        name: "Burning Wings",
        description: "With its wings spread, an enemy's touch hurts less.",
      },
      nirvana: { name: "Nirvana", description: "Each evolution makes its fire fiercer." },
    },
    fusionConfig: { name: "Vermilion Bird's Rebirth" },
  },
  fire_dragon: {
    name: "Fire Dragonet",
    title: "Dragonet of Wild Flame",
    evolutionNames: { baby: "Fire Hatchling", growth: "Wildflame Dragon", perfect: "Sky-Burning Dragon" },
    description: "Small body, big temper, and a flame for every crowd.",
    skills: {
      fire_breath: { name: "Fire Breath", description: "Breathes fire on up to 5 enemies nearby." },
      flame_aura: {
        name: "Hot Scales",
        description: "Too hot to come near: an enemy's touch hurts less.",
      },
      dragon_fury: { name: "Dragon's Fury", description: "Each evolution makes its fire hotter." },
    },
  },
  treasure_rat: {
    name: "Treasure Rat",
    title: "Rat That Gathers Riches",
    evolutionNames: { baby: "Little Treasure Rat", growth: "Hoarding Rat", perfect: "Divine Fortune Rat" },
    description: "One twitch of its nose, and it knows where money fell.",
    skills: {
      treasure_sense: { name: "Treasure Nose", description: "Drags far-off drops over to you." },
      gold_rush: {
        name: "Gold Rush",
        description: "Darts between enemies' feet: their touch hurts less.",
      },
      treasure_magnet: { name: "Treasure Magnet", description: "The higher its level, the farther it goes." },
    },
  },
  spirit_crane: {
    name: "Spirit Crane",
    title: "Crane of Bright Feathers",
    evolutionNames: {
      baby: "White-Feathered Chick",
      growth: "Crane of Bright Feathers",
      perfect: "Divine Crane",
    },
    description: "Covers your wounds, feather by feather.",
    skills: {
      healing_wind: { name: "Healing Wind", description: "A beat of its wings every second heals you." },
      protection_feather: {
        name: "Feather Ward",
        description: "Every 30s, a shield of feathers that takes hits for you.",
      },
      divine_blessing: { name: "Crane's Blessing", description: "The higher its level, the more it heals." },
    },
  },
  thunder_fox: {
    name: "Thunder Fox",
    title: "Lightning Fox",
    evolutionNames: { baby: "Violet Spark Kit", growth: "Lightning Fox", perfect: "Fox of the Ninth Heaven" },
    description: "Bites, runs, and comes back to lick your wounds.",
    skills: {
      thunder_bite: { name: "Thunder Bite", description: "Bites up to 5 enemies nearby." },
      lightning_speed: { name: "Lightning Step", description: "Fast enough to strike every 2s." },
      thunder_domain_old: {
        name: "Thunder's Den",
        description: "With it beside you, you heal every second.",
      },
    },
  },
  fog_fox: {
    name: "Fog Fox",
    title: "Phantom of the Fog",
    evolutionNames: { baby: "Fog Kit", growth: "Phantom of the Fog", perfect: "Demon Fox of the Mist" },
    description: "Out of the fog come the claws, then the fox.",
    skills: {
      fog_claw: { name: "Fog Claw", description: "Claws up to 5 enemies nearby." },
      mist_shroud: {
        name: "Mist Shroud",
        description: "Mist wraps you: an enemy's touch hurts less.",
      },
      phantom_fog: { name: "Phantom Fog", description: "Each evolution, its claws cut deeper." },
    },
  },
  spirit_toad: {
    name: "Spirit Toad",
    title: "Coin-Gulping Toad",
    evolutionNames: { baby: "Little Toad", growth: "Coin-Gulping Toad", perfect: "Golden Fortune Toad" },
    description: "Its tongue is faster than its legs, and no coin gets away.",
    skills: {
      gold_tongue: { name: "Golden Tongue", description: "One flick brings in far-off drops." },
      fortune_belly: {
        name: "Lucky Belly",
        description: "A bouncy belly: an enemy's touch hurts less.",
      },
      golden_rain: { name: "Golden Rain", description: "The tongue grows longer with every level." },
    },
  },
  vine_sprite: {
    name: "Vine Sprite",
    title: "Sprite of Winding Vines",
    evolutionNames: {
      baby: "Seedling Sprite",
      growth: "Sprite of Winding Vines",
      perfect: "Ancient Vine Demon",
    },
    description: "Hums a tune while it bandages you with vines.",
    skills: {
      vine_bind: { name: "Vine Bandage", description: "Vines close your wounds: you heal every second." },
      nature_heal: { name: "Nature's Care", description: "The higher its level, the more it heals." },
      thorn_forest: {
        name: "Thorn Thicket",
        description: "Thorns around you: an enemy's touch hurts less.",
      },
    },
  },
  ghost_lantern: {
    name: "Ghost Lantern",
    title: "Fire of the Underworld",
    evolutionNames: { baby: "Faint Wisp", growth: "Fire of the Underworld", perfect: "Lamp God of the Dead" },
    description: "Floats ahead to light the way, and burns whoever stands in it.",
    skills: {
      ghost_fire: { name: "Ghost Fire", description: "Ghostly fire drifts at up to 5 enemies nearby." },
      soul_burn: { name: "Soulburn", description: "The wick never rests: a flame about every 2s." },
      netherworld_explosion: {
        name: "Netherflare",
        description: "Each evolution, the flame turns bluer and hurts more.",
      },
    },
  },
  jade_butterfly: {
    name: "Jade Butterfly",
    title: "Butterfly of Living Jade",
    evolutionNames: {
      baby: "Jade Caterpillar",
      growth: "Butterfly of Living Jade",
      perfect: "Swallowtail Fairy",
    },
    description: "Its dust heals you, and it brings treasure home on the way.",
    skills: {
      spirit_dust_old: { name: "Falling Dust", description: "Heals you every second." },
      jade_attraction: { name: "Jade's Pull", description: "Far-off drops come flying to you." },
      butterfly_dance: { name: "Butterfly Dance", description: "Higher levels heal more and reach farther." },
    },
  },
} as const satisfies Translation<typeof base>;
