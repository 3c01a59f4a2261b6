type Handler = (...args: unknown[]) => void;

/** The handlers of one connection, by the name of their procedure. */
export class RPCDispatch {
  private readonly handlers = new Map<string, Handler>();

  /** Registers the handler that takes the calls of this procedure. */
  register(name: string, handler: Handler): void {
    this.handlers.set(name, handler);
  }

  /** The handler of this procedure, bound to its class; nothing when no class handles it. */
  getFunction(name: string): Handler | undefined {
    return this.handlers.get(name);
  }
}
