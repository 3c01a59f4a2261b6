/*
 * Shows one point of a mine in a popup and turns the player's choice of a group size into an
 * order. initView hands the spot to show, which fills the labels, works out the largest group and
 * calls select. select estimates the end for that group and countDown writes the time left, which
 * update repeats while the point has an end time. Dispatch and recall both go out through send.
 * News of the area arrives in onAreaUpdate, which either closes the popup or runs show again on
 * the newer point.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { hear, playClick, showTips, writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { type PointSpot, rewardOf } from "@/pve/mine/area/PointSpot";
import { MineCategory, MineType } from "@/pve/mine/MineConst";
import { hasUnseenRobber } from "@/pve/mine/mineDots";
import { estimateEnd, ownSideOf } from "@/pve/mine/mineRules";
import type { MinePoint } from "@/pve/mine/protocol";
import type { PointRow } from "@/pve/mine/rows";
import { askFirst } from "@/startup/rpc/askFirst";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { MineOrdersPto } from "../MineOrdersPto";
import { MinePto } from "../MinePto";
import { MineCollectItem } from "./MineCollectItem";

/** A point from close by: the player sends miners, changes their number, calls them home, or drives a robber off. */
export class MineCollectView extends Popup {
  @BindView(Label) private lblPoint!: Label;
  @BindView(ItemBase) private itemReward!: ItemBase;
  @BindView() private arrow!: Node;
  @BindView(MineCollectItem) private ownerItem!: MineCollectItem;
  @BindView(MineCollectItem) private robberItem!: MineCollectItem;
  @BindView(Label) private lblTime!: Label;
  @BindView(Label) private lblCount!: Label;
  @BindView(Button) private btnReduce!: Button;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Button) private btnRecall!: Button;
  @BindView(Button) private btnExpel!: Button;
  @BindView(Button) private btnDispatch!: Button;

  private spot!: PointSpot;
  /**
   * Undefined when the table has no row for the point's kind. show then stops before it sets a
   * group size, and dispatch sends nothing.
   */
  private row: PointRow | undefined;
  /** The size that the player has chosen for the group, and the largest that may be chosen. */
  private selected = 1;
  private most = 0;
  /** Server time in seconds at which the point ends with that group; infinite for never. */
  private endTime = 0;

  /** The player's miners who are there now. */
  private get present() {
    // Counted in the snapshot that show stored last, so onAreaUpdate can still compare it with
    // newer numbers.
    return ownSideOf(this.spot.info, this.spot.type);
  }

  override onEnable() {
    hear(this, this.onAreaUpdate, EventConfig.MINE_INFO_UPDATE);
  }

  override initView(entry: ViewInfo | undefined, spot: PointSpot) {
    super.initView(entry, spot);
    // Opening a point counts as having seen the new ones. checkRefreshRed passes this flag on as
    // the state of its dots.
    MinePto.refreshRedFlag = false;
    this.show(spot);
    // The index names a point of the own area, so a visitor has nothing to report.
    if (spot.type === MineType.OWN && hasUnseenRobber(spot.info))
      MinePto.sendMineRedView(spot.info, spot.idx);
  }

  /** Hears no more of the area. */
  removeListener() {
    EventManager.Instance.off(EventConfig.MINE_INFO_UPDATE, this.onAreaUpdate, this);
  }

  /** A question about the point goes with it: by then its index may name another one. */
  override closeView() {
    this.removeListener();
    this.closeDependents();
    super.closeView();
  }

  /** At a point that stands still the estimate does too. */
  override update() {
    if (this.spot?.info.endTime > 0) this.countDown();
  }

  override onClickHandler(button: Button) {
    playClick();
    // The buttons keep the choice between 1 and `most`. They never lead to 0, because sending
    // nobody is the recall and has its own question.
    if (button === this.btnReduce && this.selected > 1) this.select(this.selected - 1);
    else if (button === this.btnAdd && this.selected < this.most) this.select(this.selected + 1);
    else if (button === this.btnRecall) this.askToRecall();
    else if (button === this.btnExpel) this.expel();
    else if (button === this.btnDispatch) this.dispatch();
  }

  private askToRecall() {
    const { ownId, category, idx } = this.spot;
    const question = { text: "是否召回所有矿工?", sureFun: () => !this.send(0) };
    askFirst(question, MineOrdersPto.rpc_server_mine_dispatch, ownId, category, idx, 0);
  }

  /**
   * Stores the spot and its row before anything else, since `present` and select read them from
   * the view.
   */
  private show(spot: PointSpot) {
    const { info, type } = spot;
    const isHome = type === MineType.OWN;
    this.spot = spot;
    this.row = MinePto.getPointTable(info.mineTmp);
    if (!this.row) return;
    const { id, amount } = rewardOf(this.row);
    // A positive speed puts the arrow at x = -88 unmirrored; any other speed puts it at 88 and
    // mirrors it. A speed of 0 needs no case of its own where endTime is 0, as the arrow is hidden
    // there.
    const way = info.totalSpeed > 0 ? 1 : -1;
    writeName(this.lblPoint, this.row.name, ItemPto.getTable(id)?.quality ?? 1);
    this.itemReward.updateData(id, amount);
    Object.assign(this.arrow, { active: info.endTime > 0, x: -88 * way, scaleX: way });
    this.ownerItem.updateData(info.dispatchNum, isHome ? "我" : MinePto.ownerName);
    this.robberItem.updateData(info.robNum, !isHome && MinePto.isRobbedByMe(info) ? "我" : info.robName);
    this.btnRecall.node.active = this.present > 0;
    this.btnExpel.node.active = isHome && info.robNum > 0;
    // Miners already here can be chosen again, so they count beside the idle ones. With 2 here, 3
    // idle and a dispatchMiner of 4, the limit is min(5, 4) = 4.
    this.most = Math.min(this.present + MinePto.getLeftMiner(), this.row.dispatchMiner);
    // Starts from the group that is here, or from 1 where there is none. With nobody here and
    // nobody idle `most` is 0, and so is the choice.
    this.select(Math.min(this.present || 1, this.most));
  }

  /**
   * Every change of the group comes through here, so the count, the estimate and the time shown
   * stay in step. For an unchanged group estimateEnd returns the point's own end time.
   */
  private select(miners: number) {
    const { info: point, type } = this.spot;
    const plan = { point, type, miners, total: this.row?.total ?? 0, efficiency: MinePto.getMinerEff() };
    this.selected = miners;
    this.lblCount.text = `${miners}/${this.most}`;
    this.endTime = estimateEnd(plan, MinePto.misc, ServerTime.now());
    this.countDown();
  }

  private countDown() {
    const left = this.endTime - ServerTime.now();
    // Once the estimate for a different group has passed, the popup closes. If the point's own end
    // has passed, it stays open at zero until news of the area comes. An infinite estimate is
    // shown as "--".
    if (left < 0 && this.endTime !== this.spot.info.endTime) this.closeView();
    else
      this.lblTime.text = `采集时间: ${Number.isFinite(left) ? TimeUtils.CD2StrNum(Math.max(0, left)) : "--"}`;
  }

  /**
   * The checks run from the cheapest answer to the last obstacle, and the idle miners are counted
   * anew because they may have changed since show. With 2 here, 5 chosen and 2 idle, 5 - 2 = 3 is
   * more than 2 and the order is refused. A smaller group passes this check, since the difference
   * is negative.
   */
  private dispatch() {
    const { row, present, selected, spot } = this;
    const idle = MinePto.getLeftMiner();
    if (!row) return;
    if ((!present && !idle) || selected - present > idle) return showTips("空闲矿工数量不足");
    if (selected === present) return this.closeView();
    if (spot.info.isEnd) return this.giveUp("资源点被采集完，无法派遣");
    if (this.isLeaving) return showTips("请稍候");
    // Asks the newest state of the point, and falls back on the snapshot when its area is no
    // longer the one held.
    if (this.isTakenByOther(this.latest ?? spot.info)) return this.giveUp("资源点正在被他人抢夺");
    this.send(selected);
  }

  private giveUp(reason: string) {
    showTips(reason);
    this.closeView();
  }

  private expel() {
    // The order carries only the index and no area id, which suits a button that show offers at
    // home alone.
    closeWhenDone(this, MineOrdersPto.rpc_server_mine_anti_rob(this.spot.idx));
  }

  /**
   * `miners` is the new size of the whole group, not the difference; 0 calls everybody home.
   */
  private send(miners: number) {
    const { ownId, category, idx } = this.spot;
    const isSent = MineOrdersPto.rpcMineDispatch(ownId, category, idx, miners);
    closeWhenDone(this, isSent);
    return isSent;
  }

  /** The point as its area was told last. */
  private get latest() {
    const { type, category, ownId, idx } = this.spot;
    const area = type === MineType.OWN ? MinePto.getMineInfo() : MinePto.getOhterMineInfo();
    // The visited area that is held may by now be another player's, where the same index would
    // name a different point.
    if (area?.ownerOneId !== ownId) return undefined;
    return (category === MineCategory.PUBLIC ? area.publicMines : area.proMines)[idx];
  }

  /** Whether another point may take its place: the order names only that. A refresh keeps those where somebody works. */
  private get isLeaving() {
    const { type, category, info } = this.spot;
    const isIdle = type === MineType.OWN && category === MineCategory.PUBLIC && !info.endTime;
    return isIdle && MineOrdersPto.refresh.isUnderWay;
  }

  private isTakenByOther(point: MinePoint) {
    return this.spot.type === MineType.VISITED && MinePto.isRobbedByOther(point);
  }

  /**
   * Compares the news with the old snapshot, so it has to decide before show replaces `spot`.
   */
  private onAreaUpdate(areaId: string) {
    const { spot, latest: info } = this;
    if (areaId !== spot.ownId || !info) return;
    // On a visit robNum may belong to another robber. A change in it matters here only if the
    // player was the one robbing.
    const wasThere = spot.type === MineType.OWN || MinePto.isRobbedByMe(spot.info);
    const hasGone = info.mineTmp !== spot.info.mineTmp;
    if (hasGone || (wasThere && ownSideOf(info, spot.type) !== this.present) || this.isTakenByOther(info))
      this.closeView();
    else {
      // The player's choice outlives news of the area.
      const { selected } = this;
      this.show({ ...spot, info });
      // show has just reset the choice to its default. The former one is put back within the new
      // limit: 4 becomes 3 when `most` has fallen to 3.
      if (selected) this.select(Math.min(selected, this.most));
    }
  }
}

/**
 * Merges the view into the shared list of view classes, for the type checker only; nothing of it
 * runs.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MINE_COLLECT: MineCollectView;
  }
}
