import type { Component } from "./Component";

type Handler<Args extends unknown[]> = (...args: Args) => void;

/** One thing that a component tells those who asked for it, like a slider that is being dragged. */
export class Signal<Args extends unknown[] = []> {
  private listeners: { handler: Handler<Args>; owner: object | undefined }[] = [];

  /** The name stands in the message about a handler that fails. */
  constructor(
    private source: Component,
    private name: string,
  ) {}

  /** Hears it from now on; `first` puts the handler in front of those already there. */
  on(handler: Handler<Args>, owner?: object, first = false) {
    this.listeners.splice(first ? 0 : this.listeners.length, 0, { handler, owner });
  }

  /** Takes back `on` for this handler and owner. */
  off(handler: Handler<Args>, owner?: object) {
    this.listeners = this.listeners.filter((one) => one.handler !== handler || one.owner !== owner);
  }

  /** @internal Calls all handlers; one that fails costs the others nothing. */
  tell(...args: Args) {
    for (const { handler, owner } of [...this.listeners]) {
      try {
        handler.apply(owner, args);
      } catch (error) {
        console.error(`[engine] ${this.name} at ${this.source.node.path}:`, error);
      }
    }
  }
}
