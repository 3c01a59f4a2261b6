import type { NativeBridge } from "@/startup/sdk/native/NativeBridge";
import { type Game2NativeCallType, type Native2GameCallType, Native2GameEvent } from "@/startup/sdk/SDKConst";

/** A call of the client. */
interface Message {
  callType: Game2NativeCallType;
  /** A JSON text of its own. */
  data?: string;
}

/** The way to a native shell that is the test. */
export class FakeBridge implements NativeBridge {
  /** What the client has called. */
  readonly heard: Message[] = [];
  private readonly listeners = new Map<string, (text: string) => void>();

  dispatchEvent(_name: string, text: string): void {
    this.heard.push(JSON.parse(text));
  }

  addListener(name: string, listener: (text: string) => void): void {
    this.listeners.set(name, listener);
  }

  /** The shell answers. */
  answer(callType: Native2GameCallType, code: number, data: object = {}, msg = ""): void {
    this.say(JSON.stringify({ callType, code, data: JSON.stringify(data), msg }));
  }

  /** The shell says whatever the test wants. */
  say(text: string): void {
    this.listeners.get(Native2GameEvent)?.(text);
  }
}
