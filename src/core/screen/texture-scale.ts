import type Phaser from "phaser";

/**
 * Tells the engine that a texture was painted with `scale` texels for each logical pixel, so that images of it
 * have their logical size.
 */
export function setTextureScale(texture: Phaser.Textures.Texture, scale: number): void {
  for (const source of texture.source) source.resolution = scale;
  for (const name of Object.keys(texture.frames)) {
    const frame = texture.get(name);
    const { sourceSize } = (frame as unknown as { data: { sourceSize: { w: number; h: number } } }).data;
    sourceSize.w = frame.cutWidth / scale;
    sourceSize.h = frame.cutHeight / scale;
  }
}
