/** First in, first out. */
export class Queue<T> {
  private readonly items: T[] = [];

  /** How many wait. */
  get size(): number {
    return this.items.length;
  }

  /** Adds one at the back. */
  enqueue(item: T): void {
    this.items.push(item);
  }

  /** Takes the oldest; nothing when none waits. */
  dequeue(): T | undefined {
    return this.items.shift();
  }

  /** Forgets all. */
  clear(): void {
    this.items.length = 0;
  }
}
