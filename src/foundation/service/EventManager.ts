/** Takes the arguments that its event carries. A method type, so that a handler may name their types. */
export type Handler = { call(...args: unknown[]): void }["call"];

interface Listener {
  handler: Handler;
  owner: object;
  active: boolean;
}

/** The bus on which every change of the game's state is announced by name. */
export class EventManager {
  /** The one bus of the run. */
  static readonly Instance = new EventManager();

  /** Lists are replaced, never changed, so that `emit` can walk one while handlers come and go. */
  private listeners = new Map<string, Listener[]>();

  /** Calls the owner's handler at each event of that name, in the order of subscription; a second time adds nothing. */
  on(name: string, handler: Handler, owner: object) {
    const listeners = this.listeners.get(name) ?? [];
    if (listeners.some((one) => one.handler === handler && one.owner === owner)) return;
    this.listeners.set(name, [...listeners, { handler, owner, active: true }]);
  }

  /** Takes back one subscription; with the name alone, everybody's to that event. */
  off(name: string, handler?: Handler, owner?: object) {
    this.remove(name, (one) => !handler || (one.handler === handler && one.owner === owner));
  }

  /** Takes back all subscriptions of this owner. */
  removeAll(owner: object) {
    for (const name of this.listeners.keys()) this.remove(name, (one) => one.owner === owner);
  }

  /** Number of subscriptions. */
  get size() {
    return [...this.listeners.values()].reduce((sum, { length }) => sum + length, 0);
  }

  /** Whether anybody would hear this event now. */
  hears(name: string): boolean {
    return this.listeners.has(name);
  }

  /** Announces an event; all handlers have run when it returns. */
  emit(name: string, ...args: unknown[]) {
    const listeners = this.listeners.get(name);
    if (!listeners) return;
    for (const listener of listeners) {
      if (!listener.active) continue;
      try {
        listener.handler.apply(listener.owner, args);
      } catch (error) {
        console.error(`a handler of "${name}" failed`, error);
      }
    }
  }

  private remove(name: string, leaves: (listener: Listener) => boolean) {
    const listeners = this.listeners.get(name);
    if (!listeners?.some(leaves)) return;
    const left = listeners.filter((one) => {
      // The event may be on its way just now: whoever has left is no longer called.
      one.active = !leaves(one);
      return one.active;
    });
    if (left.length) this.listeners.set(name, left);
    else this.listeners.delete(name);
  }
}
