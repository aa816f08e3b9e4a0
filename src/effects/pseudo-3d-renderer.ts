import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig, type RealmId } from "../core/config";
import { blendColors } from "../core/screen/blend-colors";
import { tintOf } from "../ui/sheet";
import { EntityShadow } from "./entity-shadow";
import { PSEUDO3D_REALM_CONFIG, type RealmGround } from "./ground-catalogue";
import { GroundDrift } from "./ground-drift";
import { drawGrid } from "./ground-grid";
import { GroundInk } from "./ground-ink";
import { SCREEN_MARGIN as MARGIN, ShapeLayer } from "./shape-layer";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** The grid breathes by a slow clock of its own. */
const GRID_CLOCK = 1 / 3;

const PRESENCE = { SHARE: 1 / 3, MS: 700 };
const VIOLET = 0x5b2a9d;

/** From the top of the screen to its foot, so many layers lie over each other. */
const DEPTH_STEPS = 10;

interface StandingEntity {
  readonly gameObject: { setDepth(depth: number): unknown; setScale?(scale: number): unknown };
  readonly screenY: number;
  readonly baseDepth: number;
}

const brighter = (color: number, factor: number): number =>
  [16, 8, 0].reduce(
    (sum, shift) => sum | (Math.min(255, Math.round(((color >> shift) & 0xff) * factor)) << shift),
    0,
  );

/** The battlefield's ground: a dark plain with depth, calm enough that whoever stands on it is seen at a glance. */
export class Pseudo3DRenderer {
  private readonly back: ShapeLayer;
  private readonly lines: ShapeLayer;
  private readonly air: ShapeLayer;
  private ink!: GroundInk;
  /** For whoever wants one under their feet. */
  readonly shadows: EntityShadow;
  private ground!: RealmGround;
  private drift: readonly GroundDrift[] = [];
  private inkColor = 0;
  /** Of the one whose presence the ground feels, and how much: it comes and goes within a second or two. */
  private presence = { color: 0, share: 0 };
  private gridClock = 0;
  private clock = 0;

  constructor(
    private readonly scene: BattleScene,
    realm: RealmId,
    private bgColor: number,
    private gridColor: number,
  ) {
    this.shadows = new EntityShadow(scene, PSEUDO3D_REALM_CONFIG[realm].shadow);
    this.back = new ShapeLayer(scene, LAYER.PLAIN);
    this.lines = new ShapeLayer(scene, LAYER.PLAIN_LINES);
    this.air = new ShapeLayer(scene, LAYER.PLAIN_AIR);
    this.setRealm(realm, bgColor, gridColor);
    // The first picture has it all: ground under the feet, and the light on the player.
    this.drawGround(0, scene.cameraX, scene.cameraY);
    this.update(0, scene.cameraX, scene.cameraY, WIDTH / 2, HEIGHT / 2);
  }

  setRealm(realm: RealmId, bgColor: number, gridColor: number): void {
    this.ground = PSEUDO3D_REALM_CONFIG[realm];
    this.shadows.setConfig(this.ground.shadow);
    this.bgColor = bgColor;
    this.gridColor = gridColor;
    // Lines that lean don't follow a step up or down: stones between them would slide.
    this.ink = new GroundInk(this.scene, this.ground.grid.strength > 0 ? "earth" : "pavement");
    this.inkColor = blendColors(brighter(gridColor, 3), VIOLET, 0.15);
    this.drift = this.ground.drift.map((layer) => new GroundDrift(layer));
  }

  /** The lines, for the time that has passed. */
  drawGround(elapsedMs: number, cameraX: number, cameraY: number): void {
    this.gridClock += elapsedMs * GRID_CLOCK;
    drawGrid(this.lines.clear(), this.ground.grid, this.gridColor, cameraX, cameraY, this.gridClock);
  }

  /** The plain, what drifts over it, the fog ahead and the light, which stands at the given place of the screen. */
  update(elapsedMs: number, cameraX: number, cameraY: number, lightX: number, lightY: number): void {
    this.clock += elapsedMs;
    const { back, air, bgColor } = this;
    back.clear();
    const near = tintOf(bgColor, 1);
    const far = tintOf(blendColors(bgColor, 0x000000, 0.45), 1);
    back.shade(-MARGIN, -MARGIN, WIDTH + 2 * MARGIN, HEIGHT + 2 * MARGIN, far, near);
    this.ink.draw(back, cameraX, cameraY, this.feelBoss(elapsedMs), 0.8);
    for (const drift of this.drift) drift.draw(back, cameraX, cameraY, this.clock);

    air.clear();
    this.drawLight(lightX, lightY);
    this.drawFog();
  }

  /** Who stands further down lies over the others and looks larger, where the realm has depth. */
  updateEntities(entities: readonly StandingEntity[]): void {
    const { depth } = this.ground;
    if (!depth) return;
    const [top, foot] = depth.scaleRange;
    for (const { gameObject, screenY, baseDepth } of entities) {
      const share = screenY / HEIGHT;
      gameObject.setDepth(baseDepth + DEPTH_STEPS * share);
      gameObject.setScale?.(top + (foot - top) * Math.max(0, Math.min(1, share)));
    }
  }

  /** While a boss lives the ground leans towards its colour. */
  private feelBoss(elapsedMs: number): number {
    const { presence } = this;
    const boss = this.scene.enemySpawner?.getAdvancedBoss();
    const isThere = boss?.isAlive ?? false;
    if (boss && isThere) presence.color = boss.config.color;
    presence.share +=
      ((isThere ? PRESENCE.SHARE : 0) - presence.share) * (1 - Math.exp(-elapsedMs / PRESENCE.MS));
    return blendColors(this.inkColor, presence.color, presence.share);
  }

  private drawLight(x: number, y: number): void {
    const { light } = this.ground;
    if (!light) return;
    const swell = light.pulse ? 1 + 0.15 * Math.sin((this.clock / 1000 / light.pulse) * 2 * Math.PI) : 1;
    this.air.stamp("glow", x, y, 2 * light.radius * swell, light.color, light.alpha * swell);
  }

  private drawFog(): void {
    const { fog } = this.ground;
    if (!fog) return;
    const top = tintOf(fog.color, fog.topAlpha);
    this.air.shade(-MARGIN, -MARGIN, WIDTH + 2 * MARGIN, MARGIN, top);
    this.air.shade(-MARGIN, 0, WIDTH + 2 * MARGIN, HEIGHT * fog.heightRatio, top, tintOf(fog.color, 0));
  }

  destroy(): void {
    for (const layer of [this.back, this.lines, this.air]) layer.destroy();
  }
}
