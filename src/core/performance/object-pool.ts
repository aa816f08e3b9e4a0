/**
 * Reuses short-lived things, last released first handed out. The pool destroys only what doesn't fit in it;
 * whatever else must be freed, its owner frees through `drain`.
 */
export class ObjectPool<T extends object> {
  private readonly idle: T[] = [];
  private readonly active = new Set<T>();

  constructor(
    private readonly create: () => T,
    private readonly reset: (object: T) => void,
    initialSize = 10,
    private readonly maxSize = 100,
    private readonly discard?: (object: T) => void,
  ) {
    for (let i = 0; i < initialSize; i++) this.idle.push(create());
  }

  acquire(): T {
    const object = this.idle.pop() ?? this.create();
    this.active.add(object);
    return object;
  }

  /** Does nothing with an object that isn't handed out. */
  release(object: T): void {
    if (!this.active.delete(object)) return;
    try {
      this.reset(object);
    } catch {
      // A half-built object is still reusable: whoever takes it sets it up anew.
    }
    if (this.idle.length < this.maxSize) this.idle.push(object);
    else this.discard?.(object);
  }

  releaseAll(objects: readonly T[]): void {
    for (const object of objects) this.release(object);
  }

  releaseAllActive(): void {
    this.releaseAll(this.getActive());
  }

  /** A list of its own: the pool may change while somebody goes through it. */
  getActive(): T[] {
    return [...this.active];
  }

  forEachActive(callback: (object: T) => void): void {
    for (const object of this.getActive()) callback(object);
  }

  /** Gives up idle objects until at most so many are left. */
  shrink(count: number): void {
    for (const object of this.idle.splice(Math.max(0, count))) this.discard?.(object);
  }

  warmup(count: number): void {
    const missing = Math.min(count, this.maxSize) - this.idle.length;
    for (let i = 0; i < missing; i++) this.idle.push(this.create());
  }

  /** Forgets every object, without resetting or freeing any. */
  clear(): void {
    this.idle.length = 0;
    this.active.clear();
  }

  /** Hands every object, idle or not, to `free` and forgets them all. */
  drain(free: (object: T) => void): void {
    const all = [...this.idle, ...this.active];
    this.clear();
    for (const object of all) free(object);
  }

  get size(): number {
    return this.idle.length;
  }

  get capacity(): number {
    return this.maxSize;
  }

  get activeCount(): number {
    return this.active.size;
  }
}
