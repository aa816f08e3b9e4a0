/**
 * Takes progress by id and value through one shared instance, storing nothing.
 */
export class AchievementSystem {
  setProgress(_id: string, _value: number): void {}
}

export const achievementSystem = new AchievementSystem();
