import { getDataText } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import { actOf, type SealedSpeaker } from "./outline";

/** How each of her names stands over the page, and the sign before her first words. */
export const STORY_SPEAKERS: Readonly<
  Record<SealedSpeaker, { readonly symbol: string; readonly color: string; readonly alpha: number }>
> = {
  shadow: { symbol: "◈", color: "#c8b8d8", alpha: 0.6 },
  yuehua: { symbol: "◇", color: "#d4c4e4", alpha: 0.7 },
  suyuehua: { symbol: "◆", color: "#ffd700", alpha: 0.8 },
};

export const getSpeakerName = (speaker: SealedSpeaker): string =>
  getDataText("story", `sealed.speakers.${speaker}`, "name") || speaker;

/** By the segment that comes next. */
export const getCurrentSpeakerName = (): string =>
  getSpeakerName(actOf(gameState.progressState.storySegmentId ?? 1).speakerKey);
