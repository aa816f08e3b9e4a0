import { chance, pick } from "../core/random";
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
  /** Of each list, by its first line: what was said, the last one first. */
  private readonly heard = new Map<string, readonly string[]>();
  private last = "";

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

  /** Half of a list is heard before anything of it comes again. */
  choose(key: DialogueKey): string | undefined {
    const pool = this.poolOf(key);
    const [first] = pool;
    if (first === undefined) return undefined;
    const heard = this.heard.get(first) ?? [];
    const fresh = pool.filter((line) => !heard.includes(line) && line !== this.last);
    this.last = pick(fresh.length > 0 ? fresh : pool);
    this.heard.set(first, [this.last, ...heard].slice(0, Math.floor(pool.length / 2)));
    return this.last;
  }

  /** At a great moment an immortal speaks of the wishes, once there is anything to tell. */
  chooseForMoment(fallback: DialogueKey): string | undefined {
    const told = lastWishSystem.getPostUnlockDialogues(this.id, "battle");
    return told.length > 0 ? pick(told) : this.choose(fallback);
  }
}
