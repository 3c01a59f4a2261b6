import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "./EventManager";

interface Choice<Subject, Value> {
  subject: Subject;
  value: Value;
}

/** What the player has chosen and the server has still to agree to; it may never have heard of it if the connection goes. */
export class Choices<Subject, Value> {
  private waiting: Choice<Subject, Value>[] = [];

  constructor() {
    for (const event of [EventConfig.GAME_NETWORK_DISCONN, EventConfig.GAME_RECONNECT])
      EventManager.Instance.on(event, this.clear, this);
  }

  /** Notes a choice that leaves for the server. */
  add(subject: Subject, value: Value): void {
    this.waiting.push({ subject, value });
  }

  /** The choice that an answer is about: they come in the order of asking. */
  answered(): Choice<Subject, Value> | undefined {
    return this.waiting.shift();
  }

  /** What was chosen last for this subject, if that still waits. */
  last(subject: Subject): Value | undefined {
    return this.waiting.findLast((choice) => choice.subject === subject)?.value;
  }

  private clear() {
    this.waiting = [];
  }
}
