import { getDataText } from "../core/locale";
import { gameState } from "../core/state/game-state";

/** She who is sealed in the banner goes by what the player knows of her. */
export type SealedSpeaker = "shadow" | "yuehua" | "suyuehua";

/** The segment of the story from which on she has the name. */
const NAMED_FROM: readonly (readonly [segment: number, speaker: SealedSpeaker])[] = [
  [31, "suyuehua"],
  [21, "yuehua"],
];

export const getSpeakerName = (speaker: SealedSpeaker): string =>
  getDataText("story", `sealed.speakers.${speaker}`, "name") || speaker;

/** By the segment that comes next. */
export function getCurrentSpeakerName(): string {
  const next = gameState.progressState.storySegmentId ?? 0;
  const [, speaker] = NAMED_FROM.find(([segment]) => next >= segment) ?? [0, "shadow"];
  return getSpeakerName(speaker);
}
