import { getDataText, getDataTextList, getLocale, type Locale } from "../core/locale";
import { immortalText } from "./immortal-words";
import { WISH_DEFINITIONS, type WishRewardRule, type WishRule, type WishStageRule } from "./wish-catalogue";

export interface WishReward extends WishRewardRule {
  readonly description: string;
}

/** One chapter, with its rules and its words in the current language. */
export interface WishStage extends WishStageRule {
  readonly title: string;
  readonly chapterIntro: string;
  /** What the immortal tells, line by line. */
  readonly dialogues: readonly string[];
  /** The narrator's word that closes the chapter. */
  readonly systemHint: string;
  readonly loreText: readonly string[];
  /** Said in battle while this chapter is the next. */
  readonly missionHint: readonly string[];
  readonly rewards: readonly WishReward[];
  /** What the immortal says in later battles, once the chapter is known. */
  readonly postUnlock: {
    readonly summonDialogues: readonly string[];
    readonly battleDialogues: readonly string[];
  };
}

export interface WishDefinition extends WishRule {
  readonly immortalName: string;
  readonly stages: readonly WishStage[];
}

function localizeWishDefinition({ immortalId, stages }: WishRule): WishDefinition {
  return {
    immortalId,
    immortalName: immortalText(immortalId, "name"),
    stages: stages.map((rule) => {
      const text = (field: string) => getDataText("wishes", immortalId, `stage${rule.stage}.${field}`);
      const list = (field: string) => getDataTextList("wishes", immortalId, `stage${rule.stage}.${field}`);
      return {
        ...rule,
        title: text("title"),
        chapterIntro: text("chapterIntro"),
        dialogues: list("dialogues"),
        systemHint: text("systemHint"),
        loreText: list("loreText"),
        missionHint: list("missionHint"),
        rewards: rule.rewards.map((reward, i) => ({
          ...reward,
          description: text(`rewards[${i}].description`),
        })),
        postUnlock: {
          summonDialogues: list("postUnlock.summonDialogues"),
          battleDialogues: list("postUnlock.battleDialogues"),
        },
      };
    }),
  };
}

/** Asked with every kill and every hit, so the words are looked up once a language. */
let known: { locale: Locale; definitions: readonly WishDefinition[] } | undefined;

export function getLocalizedWishDefinitions(): readonly WishDefinition[] {
  const locale = getLocale();
  if (known?.locale !== locale) known = { locale, definitions: WISH_DEFINITIONS.map(localizeWishDefinition) };
  return known.definitions;
}

interface LongLine {
  readonly immortalId: string;
  readonly immortalName: string;
  readonly stage: number;
  readonly type: "dialogue" | "systemHint";
  /** Of a dialogue's line. */
  readonly index?: number;
  readonly length: number;
  /** How it begins. */
  readonly text: string;
}

const BEGINNING = 30;

export function findLongLines(limit = 23): LongLine[] {
  return getLocalizedWishDefinitions().flatMap(({ immortalId, immortalName, stages }) =>
    stages.flatMap(({ stage, dialogues, systemHint }) => {
      const lines = [
        ...dialogues.map((text, index) => ({ type: "dialogue" as const, index, text })),
        { type: "systemHint" as const, text: systemHint },
      ];
      return lines
        .filter(({ text }) => text.length > limit)
        .map(({ text, ...line }) => ({
          ...{ immortalId, immortalName, stage, ...line, length: text.length },
          text: text.length > BEGINNING ? `${text.slice(0, BEGINNING)}…` : text,
        }));
    }),
  );
}

/**
 * Cuts a line of Chinese or Japanese into rows of so many characters. A text with a Latin letter stays whole: it
 * breaks between its words, at the width of its place.
 */
export function wrapWishLine(text: string, limit = 23): string {
  if (limit <= 0 || /[a-z]/i.test(text)) return text;
  const characters = [...text];
  const rows: string[] = [];
  for (let start = 0; start < characters.length; start += limit)
    rows.push(characters.slice(start, start + limit).join(""));
  return rows.join("\n");
}
