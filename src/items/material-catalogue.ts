/*
 * Holds the tables of materials and consumables and turns them into full item configurations when
 * the module loads. A row states only what differs between items; `withIds` adds the id from the
 * row's key, the type from the table and the mark that it stacks. The id types come from the same
 * keys, so a new row is at once a valid id elsewhere.
 */
import { type ItemConfig, ItemType } from "./item-types";

interface MaterialItemConfig extends ItemConfig {
  readonly type: "material";
}

interface ConsumableItemConfig extends ItemConfig {
  readonly type: "consumable";
  readonly effect: "enhance" | "refine" | "protect" | "pet_feed";
  readonly effectValue: number;
}

/**
 * The fields that a row must state itself. Since `satisfies` checks the literals, a row that also
 * names `id`, `type` or `stackable` does not compile.
 */
type Row = Pick<ItemConfig, "quality" | "icon" | "maxStack">;

const MATERIALS = {
  mat_lingmian: { quality: "gray", icon: "cotton", maxStack: 999 },
  mat_yaoshoupi: { quality: "gray", icon: "leather", maxStack: 999 },
  mat_yaogu: { quality: "green", icon: "bone", maxStack: 999 },
  mat_yuanqi: { quality: "green", icon: "ghost_crystal", maxStack: 999 },
  mat_judu: { quality: "blue", icon: "poison_sac", maxStack: 999 },
  mat_yinhun: { quality: "blue", icon: "soul_orb", maxStack: 999 },
  mat_huyao: { quality: "purple", icon: "fox_core", maxStack: 99 },
  geng_jing: { quality: "purple", icon: "gem_purple", maxStack: 999 },
  mat_zhaohun: { quality: "orange", icon: "spirit_banner", maxStack: 99 },
  mat_wuxing_jinghua: { quality: "blue", icon: "fragment", maxStack: 999 },
  mat_yaodan: { quality: "blue", icon: "pill", maxStack: 999 },
  mat_tiancan_si: { quality: "purple", icon: "silk", maxStack: 999 },
  mat_hanyu_sui: { quality: "purple", icon: "element_ice", maxStack: 99 },
  mat_yanjing_shi: { quality: "purple", icon: "element_fire", maxStack: 99 },
  mat_ziling_jing: { quality: "purple", icon: "gem_purple", maxStack: 99 },
  mat_tianwai_xuantie: { quality: "orange", icon: "star", maxStack: 99 },
} satisfies Record<string, Row>;

const CONSUMABLES = {
  enhance_stone: { quality: "gray", icon: "enhance_stone", maxStack: 999, effect: "enhance", effectValue: 1 },
  refine_stone: { quality: "green", icon: "fragment", maxStack: 999, effect: "refine", effectValue: 1 },
  protect_stone: { quality: "purple", icon: "star", maxStack: 99, effect: "protect", effectValue: 1 },
  pet_food_small: { quality: "gray", icon: "herb", maxStack: 999, effect: "pet_feed", effectValue: 50 },
  pet_food_large: { quality: "green", icon: "herb", maxStack: 999, effect: "pet_feed", effectValue: 300 },
} satisfies Record<string, Row & Pick<ConsumableItemConfig, "effect" | "effectValue">>;

/**
 * The tables use `satisfies` and not a type annotation, because an annotation as `Record<string,
 * Row>` would turn this union into plain `string`.
 */
export type MaterialId = keyof typeof MATERIALS;
export type ConsumableId = keyof typeof CONSUMABLES;

/**
 * `mat_yaogu` becomes { id: "mat_yaogu", type: "material", stackable: true, quality: "green",
 * icon: "bone", maxStack: 999 }. The row is spread last, so a field of the same name in it would
 * win. `Object.fromEntries` forgets which keys it was given, hence the cast back to `Record<Id,
 * …>`.
 */
const withIds = <Id extends string, Fields, Type extends ItemType>(table: Record<Id, Fields>, type: Type) =>
  Object.fromEntries(
    Object.entries(table).map(([id, row]) => [id, { id, type, stackable: true, ...(row as Fields) }]),
  ) as Record<Id, Fields & { id: Id; type: Type; stackable: true }>;

export const MATERIAL_ITEMS: Readonly<Record<MaterialId, MaterialItemConfig>> = withIds(
  MATERIALS,
  ItemType.MATERIAL,
);
export const CONSUMABLE_ITEMS: Readonly<Record<ConsumableId, ConsumableItemConfig>> = withIds(
  CONSUMABLES,
  ItemType.CONSUMABLE,
);
