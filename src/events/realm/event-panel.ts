import Phaser from "phaser";
import { hudRows, LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { UI_COLORS } from "../../core/screen/theme";
import { CountedLine } from "../../ui/counted-line";
import { Pill } from "../../ui/pill";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { EVENT_THEMES } from "./event-themes";
import type { EventTheme } from "./event-types";

const SIZE = { WIDTH: 300, HEIGHT: 38 };
const BAR = { WIDTH: 276, HEIGHT: 6, Y: 10 };
const LINE = { Y: -5, SIZE: 14 };
/** A second line that tells how it's done. */
const ASIDE = { Y: 10, SIZE: 11, HEIGHT: 14 };
/** From here on time is short. */
const URGENT_MS = 10_000;

/** The running event below the bars: one line with what to do and for how long, and one bar. */
export class EventPanel extends Phaser.GameObjects.Container {
  private readonly line: CountedLine;
  private readonly aside: CountedLine | undefined;
  private readonly bar: Pill;
  /** How much higher it is than its row. */
  readonly excess: number;

  constructor(scene: Phaser.Scene, theme: EventTheme, hasAside: boolean) {
    super(scene, GameConfig.GAME_WIDTH / 2, hudRows().eventPanel);
    const { color } = EVENT_THEMES[theme];
    const more = hasAside ? ASIDE.HEIGHT : 0;
    this.excess = more;
    const height = SIZE.HEIGHT + more;
    const barY = BAR.Y + more;
    const box = RoundedRectTextureCache(scene, SIZE.WIDTH, height, 8, 0x000000, 0.75, color, 2, 0.8);
    const track = new Pill(scene, -BAR.WIDTH / 2, barY, BAR.HEIGHT, 0x444444).setLength(BAR.WIDTH);
    this.bar = new Pill(scene, -BAR.WIDTH / 2, barY, BAR.HEIGHT, color);
    this.line = new CountedLine(scene, 0, LINE.Y, LINE.SIZE, BAR.WIDTH).setNumberColor(UI_COLORS.THEME.GOLD);
    this.add([box.setOrigin(0.5).setY(more / 2), track, this.bar, this.line]).setDepth(LAYER.HUD);
    if (hasAside) {
      this.aside = new CountedLine(scene, 0, ASIDE.Y, ASIDE.SIZE, BAR.WIDTH);
      this.add(this.aside);
    }
    scene.add.existing(this);
  }

  show(task: string, progress: number, remainingMs: number): void {
    const [line = "", aside = ""] = task.split("\n");
    this.aside?.setText(aside);
    const isUrgent = remainingMs <= URGENT_MS;
    this.line.setText(line).setAlarm(isUrgent ? String(Math.ceil(remainingMs / 1000)) : undefined);
    this.bar.setLength(BAR.WIDTH * Math.min(1, Math.max(0, progress)));
  }
}
