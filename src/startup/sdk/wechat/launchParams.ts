import { wechatServices } from "./WechatServices";

/** What the login tells of the way into the game: who has invited the player, if the game was opened by an invitation. */
export function launchParams(): Record<string, string> {
  const query = wechatServices().getLaunchOptionsSync()?.query;
  return query ? { inviteFrom: query.inviteFrom } : {};
}
