import { act1 } from "./act1";
import { act2 } from "./act2";
import { act3 } from "./act3";
import { act4 } from "./act4";
import { act5 } from "./act5";

/** What the sealed immortal tells, by segment. Only who reads it fetches it. */
export const sealedStory = { ...act1, ...act2, ...act3, ...act4, ...act5 } as const;
