/*
 * Shows a drawn talent beside the one worn in its slot, so that the player can compare them and
 * swap. The waiting draws and the pair of ids come from CompareView; this class answers with
 * names, qualities, forces and attributes read from TalentPto, and hands a swap to TalentDrawsPto.
 * Opening puts out the talent red dot. A change made meanwhile is announced when the view is
 * destroyed, not at the swap itself.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { getInt64 } from "@/foundation/text/NumberText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BasicPto } from "@/home/player/BasicPto";
import { setType } from "@/home/player/setType";
import { CompareView, type Side } from "../draws/CompareView";
import type { TalentDrawInfo } from "./protocol";
import { TalentCycle } from "./TalentCycle";
import { TalentDrawsPto } from "./TalentDrawsPto";
import { TalentItem } from "./TalentItem";
import { showProps } from "./TalentLabalItem";
import { TalentPto } from "./TalentPto";

/** Compares a drawn talent with the one in its slot. */
export class TalentVsView extends CompareView<TalentDrawInfo> {
  @BindView(TalentItem) private otherItem!: TalentItem;
  @BindView(TalentItem) private selfItem!: TalentItem;
  @BindView() private attList0!: Node;
  @BindView() private attList1!: Node;

  protected readonly cycle = TalentCycle.ins;
  protected readonly question = "当前出售的天赋战力较高，是否确定出售？";
  protected readonly tickSetting = setType.TALENT_VS_TICK;

  protected get isTicked() {
    return BasicPto.isTalentTick;
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    light(RedDotConfig.TALENT_RED, false);
    // An empty list leaves nothing to compare. Closing waits for the scheduler, so the view does
    // not close in the middle of its own opening.
    if (this._infos.length) this.show();
    else this.scheduleOnce(() => this.closeView());
  }

  /** A guide takes it for closed also while it makes room for a question. */
  override onDisable() {
    if (this.viewInfo) EventManager.Instance.emit(EventConfig.ON_VIEW_CLOSE, this.viewInfo, this.node.name);
  }

  override onDestroy() {
    super.onDestroy();
    // Without a recorded change the lookup uses 0; without a row there is no fight type and slot
    // to report, and the event is left out. However many swaps were made, it goes out once, for
    // the talent that changeTid names by then.
    const row = TalentPto.getTalentTable(TalentDrawsPto.changeTid ?? 0);
    if (this._isChange && row)
      EventManager.Instance.emit(EventConfig.TALENT_EQUIP_CHANGE, row.fightType, row.index);
  }

  protected rivalOf({ openId }: TalentDrawInfo) {
    return TalentPto.getRival(openId);
  }

  /** The forces are those of the drawn record, which a swap renews. */
  protected sideOf(tid: string): Side {
    // The defaults give a force of 0 when the list is empty or a field is undefined. The pairs are
    // [high, low]: fmtForce [0, 5200] stands for 5200 on the worn side, swapForce [0, 6100] for
    // 6100 on the other.
    const [{ fmtForce = [0, 0], swapForce = [0, 0] } = {}] = this._infos;
    return {
      name: TalentPto.getTableOf(tid)?.name ?? "",
      quality: TalentPto.getTalentInfo(tid)?.qua ?? 0,
      force: getInt64(tid === this.pair.worn ? fmtForce : swapForce),
    };
  }

  protected showLarge(holder: Node, tid: string) {
    holder.find("drawItem")?.getComponent(TalentItem)?.updateData(tid, false, true);
  }

  protected showWorn() {
    // The worn talent is the measure and gets no rival; showLoose passes its id as the rival of
    // the waiting one.
    showSide(this.pair.worn, "", this.selfItem, this.attList0);
  }

  protected showLoose() {
    showSide(this.pair.loose, this.pair.worn, this.otherItem, this.attList1);
  }

  protected swap(drawn: TalentDrawInfo) {
    return TalentDrawsPto.changeTalent(drawn);
  }
}

function showSide(tid: string, rivalId: string, cell: TalentItem, attributes: Node) {
  const talent = TalentPto.getTalentInfo(tid);
  cell.updateData(tid, false, true);
  // Without a record of the talent the attribute node stays as it was, while the cell has been
  // updated either way.
  if (talent) showProps(attributes, talent, TalentPto.getTalentInfo(rivalId));
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    /**
     * The order binds senders and listeners alike: onDestroy sends row.fightType first, then
     * row.index, which counts from 1.
     */
    [EventConfig.TALENT_EQUIP_CHANGE]: [fightType: number, slot: number];
  }
}
