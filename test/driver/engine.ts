import type Phaser from "phaser";

/** What the driver needs of the engine beyond its public side. */

export const activeScenes = (game: Phaser.Game): Phaser.Scene[] => game.scene.getScenes(true);

/** Updates without drawing, and leaves the cameras as a drawn frame would. */
export function stepUnseen(game: Phaser.Game, time: number, frameMs: number): void {
  game.headlessStep(time, frameMs);
  for (const scene of activeScenes(game))
    for (const camera of scene.cameras.cameras) (camera as unknown as { preRender(): void }).preRender();
}

/** How many objects the last drawn frame held. */
export function countDrawn(game: Phaser.Game): number {
  const cameras = activeScenes(game).flatMap((scene) => scene.cameras.cameras);
  return cameras.reduce(
    (sum, camera) => sum + (camera as unknown as { renderList: unknown[] }).renderList.length,
    0,
  );
}

/** The engine sorts what a pointer hits by the order in which it was drawn: this gives the order without drawing. */
export function listAsDrawn(game: Phaser.Game): void {
  for (const scene of activeScenes(game)) {
    scene.children.depthSort();
    for (const camera of scene.cameras.cameras) {
      const list = (camera as unknown as { renderList: Phaser.GameObjects.GameObject[] }).renderList;
      list.length = 0;
      const add = (object: Phaser.GameObjects.GameObject): void => {
        if (!object.willRender(camera)) return;
        const { list: children } = object as unknown as { list?: Phaser.GameObjects.GameObject[] };
        if (children) for (const child of children) add(child);
        else list.push(object);
      };
      for (const child of scene.children.getChildren()) add(child);
    }
  }
}

/** Keeps the loaders going, which a frame would do, and names the files that are still on their way. */
export function updateLoaders(game: Phaser.Game): string[] {
  return game.scene.scenes.flatMap(({ load }) => {
    if (!load?.isLoading()) return [];
    (load as unknown as { update(): void }).update();
    const files = [...load.list, ...load.inflight, ...load.queue].map(({ key }) => String(key));
    return files.length > 0 ? files : ["the loader itself"];
  });
}

/** A label that can be read on the screen, with its place in canvas pixels. */
export interface SeenText {
  text: string;
  x: number;
  y: number;
  scene: string;
}

export function seenTexts(game: Phaser.Game): SeenText[] {
  const seen: SeenText[] = [];
  const { width, height } = game.canvas;
  for (const scene of activeScenes(game)) {
    const camera = scene.cameras.main;
    const visit = (object: Phaser.GameObjects.GameObject, alpha: number): void => {
      const shown = object as unknown as Phaser.GameObjects.Text & { list?: Phaser.GameObjects.GameObject[] };
      const total = alpha * (shown.alpha ?? 1);
      if (!object.willRender(camera) || total < 0.05) return;
      if (shown.list) for (const child of shown.list) visit(child, total);
      if (typeof shown.text !== "string" || shown.text.trim() === "") return;
      const box = shown.getBounds();
      const x = (box.centerX - camera.scrollX * shown.scrollFactorX) * camera.zoom;
      const y = (box.centerY - camera.scrollY * shown.scrollFactorY) * camera.zoom;
      if (x >= 0 && y >= 0 && x <= width && y <= height)
        seen.push({ text: shown.text, x, y, scene: scene.scene.key });
    };
    scene.children.depthSort();
    for (const child of scene.children.getChildren()) visit(child, 1);
  }
  return seen;
}

/** A phone takes the graphics context away for a moment and gives a new one. */
export async function renewContext({ canvas, renderer }: Phaser.Game): Promise<void> {
  const context = (renderer as Phaser.Renderer.WebGL.WebGLRenderer).gl.getExtension("WEBGL_lose_context")!;
  const happens = (event: string) =>
    new Promise((done) => canvas.addEventListener(event, done, { once: true }));
  const lost = happens("webglcontextlost");
  context.loseContext();
  await lost;
  await new Promise((done) => setTimeout(done));
  const restored = happens("webglcontextrestored");
  context.restoreContext();
  await restored;
}
