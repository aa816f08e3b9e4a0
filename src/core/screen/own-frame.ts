import Phaser from "phaser";
import { GameLogger } from "../logger";

const { PRE_UPDATE, SHUTDOWN } = Phaser.Scenes.Events;
const log = GameLogger.create("ownFrame");

type Work = () => void;
/** Of each scene what is still to be done, the longest waiting first. */
const plans = new WeakMap<Phaser.Scene, Work[]>();

/**
 * Gives a piece of work one of the next frames to itself. What comes up at once needn't be built at once: a fight never
 * stops for its cards, and while they fade in nobody sees that the last one is a moment younger. What the scene hasn't
 * done by its end is forgotten.
 */
export function inOwnFrame(scene: Phaser.Scene, work: Work): void {
  const plan = plans.get(scene) ?? beginPlan(scene);
  plan.push(work);
}

function beginPlan(scene: Phaser.Scene): Work[] {
  const plan: Work[] = [];
  plans.set(scene, plan);
  scene.events.on(PRE_UPDATE, doNext, plan);
  scene.events.once(SHUTDOWN, () => {
    plans.delete(scene);
    scene.events.off(PRE_UPDATE, doNext, plan);
  });
  return plan;
}

function doNext(this: Work[]): void {
  try {
    this.shift()?.();
  } catch (error) {
    log.error("畫面工作失敗:", error);
  }
}
