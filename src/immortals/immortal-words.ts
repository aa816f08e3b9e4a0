import { getDataText, getDataTextList } from "../core/locale";
import { CE_XUZI_WORDS } from "./ce-xuzi-words";

/** The occasions on which an immortal speaks. */
export type DialogueKey =
  | "summonFirst"
  | "summon"
  | "spiritLow"
  | "spiritEmpty"
  | "battle"
  | "levelUp"
  | "bossAppear"
  | "victory"
  | "defeat";

export type BarrageMood = "murmur" | "nag" | "bombard" | "dying";

/** The words of one who stands in no dictionary, since only readers of Chinese ever meet him. */
export interface OwnWords {
  readonly name: string;
  readonly title: string;
  readonly description: string;
  readonly dialogues: Readonly<Record<DialogueKey, readonly string[]>>;
  readonly barrage: Readonly<Record<BarrageMood, readonly string[]>>;
}

const ownWordsOf = (id: string): OwnWords | undefined => (id === "ce_xuzi" ? CE_XUZI_WORDS : undefined);

export const immortalText = (id: string, field: "name" | "ascendedName" | "title" | "description"): string =>
  getDataText("immortals", id, field) || (field === "ascendedName" ? "" : (ownWordsOf(id)?.[field] ?? ""));

export function immortalLines(id: string, key: DialogueKey): readonly string[] {
  const lines = getDataTextList("immortals", id, `dialogues.${key}`);
  return lines.length > 0 ? lines : (ownWordsOf(id)?.dialogues[key] ?? []);
}

/** What crosses the screen while the player's spirit runs out. */
export function barrageLines(id: string, mood: BarrageMood): readonly string[] {
  const lines = getDataTextList("story", `barrage.${id}`, mood);
  return lines.length > 0 ? lines : (ownWordsOf(id)?.barrage[mood] ?? []);
}

/** What somebody says, or is called. */
export const quoted = (text: string): string => `「${text}」`;
