import { LoginHandler } from "./login/LoginHandler";
import { SDK } from "./sdk/SDK";

/**
 * Device key of what is the player's alone: whoever else plays on the device, or the same one on another server or in
 * another game world, has his own. It holds once the player's record has come.
 */
export function playersKey(name: string): string {
  const { serverID, gameRoleId } = SDK.role ?? {};
  return [name, LoginHandler.ins.server, serverID, gameRoleId].join(" ");
}
