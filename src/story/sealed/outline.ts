/** The sealed immortal's story at a glance: what must be known of it before anybody tells it. */

/** She who is sealed in the banner goes by what the player knows of her. */
export type SealedSpeaker = "shadow" | "yuehua" | "suyuehua";

interface SealedStoryAct {
  readonly act: number;
  readonly speakerKey: SealedSpeaker;
  /** Its first and its last segment. */
  readonly paragraphRange: readonly [first: number, last: number];
}

export const SEALED_STORY_ACTS: readonly SealedStoryAct[] = [
  { act: 1, speakerKey: "shadow", paragraphRange: [1, 10] },
  { act: 2, speakerKey: "shadow", paragraphRange: [11, 20] },
  { act: 3, speakerKey: "yuehua", paragraphRange: [21, 30] },
  { act: 4, speakerKey: "suyuehua", paragraphRange: [31, 40] },
  { act: 5, speakerKey: "suyuehua", paragraphRange: [41, 50] },
];

export const LAST_SEGMENT = 50;

export const isSegment = (id: number): boolean => Number.isInteger(id) && id >= 1 && id <= LAST_SEGMENT;

/** The act to which a segment belongs. Before the first it's the first, after the last the last. */
export const actOf = (segment: number): SealedStoryAct =>
  SEALED_STORY_ACTS.find(({ paragraphRange: [, last] }) => segment <= last) ?? SEALED_STORY_ACTS.at(-1)!;

/** The segments that end with a question, and how much each answer moves her. */
export const CHOICE_FAVOR: Readonly<Partial<Record<number, readonly number[]>>> = {
  8: [5, 10, 15],
  28: [0, 15, 10],
  37: [15, 20, 15],
};
