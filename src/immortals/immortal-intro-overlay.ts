import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { GameLogger } from "../core/logger";
import { inOwnFrame } from "../core/screen/own-frame";
import { findImmortal, type ImmortalDefinition } from "./immortal-catalogue";
import { IntroCard } from "./intro-card";
import { type BriefIntro, briefIntroOf, type FullIntro, fullIntroOf } from "./intro-words";

const log = GameLogger.create("ImmortalIntroOverlay");
const BRIEF_DURATION = 3000;
const FADE_IN_MS = { full: 300, brief: 200 };
const FADE_OUT_MS = 200;

/**
 * The card that introduces the summoned immortal while the field waits. It calls back once, when it has faded out;
 * whatever goes wrong with it, the battle starts.
 */
export class ImmortalIntroOverlay {
  private isShowing = false;
  private card: IntroCard | undefined;
  private onDone: (() => void) | undefined;
  private timer: Phaser.Time.TimerEvent | undefined;

  constructor(private readonly scene: BattleScene) {}

  showFullIntro(immortalId: string, onDone?: () => void): void {
    this.show("showFullIntro", immortalId, fullIntroOf, onDone);
  }

  /** A reminder for those who know each other. It closes itself. */
  showBriefIntro(immortalId: string, onDone?: () => void): void {
    this.show("showBriefIntro", immortalId, briefIntroOf, onDone);
  }

  private show(
    request: string,
    id: string,
    introOf: (immortal: ImmortalDefinition) => FullIntro | BriefIntro,
    onDone: (() => void) | undefined,
  ): void {
    if (this.isShowing) return;
    const immortal = findImmortal(id);
    if (!immortal) {
      log.warn(` 找不到仙人配置: ${id}`);
      onDone?.();
      return;
    }
    this.isShowing = true;
    this.onDone = onDone;
    const steps = [() => this.build(immortal, introOf(immortal)), () => this.card?.addRest()];
    // Not inside the immortal's own announcement: others still listen to it.
    for (const step of steps) inOwnFrame(this.scene, () => this.attempt(request, step));
  }

  private attempt(request: string, step: () => void): void {
    const { list } = this.scene.children;
    const before = new Set(list);
    try {
      step();
    } catch (error) {
      log.error(`${request} 渲染失敗:`, error);
      // Half a card would still cover the field.
      for (const part of list.filter((one) => !before.has(one))) part.destroy();
      this.finish();
    }
  }

  private build(immortal: ImmortalDefinition, intro: FullIntro | BriefIntro): void {
    this.card = new IntroCard(this.scene, immortal, intro, () => this.hide());
    this.card.fadeIn(FADE_IN_MS[intro.kind]);
    if (intro.kind === "brief") this.timer = this.scene.time.delayedCall(BRIEF_DURATION, () => this.hide());
  }

  isVisible(): boolean {
    return this.isShowing;
  }

  hide(): void {
    this.timer?.remove();
    this.timer = undefined;
    this.card?.fadeOut(FADE_OUT_MS, () => this.finish());
  }

  private finish(): void {
    const { card, onDone } = this;
    this.card = undefined;
    this.onDone = undefined;
    this.isShowing = false;
    card?.destroy();
    onDone?.();
  }

  destroy(): void {
    this.timer?.remove();
    this.card?.destroy();
    this.card = undefined;
  }
}
