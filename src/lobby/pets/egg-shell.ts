import type Phaser from "phaser";
import { setTextureScale } from "../../core/screen/density";
import { around } from "../../effects/flicker";
import { line, type Pen } from "../../ui/shapes";

const CRACKS = 7;
const STEPS = 4;
/** Half the shell's width and height, as shares of its picture's side. */
const REACH = { x: 0.33, y: 0.43 };
/** Shards fly too fast to be looked at closely. */
const SHARD_SCALE = 1.5;

type Point = readonly [x: number, y: number];

interface Shard {
  readonly texture: string;
  /** Where it flies. */
  readonly angle: number;
}

/** The way an egg breaks: cracks run from its middle to its rim, and the pieces between them are its shards. */
export class EggShell {
  private readonly cracks: readonly (readonly Point[])[];
  private readonly angles: readonly number[];

  /** `side` is that of the egg's picture; places are about its middle. */
  constructor(private readonly side: number) {
    this.angles = Array.from({ length: CRACKS }, (_, i) => ((i + around(0.3)) / CRACKS) * Math.PI * 2);
    this.cracks = this.angles.map((angle) =>
      Array.from({ length: STEPS + 1 }, (_, step): Point => {
        const bend = step === 0 ? 0 : around(0.22);
        // An egg is narrower at its top.
        const slim = 1 - 0.25 * Math.max(0, -Math.sin(angle));
        const reach = (side * step) / STEPS;
        return [Math.cos(angle + bend) * REACH.x * slim * reach, Math.sin(angle + bend) * REACH.y * reach];
      }),
    );
  }

  /** The cracks, grown to a share of their length. Light comes out of them. */
  draw(pen: Pen, share: number): void {
    pen.clear();
    const points = 1 + Math.ceil(STEPS * share);
    const shown = this.cracks.slice(0, Math.ceil(CRACKS * Math.min(1, share + 0.2)));
    for (const [width, color, alpha] of [
      [9, 0xffd700, 0.22],
      [5, 0x2a1420, 0.9],
      [2, 0xfff2b0, 1],
    ] as const)
      for (const crack of shown) line(pen, crack.slice(0, points).flat(), width, color, alpha);
  }

  /** Cuts the picture along its cracks. Whoever takes the textures removes them. */
  shatter(scene: Phaser.Scene, picture: string): Shard[] {
    const source = scene.textures.get(picture).getSourceImage() as CanvasImageSource;
    return this.cracks.flatMap((crack, i) => {
      const next = this.cracks[(i + 1) % CRACKS]!;
      const texture = `${picture}_shard${i}`;
      const canvas = document.createElement("canvas");
      canvas.width = canvas.height = Math.ceil(this.side * SHARD_SCALE);
      const context = canvas.getContext("2d");
      if (!context) return [];
      context.scale(SHARD_SCALE, SHARD_SCALE);
      context.translate(this.side / 2, this.side / 2);
      context.beginPath();
      // Past the rim, so that the outline belongs to the piece.
      const beyond = (way: readonly Point[]): Point => [way[STEPS]![0] * 1.6, way[STEPS]![1] * 1.6];
      for (const [x, y] of [...crack, beyond(crack), beyond(next), ...[...next].reverse()])
        context.lineTo(x, y);
      context.clip();
      context.drawImage(source, -this.side / 2, -this.side / 2, this.side, this.side);
      const made = scene.textures.addCanvas(texture, canvas);
      if (!made) return [];
      setTextureScale(made, SHARD_SCALE);
      const end = i + 1 < CRACKS ? this.angles[i + 1]! : this.angles[0]! + Math.PI * 2;
      return [{ texture, angle: (this.angles[i]! + end) / 2 }];
    });
  }
}
