import { withoutUnseen } from "@/foundation/text/unseen";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { SDK } from "@/startup/sdk/SDK";
import type { SdkLoginResult } from "@/startup/sdk/SDKConst";
import type { LoginRequest } from "./protocol";

/** The distribution channel as the server is told it: builds under a store's review say so. */
export function channelText(): string {
  return host.hasReviewChannel && ClientConfig.isVerify ? `${GameConst.CHANNEL}_verify` : GameConst.CHANNEL;
}

/** What the server is told of a player who has logged in on the host. */
export function hostRequest({ openId, accessToken, name, avatar = "", ext }: SdkLoginResult): LoginRequest {
  // The player has not seen it either, and would wear a star for it in the game.
  const seenName = withoutUnseen(name ?? "").trim();
  const extData = JSON.stringify({ ...ext, name: seenName, avatar, ...SDK.getLaunchParams() });
  return { ...request(), authType: GameConst.AUTH_TYPE, openid: openId, accessToken, extData };
}

/** What the server is told of a player who has typed an account name. */
export function typedRequest(account: string): LoginRequest {
  return { ...request(), openid: account, extData: JSON.stringify({ name: "", avatar: "", inviteFrom: 0 }) };
}

function request(): LoginRequest {
  return {
    platform: ClientConfig.platform,
    authType: 0,
    hostid: 0,
    openid: "",
    accessToken: "",
    extData: "",
    internalToken: "",
    udid: "",
    channel: channelText(),
    ip: ClientConfig.IP,
    clientProp: {
      language: GameConst.LANGUAGE,
      isHD: 1,
      engineVersion: GameConst.CLIENT_ENGINE_VERSION,
      scriptVersion: GameConst.CLIENT_VERSION,
    },
  };
}
