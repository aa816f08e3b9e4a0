import type Phaser from "phaser";

export class TutorialSystem {
  bindScene(_scene: Phaser.Scene): void {}
  isCompleted(_sequenceId: string): boolean {
    return true;
  }
  isRunning(): boolean {
    return false;
  }
  startSequence(_sequenceId: string): boolean {
    return false;
  }
  skip(): void {}
  destroy(): void {}
}

export const tutorialSystem = new TutorialSystem();
