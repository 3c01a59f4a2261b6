import { showTips } from "@/foundation/view/habits";
import { missingIn } from "./missingIn";
import { NetName } from "./NetName";
import { NetworkManager } from "./NetworkManager";
import { PendingCall } from "./PendingCall";
import {
  type ClientCall,
  emptyOf,
  isOrder,
  type Procedures,
  type Request,
  type Send,
  type ServerCall,
  type Type,
  type Values,
} from "./vocabulary";

/** Every sender of the client by the name of its procedure; the developer console calls them from here. */
export const server: Record<string, (...args: unknown[]) => void> = Object.create(null);

/**
 * Makes a static property the sender of the request that it is named after; one that leaves once stays silent while the same is
 * on its way. Of an order that the server's schema lacks the player reads that it cannot be had.
 * `@c2s(calls) static rpc_server_horse_break: Send<typeof calls.rpc_server_horse_break>;`
 */
export function c2s<C extends Procedures>(calls: C, net = NetName.DEFAULT) {
  return <N extends ServerCall<C>>(
    _: undefined,
    { name }: ClassFieldDecoratorContext<unknown, Send<C[N]>> & { name: N; static: true },
  ) => {
    const request: Request = calls[name];
    const ownAnswer = name.replace("_server_", "_client_");
    // Who waits for what is known of the game server alone: its heartbeat says nothing of the battle server.
    const answers = request.answers ?? (net === NetName.DEFAULT && ownAnswer in calls ? [ownAnswer] : []);
    const leave = (args: unknown[]) => {
      const hasLeft = NetworkManager.getNet(net).call(name, ...args);
      const isUnknown = !hasLeft && !NetworkManager.schema.getPidFromPname(name);
      if (isUnknown && isOrder(request) && !request.isAssured) showTips("功能未开启");
      return hasLeft;
    };
    // While there is no connection nothing leaves, and whoever asks with a dialog can ask again.
    const send = (...args: unknown[]): unknown =>
      PendingCall.send(send, request, answers, args, () => leave(args));
    server[name] = send;
    return () => send as Send<C[N]>;
  };
}

/**
 * Makes a static method the handler of the procedure that it is named after. A refusal is told to the player in the words
 * of its `result`.
 */
export function s2c<C extends Procedures>(calls: C, net = NetName.DEFAULT) {
  return <N extends ClientCall<C>>(
    method: (...args: Values<C[N]>) => void,
    context: ClassMethodDecoratorContext<object> & { name: N; static: true },
  ) => {
    context.addInitializer(function () {
      const procedure = context.name;
      const types: readonly Type[] = calls[procedure];
      const handle = (...told: unknown[]) => {
        const args = types.map((type, i) => told[i] ?? emptyOf(type)) as Values<C[N]>;
        const refusal = types.find(({ isDone }, i) => isDone?.(args[i]) === false)?.refusal;
        PendingCall.hear({ procedure, types, args }, refusal === undefined, () => {
          const missing = types.map((type, i) => missingIn(type, args[i], procedure)).find(Boolean);
          if (missing) console.error(`${procedure} ignored, as it has no ${missing}`);
          else method.apply(this, args);
        });
        if (refusal) showTips(refusal);
      };
      Object.assign(this, { [procedure]: handle });
      NetworkManager.getDispatch(net).register(procedure, handle);
    });
  };
}
