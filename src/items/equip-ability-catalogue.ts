import type { EquipmentId } from "./equipment-catalogue";

/** The ability that each piece of equipment brings to a battle, by the piece's id. */
export const EQUIP_ABILITY_BY_ITEM: Readonly<Partial<Record<EquipmentId, string>>> = {};
