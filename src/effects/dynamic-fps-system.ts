import type Phaser from "phaser";

export class DynamicFPSSystem {
  constructor(protected readonly scene: Phaser.Scene) {}

  update(_time: number, _elapsedMs: number): void {}
  /** Gives the screens after the battle their full rate back. */
  destroy(): void {}
}
