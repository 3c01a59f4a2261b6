/** Remembers who waits for which answer of the server. */
export class Waiting<Answer> {
  private readonly _callbacks = new Map<string, ((answer: Answer) => void)[]>();

  add(key: string, callback: (answer: Answer) => void): void {
    this._callbacks.set(key, [...(this._callbacks.get(key) ?? []), callback]);
  }

  /** Gives the answer to all who wait for it. */
  answer(key: string, answer: Answer): void {
    const callbacks = this._callbacks.get(key) ?? [];
    this._callbacks.delete(key);
    for (const callback of callbacks) callback(answer);
  }
}
