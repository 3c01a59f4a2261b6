/** First in, first out. */
export class Queue<T> {
  private readonly _items: T[] = [];

  /** How many wait. */
  get size(): number {
    return this._items.length;
  }

  /** Adds one at the back. */
  enqueue(item: T): void {
    this._items.push(item);
  }

  /** Takes the oldest; nothing when none waits. */
  dequeue(): T | undefined {
    return this._items.shift();
  }

  /** Forgets all. */
  clear(): void {
    this._items.length = 0;
  }
}
