import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { addFieldShape } from "../../ui/field-shapes";

const MAX_FLIGHT = 600;

/** One shot of a ranged enemy. It flies straight on at the speed it was given. */
export interface EnemyProjectile {
  readonly picture: Phaser.GameObjects.Container;
  worldX: number;
  worldY: number;
  readonly vx: number;
  readonly vy: number;
  distanceTraveled: number;
  readonly damage: number;
}

/** Pictures of spent shots, ready for the next. They belong to the running battle, which empties the pool. */
const idlePictures: Phaser.GameObjects.Container[] = [];
let maxShots = 8;

/** How many shots of one enemy may fly at once. */
export function setShotLimit(limit: number): void {
  maxShots = limit;
}

export function emptyShotPool(): void {
  for (const picture of idlePictures) picture.destroy();
  idlePictures.length = 0;
}

function takePicture(scene: Phaser.Scene): Phaser.GameObjects.Container {
  const picture =
    idlePictures.pop() ??
    scene.add
      .container(0, 0, [
        addFieldShape(scene, "disc", 0, 0, 8, 0x9370db, 0.9),
        addFieldShape(scene, "ring", 0, 0, 13, 0xb0a0e0, 0.6),
      ])
      .setDepth(LAYER.ENEMY_SHOTS);
  return picture.setVisible(true);
}

/** The shots that one enemy has in the air. */
export class EnemyShots {
  readonly flying: EnemyProjectile[] = [];

  constructor(private readonly scene: Phaser.Scene) {}

  fire(
    from: { x: number; y: number },
    target: { x: number; y: number },
    speed: number,
    damage: number,
  ): void {
    const dx = target.x - from.x;
    const dy = target.y - from.y;
    const distance = Math.hypot(dx, dy);
    if (this.flying.length >= maxShots || distance === 0) return;
    this.flying.push({
      picture: takePicture(this.scene),
      worldX: from.x,
      worldY: from.y,
      vx: (dx / distance) * speed,
      vy: (dy / distance) * speed,
      distanceTraveled: 0,
      damage,
    });
  }

  update(elapsedMs: number, cameraX: number, cameraY: number): void {
    const seconds = elapsedMs / 1000;
    for (let i = this.flying.length - 1; i >= 0; i--) {
      const shot = this.flying[i]!;
      shot.worldX += shot.vx * seconds;
      shot.worldY += shot.vy * seconds;
      shot.distanceTraveled += Math.hypot(shot.vx, shot.vy) * seconds;
      if (shot.distanceTraveled > MAX_FLIGHT) this.remove(i);
      else shot.picture.setPosition(shot.worldX - cameraX, shot.worldY - cameraY);
    }
  }

  remove(index: number): void {
    const [shot] = this.flying.splice(index, 1);
    if (shot) idlePictures.push(shot.picture.setVisible(false));
  }

  clear(): void {
    while (this.flying.length > 0) this.remove(this.flying.length - 1);
  }
}
