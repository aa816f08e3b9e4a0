/** One wait after the other, exact to the millisecond however long the frames are. */
export class Waiting {
  private left = 0;
  private next: (() => void) | undefined;

  wait(ms: number, next: () => void): void {
    this.left = ms;
    this.next = next;
  }

  update(ms: number): void {
    let spent = ms;
    while (this.next && this.left <= spent) {
      spent -= this.left;
      this.end();
    }
    this.left -= spent;
  }

  /** What it waits for comes now. */
  end(): void {
    const { next } = this;
    this.next = undefined;
    next?.();
  }

  cancel(): void {
    this.next = undefined;
  }
}
