/*
 * Offers the player's horses for one slot of the formation and sends the choice to the server. The
 * hid that the slot holds on opening serves twice: that horse is left out of the offer, and a
 * different hid in a later formation update means the slot has been refilled, which ends the
 * dialog. Until then, updates of horses or formation rebuild the offer. The rows are filled from
 * `horses` in the same order, so the chosen index leads straight to the record to mount.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { getFightName } from "@/foundation/text/QualityArt";
import { fillList, follow, hear, openView, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { HorseApplyItem } from "../cells/HorseApplyItem";
import { HorseFormationPto } from "../HorseFormationPto";
import { HorsePto } from "../HorsePto";
import type { HorseRecord } from "../protocol";

/** The slot to fill, and the horse to begin with. */
export interface HorseApplyParams {
  fightType: number;
  horseItem?: HorseRecord;
}

/** Lets the player choose the horse for a slot of the formation. */
export class HorseApplyView extends Popup {
  @BindView(Label) private lblSlot!: Label;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) private btnSure!: Button;
  @BindView(Button) private btnLead!: Button;

  private fightType = 0;
  /** The horse that was in the slot when the dialog opened. */
  private ridden = "";
  private horses: HorseRecord[] = [];

  override onLoad() {
    super.onLoad();
    this.list.alwaysChosen = true;
    whenChosen(this.list);
  }

  override onEnable() {
    hear(this, this.onFormation, EventConfig.HORSE_APPLY_UPDATE);
    follow(this, this.showHorses, EventConfig.HORSE_UPDATE_INFO, EventConfig.HORSE_DELETE_BACK);
  }

  override initView(entry: ViewInfo, { fightType, horseItem }: HorseApplyParams) {
    super.initView(entry);
    this.fightType = fightType;
    this.lblSlot.text = `为${getFightName(fightType)}将选择坐骑`;
    // Has to be set before showHorses, which leaves this horse out. The fight type above is needed
    // by then too, since isTwin looks up the slot with it.
    this.ridden = HorseFormationPto.getFormationHid(fightType);
    this.showHorses();
    // findIndex gives -1 when no horse was passed, or when the passed one is the slot's own and so
    // not on offer; Math.max turns that into 0, the first row.
    this.list.selectedId = Math.max(
      0,
      this.horses.findIndex(({ hid }) => hid === horseItem?.hid),
    );
  }

  /** The formation also comes with a reconnection; a guide would take the dialog's end for a horse mounted. */
  private onFormation() {
    if (HorseFormationPto.getFormationHid(this.fightType) !== this.ridden) this.end();
    else this.showHorses();
  }

  private showHorses() {
    // Free horses get 0, horses ridden in another slot 1, and twins 2, so those that can be
    // mounted without robbing another slot come first and those that mount refuses come last.
    const rank = (horse: HorseRecord) =>
      this.isTwin(horse) ? 2 : Number(HorseFormationPto.formationMap.has(horse.hid));
    // filter makes a new array, so the sort does not reorder the one that HorsePto handed out.
    this.horses = HorsePto.getAllHorse()
      .filter(({ hid }) => hid !== this.ridden)
      .sort((a, b) => rank(a) - rank(b) || HorsePto.dosort(a, b));
    const { horses, list } = this;
    this.nodeEmpty.active = !horses.length;
    // With nothing on offer the button goes too, because the chosen index would then find no
    // record to mount.
    this.btnSure.node.active = horses.length > 0;
    list.node.active = horses.length > 0;
    fillList(list, HorseApplyItem, knownBy(horses, "hid"), (row, horseItem) =>
      row.updateData({ fightType: HorseFormationPto.formationMap.get(horseItem.hid) ?? 0, horseItem }),
    );
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSure) this.mount(this.horses[this.list.selectedId]);
    else if (button === this.btnLead) {
      this.closeView();
      openView(ViewConfig.HORSE_CATCH);
    }
  }

  /** Whether another horse of its kind is ridden in another slot. */
  private isTwin({ hid, tmpId }: HorseRecord) {
    // A kind that nobody rides falls back to the horse's own hid and so is no twin. If A is ridden
    // in another slot, a second horse B of its kind is a twin, but A itself is not; if A is in
    // this very slot, B is no twin either, since it would take A's place.
    const ridden = HorseFormationPto.formationTmpIdMap.get(tmpId) ?? hid;
    return ridden !== hid && ridden !== HorseFormationPto.getFormationHid(this.fightType);
  }

  private mount(horse: HorseRecord) {
    // Twins stay in the list and can be chosen, so the refusal has to happen here, before the
    // request.
    if (this.isTwin(horse)) {
      showTips("同名坐骑不能同时上阵");
      return;
    }
    closeWhenDone(this, HorseFormationPto.rpc_server_horse_apply(this.fightType, horse.hid));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_APPLY: HorseApplyView;
  }
}
