import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { ObjectPool } from "../../core/performance/object-pool";
import { gameState } from "../../core/state/game-state";
import { msSince, now } from "../../core/time";
import type { BattleScene } from "../battle-scene";
import { ExpOrb, SCATTER } from "./exp-orb";

const POOL_INITIAL_SIZE = 20;
const POOL_MAX_SIZE = 100;
/** From so many on, a new orb flows into one that lies where it would land: nobody may come for them for minutes. */
const CROWD = 100;
const FORCED_SPEED = 600;
/** Twenty orbs at once make one sound. */
const SOUND_GAP_MS = 100;

/** The experience orbs on the field. */
export class ExpOrbs {
  private readonly pool: ObjectPool<ExpOrb>;
  private readonly lying: ExpOrb[] = [];
  private lastSound = 0;
  private isForced = false;

  constructor(private readonly scene: BattleScene) {
    this.pool = new ObjectPool(
      () => new ExpOrb(scene),
      (orb) => orb.deactivate(),
      POOL_INITIAL_SIZE,
      POOL_MAX_SIZE,
      (orb) => orb.destroy(),
    );
  }

  spawn(x: number, y: number, expAmount: number): void {
    const neighbour = this.lying.length < CROWD ? undefined : this.findNear(x, y);
    if (neighbour) {
      neighbour.grow(expAmount);
      return;
    }
    const orb = this.pool.acquire();
    orb.reset(x, y, expAmount);
    this.lying.push(orb);
    if (this.isForced) this.call(orb);
  }

  private findNear(x: number, y: number): ExpOrb | undefined {
    return this.lying.find(({ worldX, worldY }) => Math.hypot(worldX - x, worldY - y) <= SCATTER.max);
  }

  update(elapsedMs: number): void {
    const { player, cameraX, cameraY, skillSystem } = this.scene;
    const bonus = 1 + skillSystem.getExpBonusMultiplier();
    for (let i = this.lying.length - 1; i >= 0; i--) {
      const orb = this.lying[i]!;
      if (!orb.update(elapsedMs, player.worldX, player.worldY, cameraX, cameraY)) continue;
      this.lying[i] = this.lying.at(-1)!;
      this.lying.pop();
      orb.collect(() => this.pool.release(orb));
      this.playSound();
      gameState.addExp(Math.round(orb.expAmount * bonus));
    }
  }

  get count(): number {
    return this.lying.length;
  }

  /** Everything flies to the player at once, also what falls from now on: the victory waits for all of it. */
  startForceAbsorb(): void {
    this.isForced = true;
    for (const orb of this.lying) this.call(orb);
  }

  /** What lies farther off flies faster, and none takes longer than a second. */
  private call(orb: ExpOrb): void {
    const { worldX, worldY } = this.scene.player;
    orb.speed = Math.max(orb.speed, FORCED_SPEED, Math.hypot(orb.worldX - worldX, orb.worldY - worldY));
  }

  private playSound(): void {
    if (msSince(this.lastSound) <= SOUND_GAP_MS) return;
    this.lastSound = now();
    audioSystem.playSFXIfExists(SFX_KEYS.pickup);
  }

  destroy(): void {
    this.lying.length = 0;
    this.pool.drain((orb) => orb.destroy());
  }
}
