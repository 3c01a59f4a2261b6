import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { build, type Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { image } from "@/foundation/kit/basics";
import { onInk, tintOf } from "@/foundation/kit/colors";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { MineType } from "@/pve/mine/MineConst";
import { callsOwner } from "@/pve/mine/mineDots";
import { progressAt } from "@/pve/mine/mineRules";
import type { MinePoint } from "@/pve/mine/protocol";
import { MinePto } from "../MinePto";
import { MineActor } from "./MineActor";
import { MineCart } from "./MineCart";
import { PointClock } from "./PointClock";
import { openPoint, type PointSpot } from "./PointSpot";

/** The nodes that all points of an area share. */
export interface Track {
  lineArea: Node;
  ownerArea: Node;
  robberArea: Node;
  /** Layout of a group of miners. */
  actor: Prefab;
}

/** Units that a cart keeps from the ends of its rails. */
const MARGIN = 46;
/** Units beyond the rails at which the owner's group stands, and the robber's. */
const BELOW = 33;
const ABOVE = 39;
/** Units by which a rope reaches beyond the rails into the hands of a group. */
const SLACK = 50;

/** A point of the mine: a cart on its rails, which the owner's miners haul down and robbers up. */
export class MineItem1 extends BaseComponent {
  @BindView() private alarm!: Node;
  @BindView(MineCart) private cart!: MineCart;
  @BindView(Label) private lblLevel!: Label;
  @BindView() private nodeTime!: Node;
  @BindView(Label) private lblTime!: Label;
  @BindView() private arrow!: Node;
  @BindView() private red!: Node;

  private spot: PointSpot | undefined;
  private track!: Track;
  /** There while the cart moves. */
  private clock: PointClock | undefined;
  private owners: MineActor | undefined;
  private robbers: MineActor | undefined;
  private line: Node | undefined;

  /** The point that it shows. */
  get info(): MinePoint | undefined {
    return this.spot?.info;
  }

  override onLoad() {
    this.getComponent(Button)?.onClick(this.onClickMine, this);
    this.setRedCb(RedDotConfig.MINE, "MineItem1", this.showRed);
  }

  /** Shows a point, and lets it move on as the server has foreseen. */
  updateData(spot: PointSpot, track: Track) {
    const { info, type } = spot;
    const row = MinePto.getPointTable(info.mineTmp);
    this.spot = spot;
    this.track = track;
    this.halt();
    if (info.isEnd || !row) return this.clear();

    const reach = track.ownerArea.height / 2 - MARGIN;
    const isMoving = info.endTime > ServerTime.now();
    const progress = isMoving ? progressAt(info, ServerTime.now()) : info.totalProcess;
    this.node.active = true;
    this.node.y = (-reach * progress) / row.total;
    this.cart.load(row);
    this.lblLevel.text = `Lv.${row.lv}`;
    this.alarm.active = info.robNum > 0;
    this.showRed();
    this.showGroups(
      info.dispatchNum,
      info.robNum,
      type === MineType.VISITED && MinePto.isRobbedByMe(info) ? "我" : "",
    );
    if (isMoving) this.move(spot, reach);
    // A guide may wait for the cart.
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.node);
  }

  /** Flashes, when it is a point that a refresh may have brought. */
  playEft() {
    const { info } = this;
    if (!info || info.isEnd || info.dispatchNum || info.robNum) return;
    playEffect("tx_ui_msxf_bao", this.node);
  }

  override update() {
    const { clock } = this;
    if (!clock) return;
    clock.tick();
    if (clock.left < 0) return this.clear();
    this.lblTime.text = TimeUtils.CD2StrNum(clock.left);
    this.stretchLine();
  }

  private onClickMine() {
    playClick();
    if (this.spot) openPoint(this.spot);
  }

  private showRed() {
    this.red.active = this.spot?.type === MineType.OWN && callsOwner(this.spot.info);
  }

  private move(spot: PointSpot, reach: number) {
    const isHomeward = spot.info.totalSpeed >= 0;
    const way = isHomeward ? -1 : 1;
    this.clock = new PointClock(spot);
    this.nodeTime.active = true;
    this.nodeTime.y = 66 * way;
    this.lblTime.color = isHomeward ? onInk.gain : "#FF8A70";
    Object.assign(this.arrow, {
      active: true,
      y: 97 * way,
      angle: isHomeward ? 90 : 270,
      tint: isHomeward ? tintOf(onInk.gain) : 0xff6b55,
    });
    this.line = this.track.lineArea.addChild(
      build(
        image("line", `res/${UrlConfig.MINE_ATLAS}/img_ore_07`, {
          x: this.node.x,
          width: 18,
          height: 1,
          anchorY: 0,
        }),
      ),
    );
    tween(this.node)
      .to(this.clock.left, { y: reach * way })
      .start();
    this.update();
  }

  /** The rope runs from the cart to each group. */
  private stretchLine() {
    const end = this.track.lineArea.height / 2 + SLACK;
    const [from, to] = [this.owners ? -end : this.node.y, this.robbers ? end : this.node.y];
    Object.assign(this.line ?? {}, { y: from, height: to - from });
  }

  private showGroups(owners: number, robbers: number, robberLabel: string) {
    const { ownerArea, robberArea } = this.track;
    this.owners = this.group(this.owners, owners, ownerArea, -ownerArea.height / 2 - BELOW);
    this.robbers = this.group(this.robbers, robbers, robberArea, robberArea.height / 2 + ABOVE);
    this.owners?.updateData(true, "");
    this.robbers?.updateData(false, robberLabel);
  }

  /** The group as it is to be now: made, kept or sent home. */
  private group(present: MineActor | undefined, miners: number, area: Node, y: number) {
    if (!miners) return void present?.remove();
    const actor = present ?? area.addChild(this.track.actor.create()).getComponent(MineActor)!;
    actor.node.position = { x: this.node.x + 10, y };
    actor.updateNum(miners);
    return actor;
  }

  private halt() {
    stopTweens(this.node);
    this.line?.destroy();
    this.line = undefined;
    this.clock = undefined;
    this.nodeTime.active = false;
    this.arrow.active = false;
  }

  /** Takes the cart, its rope and its miners away. */
  clear() {
    this.halt();
    this.showGroups(0, 0, "");
    this.node.active = false;
  }
}
