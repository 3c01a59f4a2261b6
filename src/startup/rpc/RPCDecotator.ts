import { NetName } from "./NetName";
import { NetworkManager } from "./NetworkManager";
import { PendingCall } from "./PendingCall";
import type { ClientCall, Procedures, Send, SendOnce, ServerCall, Values } from "./vocabulary";

/** Every sender of the client by the name of its procedure; the developer console calls them from here. */
export const server: Record<string, (...args: unknown[]) => void> = Object.create(null);

/**
 * Makes a static property the sender of the procedure that it is named after:
 * `@c2s(calls) static rpc_server_horse_upgrade: Send<typeof calls.rpc_server_horse_upgrade>;`
 * The calls lend no more than their types.
 */
export function c2s<C extends Procedures>(_calls: C, net = NetName.DEFAULT) {
  return <N extends ServerCall<C>>(
    _: undefined,
    { name }: ClassFieldDecoratorContext<unknown, Send<C[N]>> & { name: N; static: true },
  ) => {
    const send = (...args: unknown[]) => NetworkManager.getNet(net).call(name, ...args);
    server[name] = send;
    return () => send as Send<C[N]>;
  };
}

/**
 * The same for a request that spends or claims: after sending it stays silent until one of these answers has come, the
 * connection is lost, or five seconds have passed.
 * `@c2sOnce(calls, "rpc_client_horse_upgrade") static rpc_server_horse_upgrade: SendOnce<…>;`
 */
export function c2sOnce<C extends Procedures>(_calls: C, ...answers: [Answer<C>, ...Answer<C>[]]) {
  return <N extends ServerCall<C>>(
    _: undefined,
    { name }: ClassFieldDecoratorContext<unknown, SendOnce<C[N]>> & { name: N; static: true },
  ) => {
    const pending = new PendingCall(answers);
    const send = (...args: unknown[]) => {
      const isFree = pending.begin();
      if (isFree) NetworkManager.getNet(NetName.DEFAULT).call(name, ...args);
      return isFree;
    };
    server[name] = send;
    return () => send as SendOnce<C[N]>;
  };
}

/** A call of the server that ends a wait: one of the feature's own, or a reward. */
type Answer<C> = ClientCall<C> | "rpc_client_item_tips";

/** Makes a static method the handler of the procedure that it is named after. */
export function s2c<C extends Procedures>(_calls: C, net = NetName.DEFAULT) {
  return <N extends ClientCall<C>>(
    method: (...args: Values<C[N]>) => void,
    context: ClassMethodDecoratorContext<object> & { name: N; static: true },
  ) => {
    context.addInitializer(function () {
      const handle = (...args: Values<C[N]>) => {
        // First, so that the handler may send the next request.
        PendingCall.hear(context.name);
        method.apply(this, args);
      };
      Object.assign(this, { [context.name]: handle });
      NetworkManager.getDispatch(net).register(context.name, handle as (...args: unknown[]) => void);
    });
  };
}
