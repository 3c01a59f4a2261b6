import type { Component } from "@/engine/Component";

interface Question<Answer> {
  subject: string | number;
  onAnswer: (answer: Answer) => void;
  owner?: Component;
}

/** Requests that wait for their answers, which come in the order of asking. */
export class Questions<Answer> {
  private waiting: Question<Answer>[] = [];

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
  clear(): void {
    this.waiting = [];
  }
}
