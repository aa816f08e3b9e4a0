/*
 * Makes the player stand by a tree while it loses HP: each update may send a wave of enemies and
 * take a bite of HP, both on their own clocks, and then draws the tree from what is left. Whether
 * the player is near decides the size of a bite, the look and the task line. The share of HP left
 * decides the result.
 */
import { keepOnField, placeAround } from "../../../combat/field";
import { translate } from "../../../core/locale";
import { randomInt } from "../../../core/random";
import { EventRun } from "../event-run";
import type { EventResult } from "../event-types";
import { pictureOf } from "../looks/event-stamps";
import { drawSpiritTree } from "../looks/spirit-tree";

const HP = 1000;
const NEAR = 200;
const WAVE = { everyMs: 3000, from: 4, to: 6, near: 200, far: 300 };
/** HP that the tree loses, whoever is on the field: more while the player isn't near it. */
const BITE = { everyMs: 3000, guarded: 42, alone: 84 };
const WON = 0.8;
const HELD = 0.5;
const SHOCK_MS = 400;

/** A spirit tree to stand by, while waves of enemies come for it. */
export class DefendTree extends EventRun {
  private readonly tree = keepOnField(this.field.player);
  private readonly maxHp = this.event.minigame?.crystal_hp ?? HP;
  /**
   * Reads maxHp, so it has to stand below it: fields are filled in the order they are written.
   */
  private hp = this.maxHp;
  private waveAt = 0;
  private bittenAt = 0;

  private get isGuarded(): boolean {
    return this.field.distanceTo(this.tree) <= NEAR;
  }

  override update(ms: number): void {
    super.update(ms);
    const { field, tree, elapsedMs, maxHp } = this;
    if (elapsedMs - this.waveAt >= WAVE.everyMs) this.sendWave();
    if (elapsedMs - this.bittenAt >= BITE.everyMs) this.bite();
    field.display.pointTo(tree, pictureOf("spiritTree"));
    // Falls from 1 to 0 within 400 ms of a bite, so 100 ms after one it is 0.75. The check for 0
    // keeps the shock away at the start, before the first bite.
    const shock = this.bittenAt > 0 ? Math.max(0, 1 - (elapsedMs - this.bittenAt) / SHOCK_MS) : 0;
    drawSpiritTree(field, field.onScreen(tree), NEAR, this.hp / maxHp, shock, this.isGuarded, elapsedMs);
  }

  private sendWave(): void {
    this.waveAt = this.elapsedMs;
    const { enemySpawner } = this.field.scene;
    for (let left = randomInt(WAVE.from, WAVE.to); left > 0; left--) {
      const { x, y } = placeAround(this.tree, WAVE.near, WAVE.far);
      enemySpawner.spawnEnemyAt(x, y);
    }
  }

  private bite(): void {
    this.bittenAt = this.elapsedMs;
    this.hp = Math.max(0, this.hp - (this.isGuarded ? BITE.guarded : BITE.alone));
  }

  override task(): string {
    const { hp, maxHp, secondsLeft: seconds } = this;
    const place = translate(this.isGuarded ? "realmEventResult.protecting" : "realmEventResult.tooFar");
    return this.taskWith("realmEventResult.defendCrystalHP", { hp, maxHp, seconds }) + place;
  }

  override result(): EventResult {
    const share = this.hp / this.maxHp;
    // With 1000 HP, four guarded bites leave 832, a full win; a fifth leaves 790, which is
    // partial. Six bites alone leave 496, below half, and the event is lost.
    return { success: share >= HELD, usePartial: share < WON };
  }
}
