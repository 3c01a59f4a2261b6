/*
 * Draws a point as a card in a list, for the player's own area and for a visited one. updateData
 * stores the spot and the log line, then has showResource draw the reward and showSides the two
 * parties. showSides starts a clock if the point is moving, and update reads that clock to keep
 * the time label current. A click opens the point, or asks for payment where the card is still
 * locked.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick, showDot, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { askToPay } from "@/home/items/askToPay";
import { MineCart } from "@/pve/mine/area/MineCart";
import { PointClock } from "@/pve/mine/area/PointClock";
import { openPoint, type PointSpot } from "@/pve/mine/area/PointSpot";
import { MineCategory, MineEnd, MineType, REVENGE_DONE } from "@/pve/mine/MineConst";
import type { MineLogEntry, MinePoint } from "@/pve/mine/protocol";
import type { PointRow } from "@/pve/mine/rows";
import { MineOrdersPto } from "../MineOrdersPto";
import { MinePto } from "../MinePto";
import { MineRewardItem } from "./MineRewardItem";

/** A point as a card; an exclusive one that is still locked has no `info`. */
export type CardSpot = Omit<PointSpot, "info"> & { info?: MinePoint };

/** The card of a point, public or exclusive: who works at it, who is going to win, and what it brings. */
export class MineItem extends ListItem {
  @BindView() private content!: Node;
  @BindView() private locked!: Node;
  @BindView(Button) private btnUnlock!: Button;
  @BindView() private lockMark!: Node;
  @BindView(Button) private btnIcon!: Button;
  @BindView(MineCart) private cart!: MineCart;
  @BindView() private miner!: Node;
  @BindView() private robber!: Node;
  @BindView(SpriteExtends) private imgLabel!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(CellRack) private rewardList!: CellRack;
  @BindView() private facts!: Node;
  @BindView(PlayerHead) private ownerHead!: PlayerHead;
  @BindView(PlayerHead) private robberHead!: PlayerHead;
  @BindView(Label) private lblOwnerTime!: Label;
  @BindView(Label) private lblRobberTime!: Label;
  @BindView() private lblWinner!: Node;
  @BindView() private lblRobbing!: Node;
  @BindView() private robbedMark!: Node;
  @BindView() private red!: Node;

  /**
   * Undefined on a locked card, which keeps clicks on the icon and update from acting on it.
   */
  private spot: PointSpot | undefined;
  /**
   * The caller's own object, not a copy: update writes into it when the revenge is done.
   */
  private revenge: MineLogEntry | undefined;
  /** There while the point moves. */
  private clock: PointClock | undefined;

  override onLoad() {
    this.setRedCb(RedDotConfig.MINE_REFRESH, "MineItem", this.showRed);
  }

  /** Shows a point; `revenge` is the line of the log that has led to its area. */
  updateData({ info, ...place }: CardSpot, revenge?: MineLogEntry) {
    const row = info && MinePto.getPointTable(info.mineTmp);
    const isPublic = place.category === MineCategory.PUBLIC;
    this.spot = info && { ...place, info };
    this.revenge = revenge;
    // Dropped before drawing, so that a card given another point does not go on counting for the
    // former one. showSides sets a new clock if it is needed.
    this.clock = undefined;
    this.content.active = row !== undefined;
    // Only an exclusive point without `info` is locked. The unlock button then belongs to the own
    // area, the plain lock mark to a visited one.
    this.locked.active = !isPublic && !info;
    this.btnUnlock.node.active = place.type === MineType.OWN;
    this.lockMark.active = place.type === MineType.VISITED;
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.btnUnlock.node);
    // Comes before the early return, so a card that now shows a locked point also gets its dot set
    // anew.
    this.showRed();
    if (!this.spot || !row) return;
    this.imgLabel.loadSpriteFrame(
      isPublic ? "frame_common_plate03" : "frame_common_plate02",
      UrlConfig.MINE_ATLAS,
    );
    this.showResource(this.spot.info, row);
    this.showSides(this.spot);
  }

  override update() {
    const { clock, spot, revenge } = this;
    if (!clock || !spot) return;
    // tick() has to stay first in this condition: behind the other two it would be skipped on
    // cards without a log line.
    if (clock.tick() && revenge && MinePto.isRobbedByMe(spot.info)) revenge.canAnti = REVENGE_DONE;
    // Both labels get the same text, as showSides leaves at most one of them visible. A time that
    // has run out stays at zero.
    for (const label of [this.lblOwnerTime, this.lblRobberTime])
      label.text = TimeUtils.CD2StrNum(Math.max(0, clock.left));
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnIcon && this.spot) openPoint(this.spot, this.revenge);
    else if (button === this.btnUnlock) askToUnlock();
  }

  /**
   * An ended point brings nothing more, so its reward list is emptied and its name gets a prefix.
   * Without rewards the plate shrinks from 83 to 53 and the name moves from 17 to 0.
   */
  private showResource({ isEnd }: MinePoint, row: PointRow) {
    const rewards = isEnd ? [] : rewardsToArray(row.rewardTotal);
    this.lblName.text = (isEnd ? "枯竭的" : "") + row.name;
    this.cart.load(row, isEnd !== MineEnd.NOBODY);
    this.rewardList.show(rewards, (cell, { id, amount }) =>
      cell.getComponent(MineRewardItem)?.updateData(id, amount),
    );
    Object.assign(
      this.imgLabel.node,
      rewards.length ? { height: 83, y: -106.489 } : { height: 53, y: -111.489 },
    );
    this.lblName.node.y = rewards.length ? 17 : 0;
  }

  private showSides(spot: PointSpot) {
    const { isEnd, dispatchNum, robNum, robOneId, totalSpeed, endTime, mineOwnerIcon, robberOwnerIcon } =
      spot.info;
    // `isEnd` is 0 while the point is open, 1 once the owner has it and 2 once a robber has, so
    // only 2 counts as lost.
    const isLost = isEnd > MineEnd.OWNER;
    const isMoving = !isEnd && endTime > ServerTime.now();
    const isContested = dispatchNum > 0 && robNum > 0;
    // The time stands on the side that is ahead: a speed of -3 puts it with the robber. A speed of
    // 0 counts for the owner.
    const winner = totalSpeed >= 0 ? this.lblOwnerTime : this.lblRobberTime;
    this.robbedMark.active = isEnd === MineEnd.ROBBER;
    this.miner.active = this.ownerHead.node.active = !isEnd && dispatchNum > 0;
    if (this.ownerHead.node.active) this.ownerHead.updateData(mineOwnerIcon);
    this.robber.active = !isEnd && robNum > 0;
    // A lost point goes on showing who took it, in another position, although the figure of the
    // robber is gone.
    this.robberHead.node.active = isLost || this.robber.active;
    this.robberHead.node.position = isLost ? { x: -3, y: 62 } : { x: 128, y: 9 };
    // The part of an area id after "_" is the owner's uid, so "1_42" gives 42. The check matters
    // because an empty id has no second part and would give NaN.
    if (this.robberHead.node.active)
      this.robberHead.updateData(robberOwnerIcon, Number(robOneId.split("_")[1]));

    this.facts.active = !isEnd;
    this.lblRobbing.active = isContested;
    this.lblWinner.active = isContested && isMoving;
    // The mark is placed over whichever time label was chosen above, so it needs no position of
    // its own.
    this.lblWinner.x = winner.node.x;
    for (const label of [this.lblOwnerTime, this.lblRobberTime])
      label.node.active = isMoving && label === winner;
    if (isMoving) this.clock = new PointClock(spot);
    // Fills the time at once rather than at the next update. It reads `spot` and `clock` from the
    // card, so both must be set by now.
    this.update();
  }

  private showRed() {
    // A locked card has no spot and an exclusive point is not public, so neither counts as free.
    const isFree = this.spot?.category === MineCategory.PUBLIC && !this.spot.info.dispatchNum;
    showDot(this.red, isFree ? RedDotConfig.MINE_REFRESH : undefined);
  }
}

function askToUnlock() {
  askToPay(
    () => {
      // Prices are keyed by the number of the point to be bought: with 2 unlocked, key 3 is read.
      // Past the last key there is no price, and the player gets a message instead of a question.
      const prices = MinePto.misc.unlockProCost?.[(MinePto.getMineInfo()?.proNum ?? 0) + 1];
      const price = rewardsToArray(prices).at(-1);
      if (!price) showTips("专属矿暂未开放");
      return price && { ...price, question: "是否花费%s永久解锁此专属矿区资源点?" };
    },
    MineOrdersPto.rpc_server_unlock_pro_mine,
    EventConfig.MINE_INFO_UPDATE,
  );
}
