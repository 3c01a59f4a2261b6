import { host } from "@/startup/hosts/current";
import type { AdCallback, LoginCallback } from "@/startup/sdk/BaseSdk";
import { Native2GameCallType, Native2GameEvent, type SdkLoginResult } from "@/startup/sdk/SDKConst";
import { nativeBridge } from "./NativeBridge";

/** A call of the native shell; `code` is 1 for success, `data` a JSON text of its own. */
interface NativeAnswer {
  callType: number;
  code: number;
  data: string;
  msg: string;
}

/** The `data` of a login. */
interface NativeAccount {
  userId: string;
  token: string;
  userName: string;
}

/** What the native shell answers, for those who wait for it. Answers that nobody waits for pass unheard. */
export class NativeAnswers {
  /** The account that is logged in through the shell. */
  loginResult?: SdkLoginResult;
  /** Stays after a failure: the shell may still bring the login about. */
  loginCallback?: LoginCallback;
  /** Waits for the advertisement that plays. */
  adCallback?: AdCallback;

  private readonly answers: {
    [callType: number]: ((answer: NativeAnswer, ok: boolean) => void) | undefined;
  } = {
    [Native2GameCallType.LoginBack]: ({ data, msg }, ok) => {
      if (!ok) {
        this.loginCallback?.(false, undefined, new Error(msg));
        return;
      }
      const account = parse<NativeAccount>(data);
      if (!account) {
        console.error("[nesk] LoginBack dropped: its data is no JSON");
        return;
      }
      const { userId, token, userName } = account;
      this.loginResult = { openId: userId, accessToken: token, name: userName };
      this.loginCallback?.(true, this.loginResult);
    },
    [Native2GameCallType.LogoutBack]: (_, ok) => {
      if (!ok) return;
      this.loginResult = undefined;
      host.restart();
    },
    [Native2GameCallType.AdPlayBack]: ({ msg }, ok) => {
      const { adCallback } = this;
      this.adCallback = undefined;
      adCallback?.(ok, ok, ok ? undefined : new Error(msg));
    },
  };

  /** Listens to the shell from now on. */
  listen(): void {
    nativeBridge()?.addListener(Native2GameEvent, (text) => this.take(text));
  }

  private take(text: string): void {
    const answer = parse<NativeAnswer>(text);
    if (!answer) return;
    // Never the data: that of a login holds its token.
    console.log(`[nesk] ${Native2GameEvent} ${answer.callType} ${answer.code}`);
    this.answers[answer.callType]?.(answer, answer.code === 1);
  }
}

function parse<T>(text: string): T | undefined {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}
