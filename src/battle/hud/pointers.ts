import type Phaser from "phaser";
import { HeroArrow } from "../../combat/hero-arrow";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { paintTexture } from "../../ui/paint-texture";
import { polygon } from "../../ui/shapes";
import type { BattleScene } from "../battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Half the side of the textures, with the pointer's middle in theirs. */
const HALF = 24;
/** How far from the edge of the screen the boss's mark stays. */
const EDGE = 40;

interface Place {
  x: number;
  y: number;
}

const angleTo = ({ x, y }: Place): number => Math.atan2(y - HEIGHT / 2, x - WIDTH / 2);

/** Whether a place on the screen lies at least `margin` inside its edges; a negative margin reaches beyond them. */
const isWithin = ({ x, y }: Place, margin: number): boolean =>
  x >= margin && x <= WIDTH - margin && y >= margin && y <= HEIGHT - margin;

/** A red mark at the edge of the screen, where the boss is. */
export class BossPointer {
  private readonly marker: Phaser.GameObjects.Container;
  private readonly ring: Phaser.GameObjects.Image;

  constructor(private readonly scene: BattleScene) {
    paintTexture(scene, "bossPointer", 2 * HALF, 2 * HALF, (pen) => {
      // Long and notched, so that nobody takes a corner for the tip.
      polygon(pen, [HALF + 13, HALF, HALF - 9, HALF + 8, HALF - 4, HALF, HALF - 9, HALF - 8], 0xff3333);
      polygon(pen, [HALF + 13, HALF, HALF - 9, HALF - 8, HALF - 4, HALF], 0xffffff, 0.35);
    });
    this.ring = addFieldShape(scene, "ring", 0, 0, 32, 0xff3333);
    this.marker = scene.add
      .container(0, 0, [
        addFieldShape(scene, "glow", 0, 0, 60, 0xff3333, 0.7),
        addFieldShape(scene, "disc", 0, 0, 32, 0x0a0a1a, 0.8),
        scene.add.image(0, 0, "bossPointer"),
        this.ring,
      ])
      .setDepth(LAYER.BOSS_POINTER)
      .setVisible(false);
  }

  update(): void {
    const { scene, marker, ring } = this;
    const boss = scene.enemySpawner.getAdvancedBoss();
    if (!boss?.isAlive) {
      marker.setVisible(false);
      return;
    }
    const place = scene.hooks.worldToScreen(boss.worldX, boss.worldY);
    if (isWithin(place, EDGE)) {
      marker.setVisible(false);
      return;
    }
    const angle = angleTo(place);
    const x = WIDTH / 2 + Math.cos(angle) * (WIDTH / 2 - EDGE);
    const y = HEIGHT / 2 + Math.sin(angle) * (HEIGHT / 2 - EDGE);
    marker.setVisible(true).setPosition(x, Math.max(GameConfig.SAFE_AREA.TOP, y)).setRotation(angle);
    ring.setAlpha(0.5 + 0.3 * Math.sin(scene.clock.playTime / 300));
  }

  destroy(): void {
    this.marker.destroy();
  }
}

/** A golden arrow around the player, towards the beast of an event. */
export class BeastPointer {
  private readonly arrow: HeroArrow;

  constructor(private readonly scene: BattleScene) {
    this.arrow = new HeroArrow(scene, UI_COLORS.THEME.GOLD, LAYER.BEAST_POINTER);
  }

  update(): void {
    const { scene } = this;
    const id = scene.activeGoldenBeastId;
    const beast = id === null ? undefined : scene.enemySpawner.getEnemies().find((enemy) => enemy.id === id);
    const place = beast && scene.hooks.worldToScreen(beast.worldX, beast.worldY);
    if (!place || isWithin(place, -50)) {
      this.hide();
      return;
    }
    const far = Math.hypot(place.x - WIDTH / 2, place.y - HEIGHT / 2);
    this.arrow.point(angleTo(place), 0.38 * Math.min(WIDTH, HEIGHT), { far, texture: "enemy_golden_beast" });
  }

  hide(): void {
    this.arrow.hide();
  }

  destroy(): void {
    this.arrow.destroy();
  }
}
