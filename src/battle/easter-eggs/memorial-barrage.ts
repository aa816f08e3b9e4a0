import { completeSecret } from "../../account/achievements/complete-secret";
import { hudRows } from "../../combat/layers";
import { getLocale } from "../../core/locale";
import { chance, pick } from "../../core/random";
import { BattleSecret } from "./battle-secret";
import { MEMORIAL_LYRICS, type MemorialSong } from "./memorial-songs";

const CHANCE = 0.03;
const LINE_MS = 1200;
const TRIBUTE_MS = 3000;
const ROW = 34;

/** Sometimes the lines of an old song cross the screen during a summon. In Chinese only. */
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
    const { song, scene } = this;
    // Nobody sings behind a card.
    if (!song || scene.words.isCovered) return;
    this.waitMs -= realMs;
    if (this.waitMs > 0) return;
    const line = song.lines[this.sung];
    if (line === undefined) {
      scene.words.say("secret", { line: song.tribute, color: song.color });
      this.song = undefined;
      return;
    }
    scene.barrageSystem.sing(line, song.color, hudRows().fieldTop + ROW * this.sung);
    this.sung += 1;
    this.waitMs = this.sung < song.lines.length ? LINE_MS : TRIBUTE_MS;
  }
}
