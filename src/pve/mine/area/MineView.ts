/*
 * Shows the player's own area from what MinePto holds and offers two ways to new points, one paid
 * and one through an advertisement. The paid way goes through askToPay, with the price taken from
 * the number of refreshes so far. The advertisement has no answer of its own here: onAdInfo
 * notices that the counter has risen, sets a flag and asks for the area, and the next showOwner
 * lets the carts flash and drops the flag. Rewards that came in meanwhile are queued as a view of
 * their own and wait until nothing covers the mine.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { getFloorValue, rewardsToArray } from "@/foundation/text/MapTools";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place, Urgency } from "@/foundation/unlock/turns";
import { followDot, hear, openView, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { askToPay } from "@/home/items/askToPay";
import { ItemPto } from "@/home/items/ItemPto";
import { MINE_AD_ID, MineType } from "@/pve/mine/MineConst";
import { playAd, playsLeft } from "@/shop/cards/ads";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { MineOrdersPto } from "../MineOrdersPto";
import { MinePto } from "../MinePto";
import { MineAreaView } from "./MineAreaView";

/**
 * Both the paid refresh and the advertisement put this into their question, so the two make the
 * same promise.
 */
const KEEPS_WORK = "刷新会保留处于操作状态的矿点";

/** The player's own area of the mine. */
export class MineView extends MineAreaView {
  @BindView(Label) private lblTotal!: Label;
  @BindView(Label) private lblIdle!: Label;
  @BindView(Button) private btnRefresh!: Button;
  @BindView(Button) private btnAd!: Button;
  @BindView(Label) private lblAd!: Label;
  @BindView() private adRed!: Node;
  @BindView(Button) private btnLog!: Button;
  @BindView() private logRed!: Node;

  override readonly type = MineType.OWN;

  /** Plays of the advertisement that had been used at the last look, and whether one has just brought new points. */
  private adsUsed = 0;
  private isAdRefreshed = false;

  override getOwnId() {
    return this.area?.ownerOneId ?? "";
  }

  protected override get area() {
    return MinePto.getMineInfo();
  }

  override onLoad() {
    super.onLoad();
    // Plays used before the view was loaded must not count as new. With 2 used and a start at 0,
    // the first news of the counters would pass for a refresh.
    this.adsUsed = adsUsed();
    RewardAdHandler.addAdInfoUpdate(this, this.onAdInfo);
    followDot(this, RedDotConfig.MINE_LOG, this.logRed);
    followDot(this, RedDotConfig.MINE_ACTIVE_REFRESH, this.adRed);
  }

  override onEnable() {
    super.onEnable();
    // This event flashes the carts at once, while a play of the advertisement has to wait for
    // showOwner.
    hear(this, () => this.lanes.playEft(), EventConfig.MINE_REFRESH_ALL_MINE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.onAreaUpdate(this.getOwnId());
    this.keepFresh(() => MinePto.rpc_server_mine_info());
    if (ItemPto.mineRwardsTag) this.showHauls();
  }

  override onDestroy() {
    super.onDestroy();
    // The handler outlives the view and would go on calling it.
    RewardAdHandler.removeAdInfoUpdate(this);
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    if (button === this.btnRefresh) this.askToRefresh();
    else if (button === this.btnAd) askToPlay();
    else if (button === this.btnLog) openView(ViewConfig.MINE_RECORD);
  }

  /**
   * What came while the player was elsewhere stands in the record. It waits for the finger that leads him here, and comes
   * with the next visit when he leaves before.
   */
  private showHauls() {
    const { MINE_VIEW, MINE_RECORD } = ViewConfig;
    const views = ViewManager.Instance;
    const isGuided = () => FeatureLinks.isIntroducing() || FeatureLinks.guide?.guiding;
    ShowQueue.add({
      urgency: Urgency.RESULT,
      place: Place.ANYWHERE,
      view: MINE_RECORD,
      name: MINE_RECORD.viewName,
      // The tag is read again at each look, since another entry may have shown the record by then
      // or the player may have left.
      isDue: () => ItemPto.mineRwardsTag && views.isOpen(MINE_VIEW),
      isReady: () => views.checkViewIsTop(MINE_VIEW) && !isGuided(),
      open() {
        // Cleared only when the record really opens, so a visit that ends before leaves the tag
        // for the next initView.
        ItemPto.mineRwardsTag = false;
        return openView(MINE_RECORD);
      },
    });
  }

  protected override onRefreshHour() {
    showTips("公共矿区刷新");
    MinePto.rpc_server_mine_info();
  }

  protected override showOwner() {
    this.lblTotal.text = `[${MinePto.getTotalMinder()}]`;
    this.lblIdle.text = `[${MinePto.getLeftMiner()}]`;
    this.showAd();
    if (this.isAdRefreshed) this.lanes.playEft();
    this.isAdRefreshed = false;
  }

  private showAd() {
    this.btnAd.node.active = ClientConfig.isSupportAds && RewardAdHandler.getAdLeftPlayCnt(MINE_AD_ID) > 0;
    this.lblAd.text = playsLeft(MINE_AD_ID);
  }

  /** The counters also change with other advertisements and with the day: only one more play is a refresh. */
  private onAdInfo() {
    // Compared before the counter is stored anew. A fall from 2 to 0 is no play but becomes the
    // new mark, so the step from 0 to 1 counts.
    const hasPlayed = adsUsed() > this.adsUsed;
    this.adsUsed = adsUsed();
    this.showAd();
    if (!hasPlayed) return;
    showTips("刷新成功");
    // The points are not here yet; the flag carries the flash over to the showOwner that follows.
    this.isAdRefreshed = true;
    MinePto.rpc_server_mine_info();
  }

  private askToRefresh() {
    if (MineOrdersPto.refresh.holdsUp()) return;
    askToPay(
      () => {
        // Reckoned twice: here and in standin/server/pve/mine.ts.
        const prices =
          this.area && getFloorValue(this.area.refreshMineTimes + 1, MinePto.misc.refreshMineCost);
        // The price is looked up for the coming refresh: after 2 refreshes the key is 3. Without
        // an area or a matching price the result is falsy instead of a question.
        const price = rewardsToArray(prices).at(-1);
        return price && { ...price, question: `是否花费%s刷新矿区\n(${KEEPS_WORK})` };
      },
      MineOrdersPto.rpc_server_refresh_all_mine,
      EventConfig.MINE_INFO_UPDATE,
    );
  }
}

/**
 * Kept back by the same hold as the paid refresh, so the two cannot overlap.
 */
function askToPlay() {
  if (!MineOrdersPto.refresh.holdsUp())
    SureTipView.openSureTip({ text: KEEPS_WORK, sureFun: () => playAd(MINE_AD_ID) });
}

const adsUsed = () => RewardAdHandler.getAdInfoById(MINE_AD_ID)?.cnt ?? 0;
