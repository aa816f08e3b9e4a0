import { chance, pick, randomInt } from "../core/random";
import { type DialogueKey, immortalLines } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";

/** How often an immortal speaks of a wish that has been told, and then of the latest one. */
const WISH_SHARE = 0.7;
const LATEST_SHARE = 0.6;

const KINDS: Readonly<Partial<Record<DialogueKey, "battle" | "summon">>> = {
  battle: "battle",
  summon: "summon",
  summonFirst: "summon",
};

/** What the latest chapter has added to the immortal's speech. */
function latestLines(id: string, kind: "battle" | "summon"): readonly string[] {
  const latest = Math.max(0, ...(lastWishSystem.getStats(id)?.unlockedStages ?? []));
  const lines = lastWishSystem.getWishContent(id, latest)?.postUnlock;
  return (kind === "battle" ? lines?.battleDialogues : lines?.summonDialogues) ?? [];
}

/** Which line an immortal says next. */
export class LineChoice {
  /** Its place in whatever list it came from. */
  private last = -1;

  constructor(private readonly id: string) {}

  private poolOf(key: DialogueKey): readonly string[] {
    const lines = immortalLines(this.id, key);
    const kind = KINDS[key];
    const told = kind ? lastWishSystem.getPostUnlockDialogues(this.id, kind) : [];
    if (!kind || told.length === 0) return lines;
    if (lines.length > 0 && !chance(WISH_SHARE)) return lines;
    const latest = latestLines(this.id, kind);
    return latest.length > 0 && chance(LATEST_SHARE) ? latest : told;
  }

  /** Any line, but never twice in a row from the same place of a list. */
  choose(key: DialogueKey): string | undefined {
    const pool = this.poolOf(key);
    if (pool.length === 0) return undefined;
    const index = randomInt(0, pool.length - 1);
    this.last = index === this.last ? (index + 1) % pool.length : index;
    return pool[this.last];
  }

  /** At a great moment an immortal speaks of the wishes, once there is anything to tell. */
  chooseForMoment(fallback: DialogueKey): string | undefined {
    const told = lastWishSystem.getPostUnlockDialogues(this.id, "battle");
    return told.length > 0 ? pick(told) : this.choose(fallback);
  }
}
