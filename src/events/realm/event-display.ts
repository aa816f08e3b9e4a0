import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { hudRows, LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { addLabel } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import type { Point } from "./event-field";
import type { EventRun } from "./event-run";
import type { EventSummary } from "./event-types";

/** Milliseconds for reading what an event has brought. */
const SUMMARY_MS = 2500;

/** What a player sees of an event besides its marks in the world: what to do, how long, what it has brought. */
export class EventDisplay {
  private readonly line: Phaser.GameObjects.Text;
  private readonly write: (text: string) => void;

  constructor(private readonly scene: BattleScene) {
    this.line = addLabel(scene, GameConfig.GAME_WIDTH / 2, hudRows().fieldTop, "", { size: "SM" })
      .setDepth(LAYER.HUD)
      .setVisible(false);
    this.write = onChange((text: string) => this.line.setText(text));
  }

  /** In each frame of an event. */
  show(run: EventRun): void {
    this.line.setVisible(true);
    this.write(run.task());
  }

  /** Where something waits. */
  place: Point | undefined;

  /** An arrow around the hero to where something waits; without a place there is none. */
  pointTo(place: Point | undefined): void {
    this.place = place;
  }

  hide(): void {
    this.line.setVisible(false);
    this.pointTo(undefined);
  }

  /** `onRead` is called when it has been read. */
  summarize({ title, lines }: EventSummary, onRead: () => void): void {
    this.write([title, ...lines].join("\n"));
    this.line.setVisible(true);
    this.scene.time.delayedCall(SUMMARY_MS, () => {
      this.hide();
      onRead();
    });
  }

  destroy(): void {
    this.line.destroy();
  }
}
