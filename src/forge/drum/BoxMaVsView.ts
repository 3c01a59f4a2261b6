/*
 * Puts a forged magical beside the one worn in its place, with the values and skills of both.
 * CompareView leads the comparison, and the methods here supply what is special to magicals: the
 * rival, name and force, the drawing of each side and the request to swap. The magicals that wait
 * are in _infos, and pair holds the ids of the two compared. Closing after a change tells the rest
 * of the game which place was affected.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BasicPto } from "@/home/player/BasicPto";
import { setType } from "@/home/player/setType";
import { BoxItem, BoxScale } from "../cells/BoxItem";
import { showLines } from "../cells/BoxLabelItem";
import { CompareView, type Side } from "../draws/CompareView";
import { MagicalPto } from "../magicals/MagicalPto";
import { skillLines, valueLines } from "../magicals/magicalLines";
import type { MboxSlotInfo } from "../protocol";
import { ForgeCycle } from "./ForgeCycle";
import { MagicBoxPto } from "./MagicBoxPto";

/** Left of this the view waits beside the screen. */
const PARKED = -750;

/** Compares a forged magical with the equipped one. The view exists for the whole run and is only moved onto the screen. */
export class BoxMaVsView extends CompareView<MboxSlotInfo> {
  @BindView(BoxItem) private boxItem!: BoxItem;
  @BindView(BoxItem) private selfBoxItem!: BoxItem;
  @BindView() private attList0!: Node;
  @BindView() private upList0!: Node;
  @BindView() private attList1!: Node;
  @BindView() private upList1!: Node;

  protected readonly cycle = ForgeCycle.ins;
  protected readonly question = "当前出售的神兵战力较高，是否确定出售？";
  protected readonly tickSetting = setType.VS_TICK;

  protected get isTicked() {
    return BasicPto.isTick;
  }

  /** Beside the screen nothing of it is drawn, and without a magical it does not stay on it. */
  override update() {
    // Exactly -750 counts as parked. Closing comes before the next line, which reads the position
    // again and so decides on drawing by where the view then stands.
    if (this.node.x > PARKED && !this._infos.length) this.closeView();
    this.node.renderable = this.node.x > PARKED;
  }

  /** Shows what waits in the forge; `staged` spreads the work over the drum's play. */
  override initView(entry?: ViewInfo, staged = false) {
    super.initView(entry);
    // Steps left from an earlier staged call would otherwise still run and draw over this one.
    this.unscheduleAll();
    if (!staged) {
      this.show();
      return;
    }
    // The three parts start 0.2 seconds apart, so that no single frame has to build them all.
    this.scheduleOnce(() => this.updateBg(), 0.05);
    this.scheduleOnce(() => this.updateOpenBox(), 0.25);
    this.scheduleOnce(() => this.updateSelf(), 0.45);
  }

  override closeView() {
    super.closeView();
    // The first magical that waits names the place; once none is left, the worn one does.
    const row = rowOf(this._infos[0]?.openId) ?? rowOf(this.pair.worn);
    if (this._isChange && row)
      EventManager.Instance.emit(EventConfig.BOX_EQUIP_CHANGE, row.fightType, row.kind);
    // Cleared on every close, so that one change is not reported again by the next.
    this._isChange = false;
  }

  /**
   * The result is an empty id when the magical is unknown or nothing is worn in its place.
   */
  protected rivalOf({ openId }: MboxSlotInfo) {
    const magical = MagicalPto.getMagicalById(openId);
    return (magical && MagicalPto.getEquipped(magical)?.sbid) || "";
  }

  protected sideOf(id: string): Side {
    // An unknown id gives no name, quality 0 and a force made from two zeros, so callers need not
    // test for it.
    const { qua = 0, force = [0, 0] } = MagicalPto.getMagicalById(id) ?? {};
    return { name: rowOf(id)?.name ?? "", quality: qua, force: getInt64(force) };
  }

  protected showLarge(holder: Node, id: string) {
    holder.find("boxItemBig")?.getComponent(BoxItem)?.updateData(id, rowOf(id)?.kind, false, BoxScale.L);
  }

  protected showWorn() {
    // The worn side gets no rival, while the loose side is measured against the worn one.
    showSide(this.pair.worn, "", this.selfBoxItem, this.attList0, this.upList0);
  }

  protected showLoose() {
    showSide(this.pair.loose, this.pair.worn, this.boxItem, this.attList1, this.upList1);
  }

  protected swap({ index }: MboxSlotInfo) {
    return MagicBoxPto.changeItem(index);
  }
}

const rowOf = (id: string) => MagicalPto.getMagicalTabel(MagicalPto.getMagicalById(id)?.sbTmpId ?? 0);

function showSide(id: string, rivalId: string, cell: BoxItem, values: Node, skills: Node) {
  const magical = MagicalPto.getMagicalById(id);
  // For an unknown id the side is left as it was drawn last.
  if (!magical) return;
  cell.updateData(magical, rowOf(id)?.kind, false, BoxScale.M);
  showLines(values, valueLines(magical, MagicalPto.getMagicalById(rivalId)));
  showLines(skills, skillLines(magical));
}

declare module "@/foundation/service/EventManager" {
  // Types the arguments that closeView emits, in the same order.
  interface EventParams {
    [EventConfig.BOX_EQUIP_CHANGE]: [fightType: number, kind: number];
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    BOX_VS: BoxMaVsView;
  }
}
