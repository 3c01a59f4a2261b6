import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { ServerTime } from "@/foundation/service/ServerTime";
import { closeViews } from "@/foundation/unlock/closeViews";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { MineType } from "@/pve/mine/MineConst";
import { nextOClock } from "@/pve/mine/mineRules";
import type { MineInfo, MineLogEntry } from "@/pve/mine/protocol";
import { MinePto } from "../MinePto";
import { endVisit } from "./endVisit";
import { MineAreaView } from "./MineAreaView";

/** Whom the player visits: an area of the rob list, or for a revenge a line of the log. */
export interface Visit {
  mineInfo: { oneId: string; icon: string; name?: string; grade?: number };
  recordData?: MineLogEntry;
}

/** Another player's area of the mine, where the player may rob one point. */
export class MineOtherView extends MineAreaView {
  @BindView(PlayerHead) private imgOwner!: PlayerHead;
  @BindView(Label) private lblOwner!: Label;
  @BindView(Label) private lblGrade!: Label;
  @BindView(Label) private lblIdle!: Label;

  override readonly type = MineType.VISITED;

  private visit: Visit | undefined;
  /** Server time in seconds at which the rob list is renewed, and the visit with it; 0 once that has passed. */
  private robDeadline = 0;

  override getOwnId() {
    return this.visit?.mineInfo.oneId ?? "";
  }

  /** The line of the log that the player takes revenge for, if any. */
  getRecordData(): MineLogEntry | undefined {
    return this.visit?.recordData;
  }

  protected override get area() {
    const area = MinePto.getOhterMineInfo();
    return area?.ownerOneId === this.getOwnId() ? area : undefined;
  }

  override onEnable() {
    super.onEnable();
    hear(this, this.enter, EventConfig.GAME_RECONNECT);
  }

  override initView(entry?: ViewInfo, visit?: Visit) {
    super.initView(entry, visit);
    if (!visit?.mineInfo.oneId) return;
    const { oneId, icon, name, grade } = visit.mineInfo;
    if (this.visit && this.getOwnId() !== oneId) MinePto.rpc_server_mine_leave();
    this.visit = visit;
    this.robDeadline = nextOClock([MinePto.misc.robAutoRefresh], ServerTime.now());
    // The carts of the area before must not be touched while this one is on its way.
    this.lanes.clear();
    this.imgOwner.updateData(icon);
    this.nameOwner(name, grade);
    this.showIdle();
    this.enter();
  }

  /** Also after a lost connection: the server tells of the area only those who have entered it. */
  private enter() {
    MinePto.rpc_server_goto_mine_info(this.getOwnId(), 0);
    MinePto.rpc_server_mine_enter(this.getOwnId());
  }

  override onDisable() {
    super.onDisable();
    MinePto.rpc_server_mine_leave();
  }

  protected override onAreaUpdate(areaId: string) {
    this.showIdle();
    super.onAreaUpdate(areaId);
  }

  private showIdle() {
    this.lblIdle.text = `[${MinePto.getLeftMiner()}]`;
  }

  private nameOwner(name = "", grade = 0) {
    this.lblOwner.text = name && `${name}的矿区`;
    this.lblGrade.text = grade ? `#${grade}` : "";
  }

  protected override onRefreshHour() {
    MinePto.rpc_server_goto_mine_info(this.getOwnId(), 0);
  }

  protected override showOwner({ ownerId, ownerName, ownerGrade }: MineInfo) {
    MinePto.ownerName = ownerName;
    this.imgOwner.updateData(this.visit?.mineInfo.icon ?? "", ownerId);
    this.nameOwner(ownerName, ownerGrade);
  }

  protected override loop() {
    super.loop();
    if (!this.robDeadline || ServerTime.now() < this.robDeadline) return;
    this.robDeadline = 0;
    closeViews(ViewConfig.MINE_COLLECT);
    if (MinePto.worksIn(this.getOwnId())) MinePto.rpc_server_goto_mine_info(this.getOwnId(), 0);
    else endVisit();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MINE_OHTER_VIEW: MineOtherView;
  }
}
