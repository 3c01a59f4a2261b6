import type { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "./EventManager";

interface Question<Answer> {
  subject: string | number;
  onAnswer: (answer: Answer) => void;
  owner?: Component;
}

/** Requests that wait for their answers, which come in the order of asking, and not over a lost connection. */
export class Questions<Answer> {
  private waiting: Question<Answer>[] = [];

  constructor() {
    // What was asked while there was no connection has never left.
    for (const event of [EventConfig.GAME_NETWORK_DISCONN, EventConfig.GAME_RECONNECT])
      EventManager.Instance.on(event, this.clear, this);
  }

  /** Notes a request; its answer is dropped when the owner is hidden or gone by then. */
  add(subject: string | number, onAnswer: (answer: Answer) => void, owner?: Component): void {
    this.waiting.push({ subject, onAnswer, owner });
  }

  /** Hands the answer to the oldest request for its subject, else to the oldest of all; older ones get none any more. */
  answer(subject: string | number, answer: Answer): void {
    const place = this.waiting.findIndex((one) => one.subject === subject);
    const question = this.waiting.splice(0, Math.max(0, place) + 1).pop();
    if (!question) return;
    const { owner, onAnswer } = question;
    if (!owner || owner.node.activeInHierarchy) onAnswer(answer);
  }

  /** Gives up all requests. */
  private clear() {
    this.waiting = [];
  }
}
