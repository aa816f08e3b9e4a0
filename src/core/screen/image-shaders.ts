import Phaser from "phaser";
import { GameLogger } from "../logger";
import { nextTurn } from "../time";
import { giveUpChip } from "./without-chip";

const log = GameLogger.create("Screen");

/**
 * The engine has a shader for each number of textures that it can draw at once, and builds it when it first needs one:
 * half of the title's first picture would be spent on that. Here they are built while the loading bar stands full.
 */
export async function buildImageShaders({ renderer }: Phaser.Game): Promise<void> {
  if (!(renderer instanceof Phaser.Renderer.WebGL.WebGLRenderer)) return;
  const images = renderer.renderNodes.getNode("BatchHandlerQuad");
  if (!(images instanceof Phaser.Renderer.WebGL.RenderNodes.BatchHandlerQuad)) return;
  for (let textures = 1; textures < renderer.maxTextures; textures++) {
    await nextTurn();
    images.finalizeTextureCount(textures);
    try {
      images.programManager.getCurrentProgramSuite();
    } catch (error) {
      if (renderer.gl.isContextLost()) return;
      log.warn("著色器編譯失敗", error);
      giveUpChip();
      return;
    }
  }
}
