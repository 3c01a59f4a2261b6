import type { FightGeneralRecord, FightResultRecord, FightSideRecord, FightSoldierRecord } from "./protocol";
import { SfightUserPto } from "./room/SfightUserPto";

/** For tests: one side of a fight. */
export function sideOf(gids: number[] = [], soldiers: FightSoldierRecord[] = []): FightSideRecord {
  const general = (gid: number): FightGeneralRecord => ({
    gid,
    name: "",
    grade: 1,
    star: 0,
    headSkinId: 0,
    bodyRadius: 20,
    quality: 4,
  });
  return {
    userInfo: { name: "某", avatar: "", totalForce: [0, 1], grade: 1 },
    generals: gids.map(general),
    soldiers,
  };
}

/** For tests: the result of a fight with so many stars. */
export function resultOf(battleType: number, star: number): FightResultRecord {
  return { battleType, star, percent: 33 * star, starInfoList: [star > 1, star > 2, star > 0].map(Number) };
}

/** For tests: so many frames come, the first with these commands. */
export function sendFrames(count: number, commands: object = {}, from = 0): void {
  for (let i = 0; i < count; i++)
    SfightUserPto.rpc_client_sfight_user_frame(from + i, i ? "{}" : JSON.stringify(commands));
}
