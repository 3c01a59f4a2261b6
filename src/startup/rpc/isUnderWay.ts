import { PendingCall } from "./PendingCall";

/**
 * Whether an order is on its way already, in which case who presses on after a while is told to wait. Of an order for one of
 * many its first arguments say for which: `isUnderWay(MarketPto.rpc_server_market_buy, type, pid)`, however many of it.
 */
export function isUnderWay<Args extends unknown[]>(
  order: (...args: Args) => unknown,
  ...thing: Partial<Args>
): boolean {
  const isSame = (args: Args) => JSON.stringify(args.slice(0, thing.length)) === JSON.stringify(thing);
  return PendingCall.waitingArgs(order).some(isSame) && PendingCall.holdsUp(order);
}
