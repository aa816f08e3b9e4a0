import { heal } from "../../combat/health";

/** HP that the worn pieces give back all the time, in whole points. */
export class Regeneration {
  private healed = 0;

  constructor(private readonly pointsPerSecond: number) {}

  update(elapsedMs: number): void {
    if (this.pointsPerSecond <= 0) return;
    this.healed += (this.pointsPerSecond * elapsedMs) / 1000;
    const points = Math.floor(this.healed);
    if (points === 0) return;
    this.healed -= points;
    heal(points);
  }
}
