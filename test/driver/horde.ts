import Phaser from "phaser";
import type { BossSkillId } from "../../src/bosses/boss-types";
import { gameState } from "../../src/core/state/game-state";
import type { BattleDriver, BattleWishes } from "./battle-driver";
import { countDrawn } from "./engine";
import { decodedAudio } from "./memory";
import { nextTask, realNow } from "./page-time";
import { whoCasts } from "./skill-strip";

interface Burden {
  /** What the player brings along. */
  wishes?: BattleWishes;
  /** Once, when the field stands. */
  begin?(driver: BattleDriver): unknown;
  /** Before each frame. */
  keep?(driver: BattleDriver, frame: number): void;
}

/** All that a battle can ask of a phone at the same time. Whatever else it comes to ask is one more entry. */
const BURDENS: Readonly<Record<string, Burden>> = {
  gear: { wishes: { gear: "bright" } },
  pet: { wishes: { pet: "flame_spirit" } },
  /** Fog over nearly all of the screen, for as long as it takes. */
  event: {
    begin: ({ view }) => view.scene.newEventManager.triggerEvent("FR-021"),
    keep({ view }) {
      const { run } = view.event;
      if (run) run.remainingMs = 4000;
    },
  },
  /** One in sight, and one that a mark points to. */
  things: {
    begin({ view: { player, scene } }) {
      scene.opportunitySpawner.place("spirit_spring", player.x + 130, player.y);
      scene.opportunitySpawner.place("treasure_chest", player.x, player.y - 450);
    },
  },
  skills: { begin: ({ view }) => view.learnSkills(8, 5) },
  boss: {
    begin: async (driver) => {
      driver.view.summonBoss();
      await driver.waitFor(() => driver.view.boss, "the boss");
    },
    keep({ view }, frame) {
      view.healBoss();
      if (frame % 100 === 0) view.castBossSkill("century_grudge");
    },
  },
  crowd: { keep: ({ view }) => view.crowd(75) },
};

const WARM_UP = 60;
const ROUNDS = 5;
const ROUND = 100;
/** In so many frames the player turns by one radian: in a wide circle, since lightning strikes far from the banner. */
const STRIDE = 80;
/** From a skill's cast until its last spark. */
const SKILL_FRAMES = 180;
const FRAME_MS = 1000 / 60;

interface Spread {
  p50: number;
  p95: number;
}

function spreadOf(times: readonly number[]): Spread {
  const sorted = [...times].sort((a, b) => a - b);
  const at = (share: number) => Math.round((sorted[Math.floor(sorted.length * share)] ?? 0) * 100) / 100;
  return { p50: at(0.5), p95: at(0.95) };
}

/** The time that drawn frames keep the page busy; what the graphics process does with them isn't in it. */
async function timeFrames(
  driver: BattleDriver,
  frames: number,
  prepare: (frame: number) => void,
): Promise<number[]> {
  const { game, clock } = driver;
  const { gl } = game.renderer as Phaser.Renderer.WebGL.WebGLRenderer;
  const times: number[] = [];
  for (let frame = 0; frame < frames; frame++) {
    prepare(frame);
    clock.advance(FRAME_MS);
    const start = realNow();
    game.step(performance.now(), FRAME_MS);
    times.push(realNow() - start);
    gl.finish();
    await nextTask();
  }
  return times;
}

/** The calmest of several rounds: what else the machine does at the time must not count. */
async function measure(driver: BattleDriver, prepare: (frame: number) => void = () => {}): Promise<Spread> {
  let calmest: Spread | undefined;
  for (let round = 0; round < ROUNDS; round++) {
    const next = spreadOf(await timeFrames(driver, ROUND, prepare));
    if (!calmest || next.p95 < calmest.p95) calmest = next;
  }
  return calmest!;
}

/** Counts the calls that draw something, of one frame. */
function countDrawCalls(game: Phaser.Game): number {
  const { gl } = game.renderer as Phaser.Renderer.WebGL.WebGLRenderer;
  let calls = 0;
  const names = ["drawArrays", "drawElements", "drawArraysInstanced", "drawElementsInstanced"] as const;
  const own = gl as unknown as Record<string, ((...args: unknown[]) => unknown) | undefined>;
  for (const name of names) {
    const draw = own[name]?.bind(gl);
    if (!draw) continue;
    own[name] = (...args) => {
      calls += 1;
      return draw(...args);
    };
  }
  game.step(performance.now(), 0);
  for (const name of names) Reflect.deleteProperty(gl, name);
  return calls;
}

/** Nothing but the engine and images that move: what the same machine needs at the very least. */
class BareScene extends Phaser.Scene {
  static readonly KEY = "BareScene";
  private images: Phaser.GameObjects.Image[] = [];

  constructor(private readonly count: number) {
    super(BareScene.KEY);
  }

  create(): void {
    const textures = this.textures.getTextureKeys().filter((key) => key.startsWith("enemy_"));
    this.images = Array.from({ length: this.count }, (_, i) =>
      this.add.image(0, 0, textures[i % Math.max(1, textures.length)] ?? "__WHITE"),
    );
  }

  override update(time: number): void {
    this.images.forEach((image, i) => {
      image.setPosition(195 + 180 * Math.sin(time / 900 + i), 422 + 400 * Math.cos(time / 1100 + 2 * i));
    });
  }
}

/**
 * Gives the canvas a tenth of its size behind the engine's back. Filling pixels is the work of a graphics chip, for which
 * software stands in here: it would take most of the time, and none of it is measured.
 */
function shrinkCanvas({ canvas }: Phaser.Game): void {
  canvas.width /= 10;
  canvas.height /= 10;
}

/** What a boss's skill costs: the same horde in turns without it and with it. */
async function measureSkill(driver: BattleDriver, id: BossSkillId, keepFull: (frame: number) => void) {
  const { view } = driver;
  view.summonBoss();
  await driver.waitFor(() => view.boss, "the boss");
  const boss = view.scene.enemySpawner.getAdvancedBoss()!;
  const turns = { without: [] as number[][], with: [] as number[][] };
  for (let turn = 0; turn < 2 * ROUNDS; turn++) {
    const kind = turn % 2 === 0 ? "without" : "with";
    boss.field.clear();
    // Turn after turn the player would stray too far from the banner.
    view.scene.player.setWorldPosition(0, 0);
    const times = await timeFrames(driver, SKILL_FRAMES, (frame) => {
      keepFull(frame);
      view.healBoss();
      if (frame === 0 && kind === "with") view.castBossSkill(id);
    });
    turns[kind].push(times);
  }
  // Of each frame the quickest: the skill does the same in it every time, the rest is what else the machine does.
  const quickest = (all: readonly number[][]) =>
    spreadOf(Array.from({ length: SKILL_FRAMES }, (_, i) => Math.min(...all.map((times) => times[i]!))));
  return { id, withoutMs: quickest(turns.without), withMs: quickest(turns.with) };
}

/** Measures the worst horde, or as much of it as is named, then a bare scene of as many images. */
export async function measureHorde(
  driver: BattleDriver,
  named: readonly string[] = Object.keys(BURDENS),
  wishes: BattleWishes = {},
  bossSkill?: BossSkillId,
) {
  const { game, view } = driver;
  const burdens = named.map((name) => {
    const burden = BURDENS[name];
    if (!burden) throw new Error(`The horde has ${Object.keys(BURDENS).join(", ")}, and no ${name}.`);
    return burden;
  });
  const brought = burdens.map((burden) => burden.wishes);
  const { realm, master }: Partial<ReturnType<typeof whoCasts>> = bossSkill ? whoCasts(bossSkill) : {};
  await driver.startBattle(realm, Object.assign({ god: true, master }, ...brought, wishes));
  await driver.walkToRemains();
  // A choice of skills would stop the field.
  gameState.addExp = () => {};
  for (const burden of burdens) await burden.begin?.(driver);

  let walked = 0;
  const keepFull = (frame: number) => {
    if (walked++ % 20 === 0) driver.hold(Math.cos(walked / STRIDE), Math.sin(walked / STRIDE));
    for (const burden of burdens) burden.keep?.(driver, frame);
  };
  shrinkCanvas(game);
  await timeFrames(driver, WARM_UP, keepFull);
  const objects = countDrawn(game);
  const drawCalls = countDrawCalls(game);
  const scriptMs = await measure(driver, keepFull);
  const enemies = view.enemies.length;
  const skills = view.skills.length;
  const decodedAudioMb = decodedAudio(game);
  const skill = bossSkill && (await measureSkill(driver, bossSkill, keepFull));
  driver.release();
  Reflect.deleteProperty(gameState, "addExp");

  await driver.openForeign(BareScene.KEY, new BareScene(objects));
  await timeFrames(driver, WARM_UP, () => {});
  const bareMs = await measure(driver);

  // Of the medians: on a busy machine the slowest frames tell of the machine.
  const ratio = Math.round((scriptMs.p50 / Math.max(0.1, bareMs.p50)) * 10) / 10;
  const record = { burdens: named, enemies, skills, scriptMs, bareMs, ratio, drawCalls, objects };
  return { ...record, decodedAudioMb, ...(skill && { skill }) };
}
