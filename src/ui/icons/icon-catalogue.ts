export const IconSize = { SMALL: 16, MEDIUM: 24, LARGE: 32, XLARGE: 48, XXLARGE: 64 } as const;

export const IconSource = { SVG: "svg", PNG: "png" } as const;
export type IconSource = (typeof IconSource)[keyof typeof IconSource];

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

type Row = readonly [
  IconCategory,
  defaultSize: number,
  supportedSizes: readonly number[],
  description: string,
];

const ROWS = {
  close: ["system", 24, [16, 24], "關閉"],
  settings: ["system", 24, [24], "設定"],
  back: ["system", 24, [24], "返回"],
  home: ["system", 24, [24], "主頁"],
  arrow_left: ["system", 24, [24], "左箭頭"],
  arrow_right: ["system", 24, [24], "右箭頭"],
  arrow_up: ["system", 24, [16, 24], "上箭頭"],
  check: ["system", 24, [16, 24], "確認勾號"],
  warning: ["system", 24, [24, 32], "警告"],
  arrow_guide: ["system", 24, [24], "引路箭頭"],
  pause: ["system", 24, [24, 32], "暫停"],
  play: ["system", 24, [24, 32], "開始"],
  gift: ["system", 24, [24, 32], "禮物"],
  upgrade: ["system", 24, [16, 24], "升級"],

  shop: ["navigation", 24, [24], "商店"],
  equipment: ["navigation", 24, [24], "裝備"],
  book: ["navigation", 24, [24], "圖鑑"],
  pet: ["navigation", 24, [24], "靈寵"],
  trophy: ["navigation", 24, [24], "成就"],
  calendar: ["navigation", 24, [24], "日曆"],
  task: ["navigation", 24, [24], "任務"],
  forge: ["navigation", 24, [24], "煉器"],

  coin: ["resource", 16, [16, 24], "靈石"],
  gem: ["resource", 16, [16, 24], "寶石"],
  gem_purple: ["resource", 16, [16, 24], "庚精，紫色寶石"],
  exp: ["resource", 16, [16, 24], "經驗"],
  stamina: ["resource", 16, [16, 24], "體力"],
  fragment: ["resource", 16, [16, 24], "碎片"],
  yuanbao: ["resource", 16, [16, 24], "元寶"],
  enhance_stone: ["resource", 16, [16, 24], "強化石"],

  sword: ["combat", 24, [24, 32], "攻擊、出戰"],
  shield: ["combat", 24, [24, 32], "防禦"],
  skull: ["combat", 32, [32, 64], "死亡"],
  clock: ["combat", 16, [16, 24], "時間"],
  target: ["combat", 24, [24], "目標"],
  dice: ["combat", 24, [24], "重擲"],
  random: ["combat", 24, [24], "隨機"],
  paw: ["combat", 24, [24], "熊掌、利爪"],

  element_sword: ["element", 32, [24, 32], "劍"],
  element_fire: ["element", 32, [24, 32], "火"],
  element_earth: ["element", 32, [24, 32], "土"],
  element_lightning: ["element", 32, [24, 32], "雷"],
  element_wind: ["element", 32, [24, 32], "風"],
  element_ice: ["element", 32, [24, 32], "冰"],
  element_poison: ["element", 32, [24, 32], "毒"],
  element_dark: ["element", 32, [24, 32], "暗"],
  element_water: ["element", 32, [24, 32], "水"],
  element_spirit: ["element", 32, [24, 32], "靈"],
  element_wuxing: ["element", 32, [24, 32], "五行、陰陽"],
  element_illusion: ["element", 32, [24, 32], "幻"],
  element_dragon: ["element", 32, [24, 32], "龍"],
  element_neutral: ["element", 32, [24, 32], "無屬性"],

  chest: ["chest", 24, [16, 24, 32], "寶箱"],
  chest_copper: ["chest", 32, [32], "銅寶箱"],
  chest_silver: ["chest", 32, [32], "銀寶箱"],
  chest_gold: ["chest", 32, [32], "金寶箱"],

  armor: ["equipment", 24, [24, 32], "衣甲"],
  hat: ["equipment", 24, [24, 32], "帽"],
  shoes: ["equipment", 24, [24, 32], "鞋"],
  accessory: ["equipment", 24, [24, 32], "串珠"],
  ring: ["equipment", 24, [24, 32], "戒指"],
  mask: ["equipment", 24, [24, 32], "面具"],
  robe: ["equipment", 24, [24, 32], "道袍"],
  club: ["equipment", 24, [24, 32], "棒"],
  scroll: ["equipment", 24, [24, 32], "卷軸"],
  orb: ["equipment", 24, [24, 32], "靈珠、法器"],
  amulet: ["equipment", 24, [24, 32], "護符"],
  bell: ["equipment", 24, [24, 32], "鈴"],
  seal: ["equipment", 24, [24, 32], "印"],
  crown: ["equipment", 24, [24, 32], "冠"],
  jade: ["equipment", 24, [24, 32], "玉佩"],
  headband: ["equipment", 24, [24, 32], "頭帶"],
  boots: ["equipment", 24, [24, 32], "靴"],

  fang: ["material", 24, [16, 24], "獸牙"],
  bone: ["material", 24, [16, 24], "骨"],
  droplet: ["material", 24, [16, 24], "水滴、膽"],
  green_droplet: ["material", 24, [16, 24], "綠色水滴"],
  bat_wing: ["material", 24, [16, 24], "蝠翼"],
  herb: ["material", 24, [16, 24], "靈草"],
  fox_skin: ["material", 24, [16, 24], "狐皮"],
  potion: ["material", 24, [16, 24], "藥水"],
  pill: ["material", 24, [16, 24], "丹藥"],
  egg: ["material", 24, [16, 24], "蛋"],
  cotton: ["material", 24, [16, 24], "靈棉"],
  leather: ["material", 24, [16, 24], "妖獸皮"],
  ghost_crystal: ["material", 24, [16, 24], "怨念結晶"],
  poison_sac: ["material", 24, [16, 24], "毒囊"],
  soul_orb: ["material", 24, [16, 24], "陰魂珠"],
  fox_core: ["material", 24, [16, 24], "狐妖內丹"],
  spirit_banner: ["material", 24, [16, 24], "招魂幡殘片"],

  opportunity: ["event", 32, [24, 32], "機緣"],
  danger: ["event", 32, [24, 32], "危險"],
  treasure: ["event", 32, [24, 32], "寶物"],
  relic: ["event", 32, [24, 32], "遺物"],

  star: ["misc", 16, [16, 24, 32], "星"],
  lock: ["misc", 16, [16, 24], "鎖定"],
  video: ["misc", 24, [24], "影片、廣告"],
  question: ["misc", 16, [16, 24], "問號"],
  person: ["misc", 24, [24, 32], "人"],
  persons: ["misc", 24, [24, 32], "眾人"],
  fox: ["misc", 24, [24, 32], "狐"],
  dragon: ["misc", 32, [24, 32], "龍首"],
  chart_up: ["misc", 24, [16, 24], "上升圖表"],
  sparkle: ["misc", 24, [16, 24, 32], "閃光"],
  divination: ["misc", 24, [24, 32], "占卜"],
} as const satisfies Record<string, Row>;

export type IconKey = keyof typeof ROWS;

import { entryOf } from "../../core/entry-of";

/** The keys of some categories: a table of drawers is complete when it has them all. */
export type IconKeyOf<C extends IconCategory> = {
  [K in IconKey]: (typeof ROWS)[K][0] extends C ? K : never;
}[IconKey];

interface IconConfig {
  readonly key: IconKey;
  readonly category: IconCategory;
  /** Logical pixels, when a caller asks for none. */
  readonly defaultSize: number;
  readonly supportedSizes: readonly number[];
  /** Where a picture file of the icon would lie, should it ever be shown from one. */
  readonly pngPath: string;
  readonly description: string;
}

const FOLDERS: Partial<Record<IconCategory, string>> = { navigation: "nav", equipment: "equip" };

function pngPathOf(key: IconKey, category: IconCategory): string {
  const name = key === "chest" ? "default" : key.replace(/^(element|chest)_/, "");
  return `assets/icons/${FOLDERS[category] ?? category}/${name}.png`;
}

export const ICON_CONFIGS = Object.fromEntries(
  (Object.entries(ROWS) as [IconKey, Row][]).map(([key, row]) => {
    const [category, defaultSize, supportedSizes, description] = row;
    const pngPath = pngPathOf(key, category);
    return [key, { key, category, defaultSize, supportedSizes, pngPath, description }];
  }),
) as Readonly<Record<IconKey, IconConfig>>;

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

export const getIconConfig = (key: string): IconConfig | undefined => entryOf(ICON_CONFIGS, key);

export const getIconKeyForEmoji = (emoji: string): IconKey | undefined => entryOf(EMOJI_ICON_MAP, emoji);

/** The key behind what a record calls its icon, be it an emoji or a key already. */
export const toIconKey = (emojiOrKey: string): string => getIconKeyForEmoji(emojiOrKey) ?? emojiOrKey;
