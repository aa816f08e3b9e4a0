import Phaser from "phaser";

const { prototype } = Phaser.Renderer.WebGL.Wrappers.WebGLTextureWrapper;
const { createResource } = prototype;

function paint(image: HTMLImageElement): HTMLCanvasElement {
  const canvas = document.createElement("canvas");
  canvas.width = image.width;
  canvas.height = image.height;
  // The processor paints it, or the graphics chip would have to give it back first.
  canvas.getContext("2d", { willReadFrequently: true })?.drawImage(image, 0, 0);
  return canvas;
}

/**
 * Firefox hands a vector picture to the graphics chip with all that is half transparent too dark. A canvas with the same
 * picture arrives as it is.
 */
prototype.createResource = function () {
  const { pixels } = this;
  const canvas = pixels instanceof HTMLImageElement && paint(pixels);
  if (canvas) this.pixels = canvas;
  createResource.call(this);
  this.pixels = pixels;
  // Only the graphics chip keeps what was painted.
  if (canvas) canvas.width = canvas.height = 0;
};
