import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { c2s } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { efficiencyAt } from "./mineRules";
import { calls, type MineInfo, type MinePoint } from "./protocol";
import type { MineRow, PointRow } from "./rows";

/** The player's area of the mine and the one last visited, as they are known; reached as `MinePto`. */
export class MineAreas {
  protected static _mineInfo: MineInfo | undefined;
  protected static _otherMineInfo: MineInfo | undefined;

  /** What holds for all mines. */
  static get misc(): MineRow {
    return tableRow<MineRow>(TableConfig.INFO_MINE_MISC, 1)!;
  }

  /** A resource's row of the design table, or nothing. */
  static getPointTable(mineTmp: number): PointRow | undefined {
    return tableRow<PointRow>(TableConfig.INFO_COLLECTION, mineTmp);
  }

  /** The player's own mine; nothing before the server has told. */
  static getMineInfo(): MineInfo | undefined {
    return MineAreas._mineInfo;
  }

  /** The mine that the player has visited last. */
  static getOhterMineInfo(): MineInfo | undefined {
    return MineAreas._otherMineInfo;
  }

  /** All miners of the player. */
  static getTotalMinder(): number {
    return MineAreas._mineInfo ? MineAreas.misc.baseMinerNum + MineAreas._mineInfo.buyMinerNum : 0;
  }

  /** Those at work, at home and abroad. */
  static getDispatchMinerCnt(): number {
    return MineAreas._mineInfo?.disInfos.reduce((sum, { num }) => sum + num, 0) ?? 0;
  }

  /** Those who are idle. */
  static getLeftMiner(): number {
    return Math.max(0, MineAreas.getTotalMinder() - MineAreas.getDispatchMinerCnt());
  }

  /** The share of their power that the player's miners have. */
  static getMinerEff(): number {
    return MineAreas._mineInfo ? efficiencyAt(MineAreas._mineInfo.energy, MineAreas.misc) : 0;
  }

  /** Whether a group of the player works in this area. */
  static worksIn(areaId: string): boolean {
    return MineAreas._mineInfo?.disInfos.some(({ oneId }) => oneId === areaId) ?? false;
  }

  /** Whether the player is the robber of this point. */
  static isRobbedByMe({ robOneId }: MinePoint): boolean {
    return robOneId === MineAreas._mineInfo?.ownerOneId;
  }

  /** Whether somebody else robs it. */
  static isRobbedByOther(point: MinePoint): boolean {
    return point.robOneId !== "" && !MineAreas.isRobbedByMe(point);
  }

  @c2s(calls) static rpc_server_mine_info: Send<typeof calls.rpc_server_mine_info>;
  @c2s(calls) static rpc_server_goto_mine_info: Send<typeof calls.rpc_server_goto_mine_info>;
  @c2s(calls) static rpc_server_mine_enter: Send<typeof calls.rpc_server_mine_enter>;
  @c2s(calls) static rpc_server_mine_leave: Send<typeof calls.rpc_server_mine_leave>;
}
