import type { BossDialoguePayload } from "./boss-events";

/** One line as the dialogue box shows it. */
export interface SpokenEntry {
  readonly speaker: string;
  readonly line: string;
  readonly isImmortal: boolean;
  readonly isLie: boolean;
}

const NAMED_LINE = /^【(.+?)】([\s\S]+)$/;

/** The lines of a dialogue event, in order. A name in 【】 at the start of a line says who speaks it. */
export function entriesOf(dialogue: BossDialoguePayload): SpokenEntry[] {
  const speaker = dialogue.speaker ?? "";
  if ("text" in dialogue)
    return [{ speaker, line: dialogue.text, isImmortal: false, isLie: dialogue.isLie ?? false }];
  const lines = "line" in dialogue ? [dialogue.line] : dialogue.lines;
  return lines.map((text) => {
    const [, name, line] = NAMED_LINE.exec(text) ?? [];
    return { speaker: name ?? speaker, line: line ?? text, isImmortal: dialogue.isImmortal, isLie: false };
  });
}
