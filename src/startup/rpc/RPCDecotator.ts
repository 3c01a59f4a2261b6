import { isWhole } from "./isWhole";
import { NetName } from "./NetName";
import { NetworkManager } from "./NetworkManager";
import { PendingCall } from "./PendingCall";
import type { ClientCall, Procedures, Request, Send, ServerCall, Values } from "./vocabulary";

/** Every sender of the client by the name of its procedure; the developer console calls them from here. */
export const server: Record<string, (...args: unknown[]) => void> = Object.create(null);

/**
 * Makes a static property the sender of the request that it is named after; an order stays silent while the same one is
 * on its way.
 * `@c2s(calls) static rpc_server_horse_break: Send<typeof calls.rpc_server_horse_break>;`
 */
export function c2s<C extends Procedures>(calls: C, net = NetName.DEFAULT) {
  return <N extends ServerCall<C>>(
    _: undefined,
    { name }: ClassFieldDecoratorContext<unknown, Send<C[N]>> & { name: N; static: true },
  ) => {
    const request: Request = calls[name];
    const pending = request.answers && new PendingCall(request);
    const answer = name.replace("_server_", "_client_");
    const send = (...args: unknown[]): unknown => {
      if (pending?.begin(args) === false) return false;
      if (!pending && answer in calls) PendingCall.ask(answer);
      NetworkManager.getNet(net).call(name, ...args);
      return true;
    };
    server[name] = send;
    return () => send as Send<C[N]>;
  };
}

/** Makes a static method the handler of the procedure that it is named after. */
export function s2c<C extends Procedures>(calls: C, net = NetName.DEFAULT) {
  return <N extends ClientCall<C>>(
    method: (...args: Values<C[N]>) => void,
    context: ClassMethodDecoratorContext<object> & { name: N; static: true },
  ) => {
    context.addInitializer(function () {
      const handle = (...args: Values<C[N]>) => {
        // First, so that the handler may send the next request.
        PendingCall.hear(context.name);
        if (calls[context.name].every((type, i) => isWhole(type, args[i]))) method.apply(this, args);
        else console.error(`${context.name} came without its record`);
      };
      Object.assign(this, { [context.name]: handle });
      NetworkManager.getDispatch(net).register(context.name, handle as (...args: unknown[]) => void);
    });
  };
}
