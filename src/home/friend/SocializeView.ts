/*
 * Supplies FeatureListView with the entries for friends and legion, whose live values are read
 * from FriendPto and LegionPto on demand instead of being kept here.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { FeatureEntry } from "@/home/main/hubs/FeatureEntry";
import { FeatureListView } from "@/home/main/hubs/FeatureListView";
import { LegionPto } from "@/legion/LegionPto";
import { FriendPto } from "./FriendPto";

/** Where the player meets others: friends and the legion. */
export class SocializeView extends FeatureListView {
  /**
   * Built anew at each read: `view` is settled at that moment by `inLegion()`, while `state` is a
   * function that looks again whenever it is called. After the player joins or leaves a legion,
   * `entries` must be read again to get the other target.
   */
  protected get entries(): FeatureEntry[] {
    return [
      {
        name: "好友",
        motto: "结交豪杰，互赠好礼",
        art: "friends",
        state: () => ["好友：", `${FriendPto.friends.length}/${FriendPto.most}`],
        view: ViewConfig.FRIEND,
        lock: UnLockConfig.HY,
        red: RedDotConfig.FRIEND,
      },
      {
        name: "军团",
        motto: "并肩作战，共建军团",
        art: "legion",
        state: () => ["军团：", LegionPto.inLegion() ? "已加入" : "未加入"],
        view: LegionPto.inLegion() ? ViewConfig.LEGION_MENU : ViewConfig.LEGION_CREATE_MENU,
        lock: UnLockConfig.LEGION,
        red: RedDotConfig.LEGION,
      },
    ];
  }
}
