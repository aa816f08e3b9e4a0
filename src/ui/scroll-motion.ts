/** How a list moves under a thumb and after it: it follows, glides on, and gives a little at its ends. */

/** Milliseconds in which a glide loses about two thirds of its speed. */
const GLIDE = 325;
/** How firmly an end pulls the list back. */
const PULL = 0.02;
/** How much of a pull beyond an end shows. */
const GIVE = 0.55;
/** The stretch of the thumb's way that gives the speed at which the list glides on. */
const MEMORY_MS = 100;
const SLOWEST = 0.02;
/** Below this the rows look still: a finger that comes down means one of them. */
const CREEP = 0.1;

export class ScrollMotion {
  /** Pixels of the content that lie above the window; beyond the ends for moments only. */
  offset = 0;
  private length = 0;
  private speed = 0;
  private held = false;
  /** Where the thumb wants the list, without regard to the ends. */
  private wanted = 0;
  private trail: { ms: number; distance: number }[] = [];

  constructor(private readonly window: number) {}

  get furthest(): number {
    return Math.max(0, this.length - this.window);
  }

  get isMoving(): boolean {
    return this.speed !== 0 || this.offset !== this.nearest;
  }

  get isGliding(): boolean {
    return Math.abs(this.speed) > CREEP || this.offset !== this.nearest;
  }

  private get nearest(): number {
    return Math.min(Math.max(this.offset, 0), this.furthest);
  }

  /** Content that has become shorter is followed at once. */
  setLength(length: number): void {
    if (length === this.length) return;
    this.length = length;
    if (!this.held) this.offset = this.nearest;
  }

  jump(offset: number): void {
    this.offset = offset;
    this.offset = this.nearest;
    this.speed = 0;
  }

  grab(): void {
    const beyond = this.offset - this.nearest;
    const share = Math.min(0.99, Math.abs(beyond) / this.window);
    const stretched = (this.window / GIVE) * (1 / (1 - share) - 1);
    this.wanted = this.nearest + Math.sign(beyond) * stretched;
    this.held = true;
    this.speed = 0;
    this.trail = [];
  }

  /** The thumb has moved down by so much. */
  drag(distance: number): void {
    if (!this.held || this.furthest === 0) return;
    this.wanted -= distance;
    const end = Math.min(Math.max(this.wanted, 0), this.furthest);
    const beyond = this.wanted - end;
    const shown = this.window * (1 - 1 / ((Math.abs(beyond) * GIVE) / this.window + 1));
    this.offset = end + Math.sign(beyond) * shown;
    this.trail.push({ ms: 0, distance });
  }

  letGo(): void {
    if (!this.held) return;
    this.held = false;
    let ms = 0;
    let distance = 0;
    for (const step of this.trail) {
      ms += step.ms;
      distance += step.distance;
    }
    const speed = ms > 0 ? -distance / ms : 0;
    this.speed = Math.abs(speed) > SLOWEST ? speed : 0;
  }

  step(ms: number): void {
    if (this.held) {
      this.trail.push({ ms, distance: 0 });
      let time = this.trail.reduce((sum, step) => sum + step.ms, 0);
      while (time > MEMORY_MS) time -= this.trail.shift()?.ms ?? time;
      return;
    }
    if (!this.isMoving) return;

    const end = this.nearest;
    const beyond = this.offset - end;
    if (beyond === 0) {
      const rest = Math.exp(-ms / GLIDE);
      this.offset += this.speed * GLIDE * (1 - rest);
      this.speed *= rest;
      if (Math.abs(this.speed) < SLOWEST) this.speed = 0;
      return;
    }
    // A spring that comes back without swinging.
    const rest = Math.exp(-PULL * ms);
    const push = this.speed + PULL * beyond;
    this.offset = end + (beyond + push * ms) * rest;
    this.speed = (this.speed - PULL * push * ms) * rest;
    if (Math.abs(this.offset - end) < 0.3 && Math.abs(this.speed) < SLOWEST) this.jump(end);
  }
}
