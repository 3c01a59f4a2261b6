import type { Component } from "@/engine/Component";
import { PendingCall } from "./PendingCall";

/** Those who have asked the server something and hear the answer to their own question. */
export class Replies<Answer> {
  private readonly listeners = new WeakMap<PendingCall, (answer: Answer) => void>();

  /** The request that has just left is this listener's; its answer is dropped when the owner is hidden or gone by then. */
  expect(listener: (answer: Answer) => void, owner?: Component): void {
    const { last } = PendingCall;
    if (last)
      this.listeners.set(last, (answer) => {
        if (!owner || owner.node.activeInHierarchy) listener(answer);
      });
  }

  /** Hands out what the server's call at hand says. */
  give(answer: Answer): void {
    const { answered } = PendingCall;
    if (answered) this.listeners.get(answered)?.(answer);
  }
}
