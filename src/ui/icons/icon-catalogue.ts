/*
 * Holds two tables: one gives each icon key a category and a default size, the other leads from
 * emojis to those keys. The key type is derived from the first table, so the compiler checks the
 * emoji table, and the drawer tables of other modules, against it. At run time a name goes through
 * toIconKey, which swaps a known emoji for its key and hands back anything else as it came. Its
 * result may therefore still be no icon, and the icon manager has to test it.
 */
import { entryOf } from "../../core/entry-of";

/**
 * The named sizes are for callers. The rows below write plain numbers and use 16, 24 and 32 only,
 * so 48 and 64 come about only when somebody asks for them.
 */
export const IconSize = { SMALL: 16, MEDIUM: 24, LARGE: 32, XLARGE: 48, XXLARGE: 64 } as const;

/**
 * A category decides which drawer table owes a picture for the icon, by way of IconKeyOf. An icon
 * moved to another category needs its drawer moved too, or the tables no longer compile.
 */
type IconCategory =
  | "system"
  | "navigation"
  | "resource"
  | "combat"
  | "element"
  | "chest"
  | "equipment"
  | "material"
  | "event"
  | "misc";

/**
 * The order counts: IconKeyOf reads the category at position 0, and the icon manager reads the
 * default size at position 1.
 */
type Row = readonly [IconCategory, defaultSize: number];

/** Each icon's size in logical pixels holds when a caller asks for none. */
export const ICON_CONFIGS = {
  close: ["system", 24],
  settings: ["system", 24],
  back: ["system", 24],
  home: ["system", 24],
  arrow_left: ["system", 24],
  arrow_right: ["system", 24],
  arrow_up: ["system", 24],
  check: ["system", 24],
  warning: ["system", 24],
  arrow_guide: ["system", 24],
  pause: ["system", 24],
  play: ["system", 24],
  gift: ["system", 24],
  upgrade: ["system", 24],

  shop: ["navigation", 24],
  equipment: ["navigation", 24],
  book: ["navigation", 24],
  pet: ["navigation", 24],
  trophy: ["navigation", 24],
  calendar: ["navigation", 24],
  task: ["navigation", 24],
  forge: ["navigation", 24],

  coin: ["resource", 16],
  gem: ["resource", 16],
  gem_purple: ["resource", 16],
  exp: ["resource", 16],
  stamina: ["resource", 16],
  fragment: ["resource", 16],
  yuanbao: ["resource", 16],
  enhance_stone: ["resource", 16],

  sword: ["combat", 24],
  shield: ["combat", 24],
  skull: ["combat", 32],
  clock: ["combat", 16],
  target: ["combat", 24],
  dice: ["combat", 24],
  random: ["combat", 24],
  paw: ["combat", 24],

  element_sword: ["element", 32],
  element_fire: ["element", 32],
  element_earth: ["element", 32],
  element_lightning: ["element", 32],
  element_wind: ["element", 32],
  element_ice: ["element", 32],
  element_poison: ["element", 32],
  element_dark: ["element", 32],
  element_water: ["element", 32],
  element_spirit: ["element", 32],
  element_wuxing: ["element", 32],
  element_illusion: ["element", 32],
  element_dragon: ["element", 32],
  element_neutral: ["element", 32],

  chest: ["chest", 24],
  chest_copper: ["chest", 32],
  chest_silver: ["chest", 32],
  chest_gold: ["chest", 32],

  armor: ["equipment", 24],
  hat: ["equipment", 24],
  shoes: ["equipment", 24],
  accessory: ["equipment", 24],
  ring: ["equipment", 24],
  mask: ["equipment", 24],
  robe: ["equipment", 24],
  club: ["equipment", 24],
  fist: ["equipment", 24],
  scroll: ["equipment", 24],
  orb: ["equipment", 24],
  amulet: ["equipment", 24],
  bell: ["equipment", 24],
  seal: ["equipment", 24],
  crown: ["equipment", 24],
  jade: ["equipment", 24],
  headband: ["equipment", 24],
  boots: ["equipment", 24],

  fang: ["material", 24],
  bone: ["material", 24],
  droplet: ["material", 24],
  green_droplet: ["material", 24],
  bat_wing: ["material", 24],
  herb: ["material", 24],
  fox_skin: ["material", 24],
  potion: ["material", 24],
  pill: ["material", 24],
  egg: ["material", 24],
  cotton: ["material", 24],
  leather: ["material", 24],
  ghost_crystal: ["material", 24],
  poison_sac: ["material", 24],
  soul_orb: ["material", 24],
  fox_core: ["material", 24],
  spirit_banner: ["material", 24],
  silk: ["material", 24],

  opportunity: ["event", 32],
  danger: ["event", 32],
  treasure: ["event", 32],
  relic: ["event", 32],

  star: ["misc", 16],
  lock: ["misc", 16],
  video: ["misc", 24],
  question: ["misc", 16],
  person: ["misc", 24],
  persons: ["misc", 24],
  fox: ["misc", 24],
  dragon: ["misc", 32],
  chart_up: ["misc", 24],
  sparkle: ["misc", 24],
  divination: ["misc", 24],
} as const satisfies Record<string, Row>;

/**
 * This is a union of the literal keys because the table is checked with satisfies. Had it been
 * annotated as Record<string, Row>, the union would widen to string and a misspelt key would pass
 * everywhere.
 */
export type IconKey = keyof typeof ICON_CONFIGS;

/** The keys of some categories: a table of drawers is complete when it has them all. */
export type IconKeyOf<C extends IconCategory> = {
  /**
   * Maps each key to itself or to never, and the index behind the braces joins the results, where
   * never vanishes. For "event", danger stays "danger" while coin becomes never. This needs the
   * literal categories that as const keeps.
   */
  [K in IconKey]: (typeof ICON_CONFIGS)[K][0] extends C ? K : never;
}[IconKey];

/**
 * Items, rewards and buttons may name their icon by an emoji. It has to match exactly: many end in the invisible
 * selector U+FE0F, and without it they are another string.
 */
const EMOJI_ICON_MAP = {
  "⏸️": "pause",
  "▶️": "play",
  "⚙️": "settings",
  "⚠️": "warning",
  "⬆️": "upgrade",
  "🎁": "gift",
  "✓": "check",
  "❓": "question",
  "📖": "book",
  "📋": "task",
  "📅": "calendar",
  "🏪": "shop",
  "🏆": "trophy",
  "🐾": "paw",
  "🔨": "forge",
  "💎": "gem",
  "💠": "yuanbao",
  "✨": "fragment",
  "🔮": "enhance_stone",
  "⭐": "star",
  "🌟": "star",
  "⚔️": "element_sword",
  "🔥": "element_fire",
  "🪨": "element_earth",
  "⚡": "element_lightning",
  "🌪️": "element_wind",
  "❄️": "element_ice",
  "☠️": "element_poison",
  "🌑": "element_dark",
  "💧": "element_water",
  "💫": "element_spirit",
  "☯️": "element_wuxing",
  "👁️": "element_illusion",
  "🐉": "element_dragon",
  "🎯": "element_neutral",
  "💀": "skull",
  "🎲": "dice",
  "🔒": "lock",
  "🧥": "armor",
  "👒": "hat",
  "👢": "shoes",
  "📿": "accessory",
  "💍": "ring",
  "🎭": "mask",
  "🥋": "robe",
  "🏏": "club",
  "📜": "scroll",
  "🛡️": "shield",
  "🦷": "fang",
  "🦴": "bone",
  "💚": "green_droplet",
  "🦇": "bat_wing",
  "🌿": "herb",
  "🌱": "herb",
  "🦊": "fox",
  "🧪": "potion",
  "💊": "pill",
  "🥚": "egg",
  "🧶": "cotton",
  "🥿": "leather",
  "💜": "ghost_crystal",
  "🔯": "soul_orb",
  "🏴": "spirit_banner",
  "🔵": "orb",
  "🔔": "bell",
  "👑": "crown",
  "🔷": "jade",
  "🎀": "headband",
  "👟": "boots",
  "🐢": "seal",
  "📦": "treasure",
  "👤": "person",
  "👥": "persons",
  "📈": "chart_up",
} as const satisfies Record<string, IconKey>;

/**
 * Gives undefined for an emoji without an icon. The lookup goes through entryOf because a plain
 * index would find constructor on the object's prototype, and the tests expect undefined there.
 */
export const getIconKeyForEmoji = (emoji: string): IconKey | undefined => entryOf(EMOJI_ICON_MAP, emoji);

/** The key behind what a record calls its icon, be it an emoji or a key already. */
export const toIconKey = (emojiOrKey: string): string => getIconKeyForEmoji(emojiOrKey) ?? emojiOrKey;
