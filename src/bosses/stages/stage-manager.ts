import type { Notice } from "../../combat/words/notice";
import { BusListeners } from "../../core/bus/bus-listeners";
import { translate, type UiKey } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import type { BossArena } from "../boss-types";

const FIRST = { DELAY_MS: 3000, STEP_MS: 4200 };

/**
 * What the field itself does during one boss's fight. It opens around the boss soon after its coming. What stands and
 * burns on it is the boss's own: it goes with the boss, at once and without a sound.
 */
export abstract class BossStageManager {
  protected readonly scene: BossArena;
  protected readonly listeners = new BusListeners();
  private readonly hints = new Map<UiKey, Notice>();

  constructor(protected readonly boss: BossEnemy) {
    this.scene = boss.scene;
  }

  /**
   * How to use what has just come to the field: before that nobody would know what is meant. It's told while this
   * holds, which may ask for more as long as nobody has begun to read it, and with the next of them again until it
   * could be read.
   */
  protected explain(
    text: UiKey,
    color: number,
    isTrue: (isShown: boolean) => boolean = () => true,
    kind: "bossHint" | "bossHintAtOnce" = "bossHint",
  ): void {
    const { boss, hints, scene } = this;
    const last = hints.get(text);
    if (last?.isRead || last?.isTrue || !isTrue(false)) return;
    const hint: Notice = scene.words.announce(kind, {
      title: translate(text),
      color,
      isTrue: () => boss.isAlive && isTrue(hint.shownMs > 0),
    });
    hints.set(text, hint);
  }

  /** How to use what is there from the beginning: told one after another, once the boss itself has been seen. */
  protected explainFirst(texts: readonly UiKey[], color: number, isTrue?: () => boolean): void {
    const { field } = this.boss;
    for (const [index, text] of texts.entries())
      field.after(
        FIRST.DELAY_MS + index * FIRST.STEP_MS,
        () => this.explain(text, color, isTrue),
        () => this.boss.hasAppeared,
      );
  }

  /** The first to hear of it. */
  onBossDeath(): void {}

  /** Once a frame, after everybody has moved. */
  update(): void {}

  destroy(): void {
    this.listeners.removeAll();
  }
}
