/*
 * Turns the player's record and a moment into a single SDK report.
 */
import { getInt64 } from "@/foundation/text/NumberText";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { SDK } from "@/startup/sdk/SDK";
import { UploadRoleType } from "@/startup/sdk/SDKConst";
import type { BasicInfo } from "./protocol";

/** Tells the host who plays, and at which moment. */
export function reportRole(moment: UploadRoleType, { name, uid, grade, force }: BasicInfo): void {
  // The host id serves as both the server's id and its name.
  const server = String(LoginHandler.ins.hostId);
  // A CreateRole report gives level "1" whatever the record says; other moments give the record's
  // grade.
  SDK.uploadGameRoleInfo(moment, {
    serverID: server,
    serverName: server,
    gameRoleName: name,
    gameRoleId: String(uid),
    gameRoleLevel: moment === UploadRoleType.CreateRole ? "1" : String(grade),
    vipLevel: "0",
    gameRolePower: getInt64(force),
  });
}
