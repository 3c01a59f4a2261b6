/** Remembers who waits for which answer of the server. */
export class Waiting<Answer> {
  private readonly callbacks = new Map<string, ((answer: Answer) => void)[]>();

  add(key: string, callback: (answer: Answer) => void): void {
    this.callbacks.set(key, [...(this.callbacks.get(key) ?? []), callback]);
  }

  /** Gives the answer to all who wait for it. */
  answer(key: string, answer: Answer): void {
    const callbacks = this.callbacks.get(key) ?? [];
    this.callbacks.delete(key);
    for (const callback of callbacks) callback(answer);
  }
}
