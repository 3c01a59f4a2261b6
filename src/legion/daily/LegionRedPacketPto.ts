import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "../LegionPto";
import { calls, type RedPacket } from "./protocol";

/** The red packets that members open. */
export class LegionRedPacketPto {
  private static _packIdList: RedPacket[] = [];
  private static _redPackDailyCnt = 0;

  /** Red packets that the player has not opened. */
  static get packIdList(): RedPacket[] {
    return LegionRedPacketPto._packIdList;
  }
  /** Red packets that the player may still open today. */
  static get redPackDailyCnt(): number {
    return LegionRedPacketPto._redPackDailyCnt;
  }

  /** Whether there is a red packet for the player to open. */
  static hasRedPacket(): boolean {
    return LegionRedPacketPto._packIdList.length > 0 && LegionRedPacketPto._redPackDailyCnt > 0;
  }

  /** Takes these as the packets that wait. */
  static updatePackIdList(packets: RedPacket[]): void {
    LegionRedPacketPto._packIdList = packets;
    LegionRedPacketPto.checkRedPacketRed();
    EventManager.Instance.emit(EventConfig.LEGION_RED_PACKET_UPDATE);
  }

  /** Lights the dot while a member has a packet to open. */
  static checkRedPacketRed(): void {
    light(RedDotConfig.LEGION_RED_PACKET, LegionPto.inLegion() && LegionRedPacketPto.hasRedPacket());
  }

  @c2s(calls)
  static rpc_server_legion_redpack_draw: Send<typeof calls.rpc_server_legion_redpack_draw>;

  @s2c(calls) static rpc_client_legion_redpack_list(dailyCnt: number, packets: RedPacket[]): void {
    LegionRedPacketPto._redPackDailyCnt = dailyCnt;
    LegionRedPacketPto.updatePackIdList(packets);
  }

  @s2c(calls) static rpc_client_legion_redpack_draw(packId: number, result: number): void {
    // What it held comes with the items and opens the result.
    if (result === 1) return;
    const player = LegionRedPacketPto._packIdList.find((packet) => packet.packId === packId);
    LegionRedPacketPto.updatePackIdList(LegionRedPacketPto._packIdList.filter((packet) => packet !== player));
    ShowQueue.show(ViewConfig.LEGION_RED_PACKET_RESULT, { player });
  }
}
