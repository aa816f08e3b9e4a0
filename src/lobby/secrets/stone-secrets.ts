import { type AchievementSystem, achievementSystem } from "../../account/achievements/achievement-system";
import { type EventArgs, type EventBus, eventBus } from "../../core/bus/event-bus";

const SECRETS = {
  hoarder: { spent: "ee_hoarder_done", isReached: (stones: number) => stones >= 9999 },
  sevenEleven: { spent: "ee_seven_eleven_done", isReached: (stones: number) => stones === 711 },
} as const;

export type StoneSecret = keyof typeof SECRETS;

/** Surprises for a certain number of spirit stones. Whoever reaches it away from home has missed the show. */
export class StoneSecrets {
  /** Shows a secret, where there is somebody to see it. */
  stage: ((secret: StoneSecret) => void) | undefined;

  constructor(
    private readonly bus: EventBus,
    private readonly achievements: AchievementSystem,
  ) {
    bus.on("inventory:currencyChanged", this.onChange);
  }

  private readonly onChange = ({ type, total }: EventArgs<"inventory:currencyChanged">[0]): void => {
    if (type === "spiritStones") this.look(total);
  };

  destroy(): void {
    this.bus.off("inventory:currencyChanged", this.onChange);
    this.stage = undefined;
  }

  private look(stones: number): void {
    for (const secret of Object.keys(SECRETS) as StoneSecret[]) {
      const { spent, isReached } = SECRETS[secret];
      if (!isReached(stones) || this.achievements.getMeta(spent)) continue;
      this.achievements.setMeta(spent, true);
      this.stage?.(secret);
    }
  }
}

/** Listens from the game's start, in every scene. */
export const stoneSecrets = new StoneSecrets(eventBus, achievementSystem);
