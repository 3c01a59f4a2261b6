/*
 * Shows one page with three lists behind tabs, drawn from the state that ActivityFengjinPto keeps.
 * Claims and purchases go out as calls of that class; a later push stores the new state there and
 * raises the event that refills the reward or shop list. Both lists are also filled once at
 * opening, so state that arrived earlier is shown too, and choosing a tab merely changes which
 * list node is active.
 */
import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear, playClick, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { ItemId } from "@/home/items/ItemId";
import { Mission_Type } from "@/home/missions/MissionConst";
import { sortedPacks } from "@/shop/common/rows";
import { ActPage } from "../common/ActPage";
import { FENGJIN } from "../common/acts";
import { ActivityFengjinPto } from "./ActivityFengjinPto";
import { FengjinShopItem } from "./FengjinShopItem";

/**
 * The order counts: a tab's position picks the list at the same position in the handler of
 * initView, 0 for missions, 1 for rewards, 2 for the shop.
 */
const TABS = [
  { name: "任务", dot: RedDotConfig.FENGJIN_TASK },
  { name: "奖励", dot: RedDotConfig.FENGJIN_SCORE },
  { name: "商店", dot: RedDotConfig.FENGJIN_SHOP },
];

/** The seal activity: its missions, the rewards for their number, and its shop. */
export class ActivityFengjinView extends ActPage {
  @BindView(List) private listScore!: List;
  @BindView(List) private listShop!: List;
  @BindView(List) private itemTap!: List;
  @BindView(ResItem) private res1!: ResItem;
  @BindView(Button) protected btnClose!: Button;

  override onEnable() {
    hear(this, this.updateGoals, EventConfig.FENGJIN_UPDATE);
    hear(this, this.updateShop, EventConfig.FENGJIN_LIST_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.lastsWhile(FENGJIN.isOpen, ...FENGJIN.news);
    this.head.show(FENGJIN);
    this.res1.setResType(ItemId.yuanbao);
    this.showMissions(Mission_Type.FENGJIN_TASK);
    this.updateGoals();
    this.updateShop();
    fillTabs(this.itemTap, TABS);
    // Registered before the first tab is set below, so that this first choice can already hide the
    // other two lists.
    whenChosen(this.itemTap, (chosen) => {
      for (const [i, { node }] of [this.list, this.listScore, this.listShop].entries())
        node.active = i === chosen;
    });
    this.itemTap.selectedId = 0;
  }

  override onClickHandler() {
    playClick();
    this.closeView();
  }

  private updateGoals() {
    const { goals, score } = ActivityFengjinPto;
    // Unclaimed rewards (0) come before claimed ones (1), and the stable sort keeps the table's
    // order within both groups. Sorting in place disturbs no shared state, since the getter builds
    // a new array at each read.
    const inOrder = goals.sort((a, b) => Number(a.isClaimed) - Number(b.isClaimed));
    // Progress is capped at the goal: with need 5, a score of 8 shows 5 of 5, and a score of 3
    // shows 3 of 5.
    fillList(this.listScore, ThresholdRow, inOrder, (row, { id, need, reward, isClaimed }) =>
      row.show({
        title: `完成${need}个封金任务`,
        rewards: reward,
        progress: Math.min(score, need),
        goal: need,
        isClaimed,
        claim: () => ActivityFengjinPto.rpc_server_act_seal_score_reward(id),
        go: () => {
          this.itemTap.selectedId = 0;
        },
      }),
    );
  }

  private updateShop() {
    const goods = sortedPacks(
      ActivityFengjinPto.goods,
      TableConfig.INFO_FENGJIN_SHOP,
      ({ giftId }) => giftId,
    );
    fillList(this.listShop, FengjinShopItem, knownBy(goods, "giftId"), (row, pack) => row.updateData(pack));
  }
}
