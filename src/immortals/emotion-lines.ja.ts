/*
 * Two tables without entries: no id finds a line here.
 */
import type { ContextualDialogues, PositiveBarrage } from "./emotion-lines";

export const CONTEXTUAL_DIALOGUES = {} as ContextualDialogues;

export const POSITIVE_BARRAGE = {} as PositiveBarrage;
