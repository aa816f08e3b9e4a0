/*
 * Films effects of the battle scene and lays the pictures out on one sheet, a strip for each
 * effect. FILMS says how an effect begins and, for some, what follows later. For each name
 * takeEffectStrips sets up a quiet battle and hands the entry to film, which moves the game's
 * clock and calls back at every one of the MOMENTS, whereupon the game's canvas is copied into the
 * sheet. Entries that start an emitter leave the function that ends it in the shared endStream,
 * which is called when the film is over.
 */
import type { BattleScene } from "../../src/battle/battle-scene";
import { GameConfig } from "../../src/core/config";
import { PARTICLE_PRESETS } from "../../src/effects/particle-catalogue";
import type { BattleDriver } from "./battle-driver";
import { standAmongSturdy } from "./skill-strip";

interface Film {
  /**
   * What it returns is dropped and not awaited, as the clock has to run on while the effect plays.
   */
  readonly begin: (scene: BattleScene) => unknown;
  /** Seconds after it began at which `next` follows. */
  readonly nextAt?: number;
  /**
   * Runs only if nextAt is given too, and not later than the last moment.
   */
  readonly next?: (scene: BattleScene) => unknown;
}

/**
 * Seconds since the effect began. They must ascend, because film runs the difference between
 * neighbours, and their number sets the width of a strip.
 */
const MOMENTS = [0.05, 0.15, 0.3, 0.6, 1, 1.6];
/** How wide each picture is, a square around the player. */
const SIDE = 150;
const CAPTION = 16;
const COLUMNS = 3;
/**
 * The middle in the game's configured size. Effects placed here don't ask where the player is.
 */
const [X, Y] = [GameConfig.GAME_WIDTH / 2, GameConfig.GAME_HEIGHT / 2];

/** Something that flies, so that the field's time can be seen. */
function throwSparks({ advancedEffects, player }: BattleScene): void {
  advancedEffects.particles.burst(player.worldX, player.worldY, 24, {
    colors: [0xffd700],
    size: 6,
    life: 1.2,
  });
}

/** What the toolbox of `src/effects` can do besides what the game shows by itself. */
const FILMS: Readonly<Record<string, Film>> = {
  "zoom ZOOM_OUT": { begin: ({ visualEffects }) => visualEffects.zoom("ZOOM_OUT") },
  "zoom BOSS_INTRO": { begin: ({ visualEffects }) => visualEffects.zoom("BOSS_INTRO") },
  setBaseZoom: {
    begin: ({ visualEffects }) => visualEffects.setBaseZoom(1.2),
    nextAt: 0.5,
    next: ({ visualEffects }) => visualEffects.setBaseZoom(1),
  },
  "createEmitter FIRE": {
    // The frequency stands after the spread preset and so overrides the preset's own, if it has
    // one.
    begin: ({ visualEffects }) =>
      stream(visualEffects.createEmitter(X, Y - 80, { ...PARTICLE_PRESETS.FIRE, frequency: 15 })),
  },
  "createEmitter stars": {
    begin: ({ visualEffects, advancedEffects }) => {
      const { key: texture } = advancedEffects.shapes.generateShapeTexture("star");
      const stars = { texture, color: [0xffd700, 0xff8800], scale: { start: 1.5, end: 0.5 }, lifespan: 900 };
      stream(visualEffects.createEmitter(X, Y - 80, { ...stars, frequency: 40 }));
    },
  },
  deathEffect: { begin: ({ visualEffects }) => visualEffects.deathEffect(X, Y - 80) },
  ultimateSkillEffect: { begin: ({ visualEffects }) => visualEffects.ultimateSkillEffect(X, Y) },
  emitAdvancedElementParticles: {
    begin: ({ visualEffects }) => visualEffects.emitAdvancedElementParticles("ice", X, Y - 80, 40),
  },
  slowMotion: timed((scene) => scene.advancedEffects.slowMotion(0.2, 700)),
  timeFreeze: timed((scene) => scene.advancedEffects.timeFreeze(500)),
  hitStop: timed((scene) => scene.advancedEffects.camera.hitStop(200)),
  pulseZoom: {
    // The stop at 1 falls on one of the moments: film calls it before that picture is taken, so
    // the pulse can be seen at 0.05 to 0.6 only.
    begin: ({ advancedEffects }) => advancedEffects.camera.pulseZoom(0.9, 1.1, 600),
    nextAt: 1,
    next: ({ advancedEffects }) => advancedEffects.camera.stopPulseZoom(),
  },
  impactZoom: { begin: ({ advancedEffects }) => advancedEffects.camera.impactZoom(1.3, 600) },
  focusZoom: { begin: ({ advancedEffects }) => advancedEffects.camera.focusZoom(X - 90, Y - 120, 1.6) },
  setTrackTarget: {
    begin: ({ advancedEffects }) => advancedEffects.camera.setTrackTarget({ x: X + 90, y: Y + 120 }),
    nextAt: 0.8,
    next: ({ advancedEffects }) => advancedEffects.camera.setTrackTarget(),
  },
  directionalShake: {
    begin: ({ advancedEffects }) => advancedEffects.camera.directionalShake("horizontal", 40, 600),
  },
  showBlur: {
    begin: ({ advancedEffects }) => advancedEffects.camera.showBlur(1.5),
    nextAt: 0.7,
    next: ({ advancedEffects }) => advancedEffects.camera.hideBlur(600),
  },
  criticalHitEffect: timed((scene) => scene.advancedEffects.criticalHitEffect()),
  bossEntrance: timed((scene) => scene.advancedEffects.bossEntrance(scene.player)),
  ultimateEffect: timed((scene) => scene.advancedEffects.ultimateEffect()),
  "camera.deathEffect": timed((scene) => scene.advancedEffects.camera.deathEffect()),
  applyHurtFilter: { begin: ({ advancedEffects }) => advancedEffects.applyHurtFilter() },
  applyPoisonFilter: { begin: ({ advancedEffects }) => advancedEffects.applyPoisonFilter() },
  clearAmbient: {
    // Snow has to be there before it can be cleared: the pictures up to 0.3 show it coming, those
    // from 0.6 on what is left.
    begin: ({ advancedEffects }) => advancedEffects.setAmbient("snow"),
    nextAt: 0.5,
    next: ({ advancedEffects }) => advancedEffects.clearAmbient(),
  },
  "vignette.pulse": {
    begin: ({ advancedEffects: { vignette } }) => {
      vignette.show(0.2, 0x4488ff);
      vignette.pulse(0.2, 1, 800);
    },
  },
  sphereBurst: {
    begin: ({ advancedEffects, player }) =>
      advancedEffects.sphereBurst(player.worldX, player.worldY, 40, 50, 200, { colors: [0xff8800] }),
  },
  coneBurst: {
    begin: ({ advancedEffects, player }) =>
      advancedEffects.coneBurst(player.worldX, player.worldY, 40, -Math.PI / 2, 0.8, 100, 300, {
        colors: [0x66ccff, 0xffffff],
      }),
  },
  "particles.burst": { begin: throwSparks },
  emitElementBurst: {
    begin: ({ advancedEffects, player }) =>
      advancedEffects.emitElementBurst("fire", player.worldX, player.worldY, 16, { maxSpeed: 250, size: 16 }),
  },
  "sequence custom": {
    begin: ({ advancedEffects: { sequencer }, visualEffects }) => {
      const callback = (x: number, y: number) => visualEffects.emitParticles(x, y, "ELECTRIC");
      // The const assertions keep "wave" and "custom" as literal types, where a plain object would
      // widen them to string.
      const wave = {
        type: "wave",
        delay: 0,
        duration: 500,
        config: { color: 0x00bfff, endRadius: 120 },
      } as const;
      const steps = [wave, { type: "custom", delay: 500, duration: 0, config: { callback } } as const];
      return sequencer.play({ steps }, X, Y);
    },
  },
  createShadow: {
    begin: (scene) => {
      const { pseudo3d } = scene;
      // Leaves the field to the four stones, which are handed to updateEntities below in place of
      // enemies.
      scene.enemySpawner.clearAllEnemies();
      pseudo3d.setRealm("huashen", 0x3a3a55, 0x555577);
      // The stones stand 80 apart, from X - 120 to X + 120, and each is lower than the one before.
      // All have the same baseDepth, so what differs in depth comes from their places.
      const places = [-200, -60, 80, 220].map((below, i) => {
        const stone = scene.add.image(0, 0, "particle_hexagon_16").setScale(3).setTint(0x99aacc);
        const shadow = pseudo3d.shadows.createShadow();
        pseudo3d.shadows.updateShadow(shadow, 40);
        const gameObject = scene.add.container(X - 120 + 80 * i, Y + below, [shadow, stone]);
        return { gameObject, screenY: Y + below, baseDepth: 200 };
      });
      pseudo3d.updateEntities(places);
    },
  },
};

/**
 * Kept outside the films because film drops whatever begin returns.
 */
let endStream: (() => void) | undefined;

function stream(end: () => void): void {
  endStream = end;
}

/**
 * For effects that change the flow of time or the camera. The sparks are thrown first, so that
 * something is already moving when the effect sets in.
 */
function timed(begin: (scene: BattleScene) => unknown): Film {
  return {
    begin: (scene) => {
      throwSparks(scene);
      void begin(scene);
    },
  };
}

/**
 * The names that takeEffectStrips accepts; it looks them up without a check, so others would fail
 * in film.
 */
export const EFFECTS = Object.keys(FILMS);

/** All that are named in one picture, a row of moments each, as a PNG's data address. */
export async function takeEffectStrips(game: BattleDriver, names: readonly string[]): Promise<string> {
  const sheet = document.createElement("canvas");
  // Six pictures and a gap of a fifth make 6.2 × 150 = 930 pixels; a row is 150 + 16 = 166 high.
  const [column, row] = [(MOMENTS.length + 0.2) * SIDE, SIDE + CAPTION];
  sheet.width = COLUMNS * column;
  // Seven names need three rows, 498 pixels. Setting the size resets the pen, so font and colour
  // come after it.
  sheet.height = Math.ceil(names.length / COLUMNS) * row;
  const pen = sheet.getContext("2d")!;
  // A new pen fills with black, which becomes the ground for the white captions.
  pen.fillRect(0, 0, sheet.width, sheet.height);
  pen.font = "13px sans-serif";
  pen.fillStyle = "#ffffff";
  for (const [i, name] of names.entries()) {
    // Names fill the sheet row by row: the fifth, with index 4, goes to left 930, top 166.
    const [left, top] = [(i % COLUMNS) * column, Math.floor(i / COLUMNS) * row];
    pen.fillText(name, left + 2, top + 12);
    await standAmongSturdy(game);
    // Spawning and the player's attacks are stopped, and a second passes before the film, so that
    // less of the battle mixes with the effect.
    game.view.scene.enemySpawner.setPaused(true);
    game.view.scene.combatSystem.setPlayerAttackDisabled(true);
    await game.run(1);
    const { canvas } = game.game;
    const { width } = canvas;
    await film(game, FILMS[name]!, (moment) => {
      // Here a moment is its index, not its seconds. Two pixels less in width leave a seam between
      // neighbours.
      const place = [left + moment * SIDE, top + CAPTION, SIDE - 2, SIDE] as const;
      // Cuts a square as wide as the canvas out of its middle: of 720 × 1280 it would take the
      // rows from 280 to 1000.
      pen.drawImage(canvas, 0, (canvas.height - width) / 2, width, width, ...place);
    });
    endStream?.();
    Reflect.deleteProperty(game.state, "addExp");
  }
  return sheet.toDataURL("image/png");
}

async function film(
  game: BattleDriver,
  { begin, nextAt = Number.POSITIVE_INFINITY, next }: Film,
  keep: (moment: number) => void,
): Promise<void> {
  const { scene } = game.view;
  void begin(scene);
  let passed = 0;
  for (const [moment, seconds] of MOMENTS.entries()) {
    // With nextAt 0.5 the clock stands at 0.3 when 0.6 is due: it runs 0.2, calls next, then runs
    // the other 0.1. Afterwards passed is no longer below nextAt, so next is called once. The
    // default of infinity is never reached.
    if (passed < nextAt && seconds >= nextAt) {
      await game.run(nextAt - passed);
      void next?.(scene);
      passed = nextAt;
    }
    await game.run(seconds - passed);
    passed = seconds;
    // The canvas keeps its picture only until the page has its next turn.
    game.game.step(performance.now(), 0);
    keep(moment);
  }
}
