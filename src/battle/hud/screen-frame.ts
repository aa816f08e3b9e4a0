import Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { paintTexture } from "../../ui/paint-texture";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

interface FrameLook {
  /** Lines from the edge inwards, each paler than the one before. */
  lines: number;
  lineWidth: number;
  /** Of the outermost line. */
  alpha: number;
}

/** A glow along the edges of the screen: four images of one small strip, so that it may pulse for nothing. */
export class ScreenFrame extends Phaser.GameObjects.Container {
  private readonly edges: readonly Phaser.GameObjects.Image[];

  constructor(scene: Phaser.Scene, look: FrameLook, color: number) {
    super(scene);
    const key = frameTexture(scene, look);
    const edge = (x: number, y: number, length: number, angle: number) => {
      const image = scene.add.image(x, y, key).setOrigin(0, 0).setAngle(angle).setTint(color);
      return image.setScale(length / image.width, 1);
    };
    this.edges = [
      edge(0, 0, WIDTH, 0),
      edge(WIDTH, 0, HEIGHT, 90),
      edge(WIDTH, HEIGHT, WIDTH, 180),
      edge(0, HEIGHT, HEIGHT, -90),
    ];
    this.add([...this.edges]);
    scene.add.existing(this);
  }

  /** So many pixels from each edge inwards. */
  reachIn(pixels: number): this {
    for (const edge of this.edges) edge.scaleY = pixels / edge.height;
    return this;
  }
}

function frameTexture(scene: Phaser.Scene, { lines, lineWidth, alpha }: FrameLook): string {
  const key = `screenFrame:${lines}x${lineWidth}a${alpha}`;
  paintTexture(scene, key, 2, lines * lineWidth, (pen) => {
    for (let i = 0; i < lines; i++)
      pen.fillStyle(0xffffff, alpha * (1 - i / lines)).fillRect(0, i * lineWidth, 2, lineWidth);
  });
  return key;
}
