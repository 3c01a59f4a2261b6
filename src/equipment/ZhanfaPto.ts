/*
 * Keeps the tactics that the server has sent and works out from them, the tables and the item
 * counts which red dots are lit. The server's list fills the map and subscribes both dot methods,
 * which then run again when items or advertisements change. Neither does anything while the
 * feature is locked, so its opening runs them too.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { getFloorValue } from "@/foundation/text/MapTools";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls, type ZhanfaInfo } from "./protocol";

/** Row of `info_zhanfa_zhanfa`. */
interface ZhanfaRow {
  fragItemId: number;
  maxGrade: number;
  /** Level → what the next one costs in fragments. */
  upGradeInfo: Record<string, { cost: number }>;
}

/** The advertisement that gives a free draw. */
const AD_ID = 11;

/** The player's tactics. */
export class ZhanfaPto {
  private static readonly _zhanfaMap = new Map<number, ZhanfaInfo>();

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.ZF, () => {
      ZhanfaPto.itemUpdate([]);
      ZhanfaPto.updateFreeRed();
    });
  }

  /** A tactic of the player, or nothing. */
  static getZhanfaInfo(zfid: number): ZhanfaInfo | undefined {
    return ZhanfaPto._zhanfaMap.get(zfid);
  }

  /** Lights the dots of tactics, and of the draw, that these items pay for; no items: looks at all of them. */
  static itemUpdate(itemIds: number[]): void {
    if (openLock(UnLockConfig.ZF)) return;
    const concerns = (itemId: number) => !itemIds.length || itemIds.includes(itemId);
    const tactics = TableManager.Instance.getWholeTable<ZhanfaRow>(TableConfig.INFO_ZHANFA_ZHANFA) ?? {};
    for (const [zfid, { fragItemId, maxGrade, upGradeInfo }] of Object.entries(tactics)) {
      if (!concerns(fragItemId)) continue;
      // A tactic that the player does not have counts as level 0, so its dot can light as well.
      const lv = ZhanfaPto.getZhanfaInfo(Number(zfid))?.lv ?? 0;
      // Where no cost is found the price is 0, which no fragments at all already meet; then only
      // `maxGrade` keeps the dot dark. At level 3 of 10 with a cost of 20, 20 fragments light it
      // and 19 do not.
      const { cost = 0 } = getFloorValue(lv, upGradeInfo) ?? {};
      light(
        `${RedDotConfig.TALENT_READ}|${zfid}`,
        lv < maxGrade && ItemPto.getItemCounts(fragItemId) >= cost,
      );
    }
    const misc = TableManager.Instance.getTable<{ drawCost: Record<string, number> }>(
      TableConfig.INFO_ZHANFA_MISC,
      1,
    );
    // Each item that pays for a draw has its own dot, so enough of one lights it whatever the
    // player has of the others.
    for (const [id, amount] of Object.entries(misc?.drawCost ?? {}))
      if (concerns(Number(id)))
        light(`${RedDotConfig.TALENT_DRAW}|${id}`, ItemPto.getItemCounts(Number(id)) >= amount);
  }

  /** Lights the dot while an advertisement for a free draw is left. */
  static updateFreeRed(): void {
    // Returning here leaves the dot as it was; it does not put it out.
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.ZF)) return;
    light(RedDotConfig.TALENT_DRAW, RewardAdHandler.getAdLeftPlayCnt(AD_ID) > 0);
  }

  @s2c(calls) static rpc_client_zhanfa_list(tactics: ZhanfaInfo[]): void {
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, ZhanfaPto.itemUpdate, ZhanfaPto);
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, ZhanfaPto.updateFreeRed, ZhanfaPto);
    // Replaces by id and removes nothing: a tactic absent from a later list keeps its entry. This
    // must come before `itemUpdate`, which reads the levels from the map.
    for (const tactic of tactics) ZhanfaPto._zhanfaMap.set(tactic.zfid, tactic);
    ZhanfaPto.itemUpdate([]);
    ZhanfaPto.updateFreeRed();
  }
}

/**
 * The paths are put together from ids at run time, so the node is inserted before its count is
 * set. The count is 1 or 0.
 */
function light(path: string, isLit: boolean) {
  RedDotManager.Instance.insertNode(path);
  RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}
