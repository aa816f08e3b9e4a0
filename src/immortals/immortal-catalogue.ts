import type { RealmId } from "../core/config";

export type ImmortalClass = "sword" | "magic" | "body" | "craft" | "array";

export interface ImmortalDefinition {
  id: string;
  name: string;
  realm: RealmId;
  class: ImmortalClass;
}

export const IMMORTALS: Readonly<Record<string, ImmortalDefinition>> = {
  shi_gang: { id: "shi_gang", name: "石鋼", realm: "fanren", class: "body" },
};
