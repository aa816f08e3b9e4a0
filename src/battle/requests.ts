/** What realm events and secrets ask of a battle. */
import type Phaser from "phaser";
import type { EventTheme } from "../events/realm/event-types";

export interface GoldenBeastRequest {
  x: number;
  y: number;
  speedMultiplier?: number;
  hpScale?: number;
  beastVisual?: string;
  beastColor?: number;
}

export interface OfferedOption {
  id: string;
  label: string;
  description?: string;
}

/** What a realm event asks the player. */
export interface ChoiceEvent {
  id: string;
  name: string;
  choices?: {
    /** Stands above the words, so high as `PICTURE_HEIGHT` of the panel. */
    picture?: (scene: Phaser.Scene) => Phaser.GameObjects.Container;
    scene_description: string;
    /** What the immortal says to it, or what there is to do. */
    remark?: string | undefined;
    /** What the last answer has brought. */
    gains?: string;
    /** The options come so much later: first there is something to read. */
    waitMs?: number;
    options: readonly OfferedOption[];
  };
}

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    /** The event goes on when `onComplete` is called. */
    "realmEvent:introRequest": [
      intro: { eventName: string; eventTheme: EventTheme; immortalLine: string; onComplete?: () => void },
    ];
    "realmEvent:outroRequest": [outro: { eventName: string; success: boolean; immortalLine: string }];
    "realm:choice_event": [event: ChoiceEvent];
    "realm:choice_result": [answer: { eventId: string; choiceId: string }];
    "minigame:request_golden_beast": [beast: GoldenBeastRequest];
    "minigame:golden_beast_killed": [];
    "minigame:golden_beast_event_ended": [];
    /** A skill choice, with a probability from 0 to 1, else surely. */
    "skill:upgrade_choice": [chance?: { probability?: number }];
    "reward:gained": [reward: { type: string; amount: number }];
    "immortal:talk": [speech: { text: string; duration: number; type?: string }];

    "player:control_invert": [isInverted: boolean];
    "player:screen_filter": [filter: { filter_type?: string; enabled?: boolean }];

    "easterEgg:healPlayer": [heal: { amount?: number; source?: string }];
    "easterEgg:stunNearest": [stun: { duration?: number; visualEffect?: string }];
    /** `bonus` in percent. */
    "easterEgg:dropBoost": [boost: { bonus?: number; duration?: number }];
  }
}
