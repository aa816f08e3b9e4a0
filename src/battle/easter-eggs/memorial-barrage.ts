/*
 * A summon in the right language has a small chance to pick a song and completes the secret at
 * once. From then on, updateAlways counts down in real time and sends one line after another, with
 * the tribute last. Without a song it does nothing.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { getLocale } from "../../core/locale";
import { chance, pick } from "../../core/random";
import { BattleSecret } from "./battle-secret";
import { crossScreen } from "./crossing-line";
import { MEMORIAL_LYRICS, type MemorialSong } from "./memorial-songs";

const CHANCE = 0.03;
const LINE_MS = 1200;
const TRIBUTE_MS = 3000;

/** Sometimes an old song crosses the screen during a summon, and then whose it was. In Chinese only. */
export class MemorialBarrage extends BattleSecret {
  private song: MemorialSong | undefined;
  private sung = 0;
  private waitMs = 0;

  override onSummonStart(): void {
    if (getLocale() !== "zh_TW" || !chance(CHANCE)) return;
    this.song = pick(MEMORIAL_LYRICS);
    completeSecret("memorial_lyrics");
  }

  override updateAlways(realMs: number): void {
    const { song, sung } = this;
    if (!song) return;
    this.waitMs -= realMs;
    if (this.waitMs > 0) return;
    const { lines, tribute, color } = song;
    // One past the last line the index finds nothing, and the tribute steps in.
    crossScreen(this.scene, lines[sung] ?? tribute, color, sung);
    this.sung += 1;
    // With two lines, counted from 0, there are 1200 ms between them and 3000 ms before the
    // tribute.
    this.waitMs = this.sung < lines.length ? LINE_MS : TRIBUTE_MS;
    if (sung === lines.length) this.song = undefined;
  }
}
