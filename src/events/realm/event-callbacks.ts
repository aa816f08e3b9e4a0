import type { Point } from "../../combat/field";
import type { ChainEventDefinition, RealmEvent } from "./event-types";

/** What whoever has created the manager may want to hear. */
export interface RealmEventManagerCallbacks {
  onEventStart?(event: RealmEvent): void;
  onEventEnd?(event: RealmEvent, success: boolean): void;
  /** In each frame; from 0 to 1. */
  onEventProgress?(event: RealmEvent, progress: number): void;
  onResourceGain?(type: "lingshi" | "exp", amount: number): void;
  /** With the lines that tell what was given. */
  onRewardGiven?(event: RealmEvent, lines: readonly string[]): void;
  onChainEventTrigger?(chain: ChainEventDefinition): void;
  /** Puts something to be picked up on the field. */
  spawnCollectible?(type: string, place: Point): void;
}
