import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";

/** What each event carries. Whoever raises an event adds its entry; an event without one carries nothing. */
export interface EventParams {
  // What all screens tell the guide.
  [EventConfig.LIST_CHILDREN_CREATE_COMPLETE]: [list: Node];
  [EventConfig.VIEW_NODE_POS_UPDATE]: [node: Node];
  [EventConfig.VIEW_NODE_VISIBLE_UPDATE]: [node: Node];
}

/** All events: those of the register, and answers that are announced under their procedure's name. */
export type EventName = (typeof EventConfig)[keyof typeof EventConfig] | keyof EventParams;

/** What comes with these events. */
export type Carried<Name extends EventName> = Name extends keyof EventParams ? EventParams[Name] : [];

/** The events that carry just this. */
export type EventWith<Params extends unknown[]> = {
  [Name in EventName]: [Params, Carried<Name>] extends [Carried<Name>, Params] ? Name : never;
}[EventName];

/** Takes what any of these events carries, or the first part of it. */
export type Handler<Name extends EventName> = (...args: Carried<Name>) => void;

interface Listener {
  /** A method type, since a list does not know what its event carries. */
  handler: { call(...args: unknown[]): void }["call"];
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
  on<Name extends EventName>(name: Name, handler: Handler<Name>, owner: object) {
    const listeners = this.listeners.get(name) ?? [];
    if (listeners.some((one) => one.handler === handler && one.owner === owner)) return;
    this.listeners.set(name, [...listeners, { handler, owner, active: true }]);
  }

  /** Takes back one subscription; with the name alone, everybody's to that event. */
  off<Name extends EventName>(name: Name, handler?: Handler<Name>, owner?: object) {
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
  hears(name: EventName): boolean {
    return this.listeners.has(name);
  }

  /** Announces an event; all handlers have run when it returns. */
  emit<Name extends EventName>(name: Name, ...args: Carried<Name>) {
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
