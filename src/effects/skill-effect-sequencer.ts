/*
 * Plays timed effect sequences on a clock that its owner drives. Calling play only queues a
 * sequence; each update adds the elapsed time, carries out the steps that have come due and then
 * redraws. Charge, burst, wave and aura steps become shows, which live in a list of their own and
 * share one layer, while the other steps act at once and leave nothing to draw here. For shows
 * placed in the world, the camera offset has to be current before update runs.
 */
import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { shakeCamera } from "../core/screen/density";
import type { CameraEffects } from "./camera-effects";
import {
  type EffectSequence,
  type EffectStep,
  type SequenceName,
  SKILL_EFFECT_SEQUENCES,
} from "./sequence-catalogue";
import { aura, burst, charge, type Show, wave } from "./sequence-shows";
import { ShapeLayer } from "./shape-layer";

/** A sequence counts as over so long after its last step. */
const ECHO_MS = 100;

interface RunningShow {
  readonly show: Show;
  readonly x: number;
  readonly y: number;
  /**
   * Counted from the show's own step, not from the start of the sequence.
   */
  timeMs: number;
}

interface Playing {
  readonly sequence: EffectSequence;
  readonly x: number;
  readonly y: number;
  readonly lengthMs: number;
  /**
   * A copy of the steps, from which those carried out are taken, so that the sequence itself stays
   * whole and can be played again.
   */
  readonly waiting: EffectStep[];
  readonly finish: () => void;
  timeMs: number;
}

/**
 * Plays big moments that are written down as timed steps, at one place: of the screen, or of the world for who tells it
 * where the camera is.
 */
export class SkillEffectSequencer {
  private readonly layer: ShapeLayer;
  private playing: Playing[] = [];
  private shows: RunningShow[] = [];
  private cameraX = 0;
  private cameraY = 0;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly camera: CameraEffects,
  ) {
    this.layer = new ShapeLayer(scene, LAYER.EFFECT_SEQUENCES);
  }

  setCameraOffset(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  /** Resolves when the sequence is over; at once for a name that doesn't exist. */
  play(wish: SequenceName | EffectSequence, x: number, y: number): Promise<void> {
    const sequence: EffectSequence | undefined =
      typeof wish === "string" ? SKILL_EFFECT_SEQUENCES[wish] : wish;
    if (!sequence) return Promise.resolve();
    sequence.onStart?.();
    // Steps may overlap, so the latest end counts and not the sum: 400 ms from 0 and 300 ms from
    // 200 end at 500, which gives 600 with the echo. Without steps it is 100.
    const lengthMs = Math.max(0, ...sequence.steps.map(({ delay, duration }) => delay + duration)) + ECHO_MS;
    return new Promise((finish) => {
      this.playing.push({ sequence, x, y, lengthMs, waiting: [...sequence.steps], finish, timeMs: 0 });
    });
  }

  executeStep(step: EffectStep, x: number, y: number): void {
    // A place in the step's config replaces the given one instead of being added to it, and 0
    // counts as a place.
    const { x: atX = x, y: atY = y } = step.config;
    const start = (show: Show) => this.shows.push({ show, x: atX, y: atY, timeMs: 0 });
    const { duration } = step;
    switch (step.type) {
      case "charge":
        start(charge(step.config, duration));
        break;
      case "burst":
        start(burst(step.config, duration));
        break;
      case "wave":
        start(wave(step.config, duration));
        break;
      case "aura":
        start(aura(step.config, duration));
        break;
      case "flash":
        this.camera.flash(step.config.color, duration, step.config.alpha ?? 0.5);
        break;
      case "shake":
        shakeCamera(this.scene.cameras.main, duration, (step.config.intensity ?? 5) / 1000);
        break;
      case "zoom":
        void this.camera.zoomTo(step.config.targetZoom ?? 1, duration, step.config.yoyo);
        break;
      case "custom":
        step.config.callback(atX, atY);
        break;
    }
  }

  update(elapsedMs: number): void {
    if (this.playing.length === 0 && this.shows.length === 0) return;
    // Walks a copy, since finished sequences leave the list on the way and the next one would be
    // skipped.
    for (const playing of [...this.playing]) {
      playing.timeMs += elapsedMs;
      // After a long frame several steps may be due; they run in their written order, not by
      // delay.
      const due = playing.waiting.filter(({ delay }) => delay <= playing.timeMs);
      for (const step of due) {
        playing.waiting.splice(playing.waiting.indexOf(step), 1);
        this.executeStep(step, playing.x, playing.y);
      }
      if (playing.timeMs < playing.lengthMs) continue;
      this.playing.splice(this.playing.indexOf(playing), 1);
      playing.sequence.onComplete?.();
      playing.finish();
    }
    this.layer.clear();
    // Shows started just above are included, so their first picture is already elapsedMs old. A
    // show stays for as long as it returns true.
    this.shows = this.shows.filter((running) => {
      running.timeMs += elapsedMs;
      return running.show(this.layer, running.x - this.cameraX, running.y - this.cameraY, running.timeMs);
    });
  }

  /** Breaks everything off; whoever waits for a sequence waits no longer. */
  stop(): void {
    // Only the promises are resolved; onComplete is kept for sequences that reach their end.
    for (const { finish } of this.playing.splice(0)) finish();
    this.shows = [];
    this.layer.clear();
  }

  destroy(): void {
    this.stop();
    this.layer.destroy();
  }
}
