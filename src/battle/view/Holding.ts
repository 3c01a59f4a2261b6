/** Things of one kind that are held by name. */
export class Holding {
  /** Name → its load. */
  private readonly held = new Map<string, Promise<void>>();

  constructor(
    private readonly load: (name: string) => Promise<void>,
    private readonly release: (name: string) => void,
  ) {}

  /** From now on holds these and no others; the promise ends when all of them are there. */
  async hold(names: Iterable<string>): Promise<void> {
    const wanted = new Set(names);
    for (const [name, loaded] of this.held) {
      if (wanted.has(name)) continue;
      this.held.delete(name);
      // What is still on its way can only be given back when it has come.
      loaded.then(() => this.release(name));
    }
    for (const name of wanted) if (!this.held.has(name)) this.held.set(name, this.load(name));
    await Promise.all(this.held.values());
  }
}
