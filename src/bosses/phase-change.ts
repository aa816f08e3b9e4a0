/*
 * Stages a boss's passage into a new phase and its growth into the true form. The effects of a
 * passage are spread over two seconds by delayed calls on the boss and its field, and the look of
 * the phase and the event for the rest of the game come at the end. The growth runs as a deed of
 * the field beside a shower of sparkles, and calls back once when it's complete.
 */
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { easeOut } from "../core/easing";
import { translate } from "../core/locale";
import { between } from "../effects/flicker";
import type { BossEnemy } from "./boss-enemy";
import type { BossPhase } from "./boss-types";
import type { BossVoice } from "./boss-voice";

const GROWTH_MS = 1000;
const SPARKLES = 20;

export const phaseName = (phase: BossPhase): string =>
  translate(phase === 1 ? "boss.phase.first" : phase === 2 ? "boss.phase.awakening" : "boss.phase.despair");

/** The new phase counts at once; what is seen and heard of it follows, also when this very hit has killed. */
export function changePhase(
  boss: BossEnemy,
  voice: BossVoice,
  oldPhase: BossPhase,
  newPhase: BossPhase,
): void {
  const { scene, view, field } = boss;
  scene.cameras.main.flash(500, 255, 50, 50);
  scene.shakeView(300, 0.01);
  for (const delay of [400, 800]) field.after(delay, () => view.flash());
  field.after(500, () => view.swell());
  boss.addTimer(500, () => voice.say(newPhase === 2 ? "phase2" : "phase3"));
  // Listeners hear of the phase two seconds after the hit, when the figure already shows it and,
  // in phase 3, the transformation has been called.
  boss.addTimer(2000, () => {
    view.showPhase(newPhase);
    if (newPhase === 3) boss.transformToTrueForm();
    eventBus.emit(GameEvents.BOSS_PHASE_CHANGE, { bossId: boss.id, oldPhase, newPhase });
    // Over the last words nothing is announced any more.
    if (boss.isAlive) scene.words.announce("bossPhase", phaseName(newPhase));
  });
}

export function takeTrueForm(boss: BossEnemy, onGrown: () => void): void {
  const { field, view } = boss;
  // They start 50 ms apart, the last at 950, and live for 500 ms, so all have faded by 1450,
  // within the 1500 of the show.
  const sparkles = Array.from({ length: SPARKLES }, (_, index) => ({
    at: index * 50,
    x: between(-50, 50),
    y: between(-50, 50),
    size: between(6, 16),
  }));
  field.show(GROWTH_MS + 500, ({ light }, x, y, _progress, ageMs) => {
    for (const sparkle of sparkles) {
      // From 0 to 1 over a sparkle's life. One that starts at 500 is halfway at 750: 25 pixels up,
      // with an alpha of 0.45.
      const share = (ageMs - sparkle.at) / 500;
      if (share < 0 || share > 1) continue;
      const [atX, atY] = [x + boss.worldX + sparkle.x, y + boss.worldY + sparkle.y - 50 * share];
      light.stamp("spark", atX, atY, 2 * sparkle.size, 0xffffff, 0.9 * (1 - share));
    }
  });
  let age = 0;
  field.add({
    update: (elapsedMs) => {
      age += elapsedMs;
      const share = Math.min(1, age / GROWTH_MS);
      view.grow(1 + 0.5 * easeOut(share));
      // True keeps the deed going. The final size of 1.5 is set before onGrown() runs, and false
      // then ends the deed, so it runs once.
      if (share < 1) return true;
      onGrown();
      if (boss.id === "fox_demon_baiji") boss.showSkillEffect(translate("boss.skill.foxTrueForm"));
      return false;
    },
  });
}
