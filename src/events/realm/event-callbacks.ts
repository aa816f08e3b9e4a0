import type { Point } from "../../combat/field";
import type { ChainEventDefinition, RealmEventDefinition } from "./event-types";

/** What whoever has created the manager may want to hear. */
export interface RealmEventManagerCallbacks {
  onEventStart?(event: RealmEventDefinition): void;
  onEventEnd?(event: RealmEventDefinition, success: boolean): void;
  /** In each frame; from 0 to 1. */
  onEventProgress?(event: RealmEventDefinition, progress: number): void;
  onResourceGain?(type: "lingshi" | "exp", amount: number): void;
  /** With the lines that tell what was given. */
  onRewardGiven?(event: RealmEventDefinition, lines: readonly string[]): void;
  onChainEventTrigger?(chain: ChainEventDefinition): void;
  /** Puts something to be picked up on the field. */
  spawnCollectible?(type: string, place: Point): void;
}
