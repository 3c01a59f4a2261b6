import { NetName } from "./NetName";
import { NetworkManager } from "./NetworkManager";
import type { ClientCall, Procedures, Send, ServerCall, Values } from "./vocabulary";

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

/** Makes a static method the handler of the procedure that it is named after. */
export function s2c<C extends Procedures>(_calls: C, net = NetName.DEFAULT) {
  return <N extends ClientCall<C>>(
    method: (...args: Values<C[N]>) => void,
    context: ClassMethodDecoratorContext & { name: N; static: true },
  ) => {
    context.addInitializer(function () {
      NetworkManager.getDispatch(net).register(
        context.name,
        method.bind(this) as (...args: unknown[]) => void,
      );
    });
  };
}
