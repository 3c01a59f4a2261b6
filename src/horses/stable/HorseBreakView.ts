/*
 * Lists the horses that nobody rides, filtered by quality, and sends the chosen ones to the server
 * for release. Filter steps and a successful answer go through beginAnew, which drops the choice;
 * other updates go straight to updateList, which keeps it as far as the horses are still listed.
 * Both end in choose, which sets the choice, redraws the list and reckons the refund. Horses leave
 * the list only when the stored records change, not when the request is sent.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { tableIds } from "@/foundation/service/tables";
import { getQualityName } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, follow, hear, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { LegionExaminItem } from "@/foundation/widget/list/LegionExaminItem";
import { List } from "@/foundation/widget/list/List";
import { askFirst } from "@/startup/rpc/askFirst";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { HorseRender } from "../cells/HorseRender";
import { HorsePto } from "../HorsePto";
import { HorsePatrolPto } from "../patrol/HorsePatrolPto";
import type { HorseRecord } from "../protocol";
import { misc } from "../tables";
import { farewell, refundOf } from "./bagRules";
import { HorseStablePto } from "./HorseStablePto";

/** Seconds in which the filter moves on. */
const TURNING = 0.2;

/** Lets the player choose horses that nobody rides, and set them free for feed. */
export class HorseBreakView extends Popup {
  @BindView(List) private listQua!: List;
  @BindView(Button) private btnLeft!: Button;
  @BindView(Button) private btnRight!: Button;
  @BindView(List) private list!: List;
  @BindView() private lblEmpty!: Node;
  @BindView(SpriteExtends) private iconCoin!: SpriteExtends;
  @BindView(Label) private lblSpeed!: Label;
  @BindView(Button) private btnAll!: Button;
  @BindView(Label) private lblBtn!: Label;
  @BindView(Button) private btnSure!: Button;

  /** The filter's options; quality 0 lets all horses through. */
  private options: { qua: number; name: string }[] = [];
  /**
   * The horses as listed now; the index of a tapped cell refers to this order.
   */
  private horses: HorseRecord[] = [];
  /**
   * Holds ids and not records, so a choice survives when an update brings a new record for the
   * same horse.
   */
  private chosen = new Set<string>();
  /**
   * Decides what the next tap on btnAll does: clear the choice if true, choose all listed horses
   * if false.
   */
  private isAll = false;

  /**
   * Drops ids whose horse is no longer listed, for example because it was mounted or deleted
   * meanwhile.
   */
  private get chosenHorses() {
    return this.horses.filter(({ hid }) => this.chosen.has(hid));
  }

  override onLoad() {
    super.onLoad();
    const { list } = this;
    const qualities = tableIds(TableConfig.INFO_HORSE_QUALITY).map((qua) => ({
      qua,
      name: getQualityName(qua),
    }));
    this.options = [{ qua: 0, name: "全 部" }, ...qualities];
    list.repeatEventSingle = true;
    whenChosen(list, (index) => this.onSelectItem(index));
  }

  override onEnable() {
    const { HORSE_UPDATE_INFO, HORSE_DELETE_BACK, HORSE_APPLY_UPDATE, GAME_RECONNECT } = EventConfig;
    // Only a successful release clears the choice; the events followed below keep it.
    hear(this, this.beginAnew, EventConfig.HORSE_BREAK_BACK);
    follow(this, this.updateList, HORSE_UPDATE_INFO, HORSE_DELETE_BACK, HORSE_APPLY_UPDATE, GAME_RECONNECT);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.iconCoin.loadSpriteFrame(...UrlConfig.getItemSmallIconById(misc().upGradeCostItemId));
    // The options have to be in the list before filter selects one and scrolls to it.
    fillList(this.listQua, LegionExaminItem, knownBy(this.options, "qua"), (row, option) =>
      row.updateData(option),
    );
    this.filter(0);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnLeft) this.filter(this.listQua.selectedId - 1);
    else if (button === this.btnRight) this.filter(this.listQua.selectedId + 1);
    else if (button === this.btnSure) this.release();
    else if (button !== this.btnAll) return;
    else if (this.horses.length) this.choose(this.isAll ? [] : this.horses, !this.isAll);
    else showTips("没有可放生的坐骑");
  }

  private filter(option: number) {
    // Wraps round at both ends. With 5 options, -1 becomes 4 and 5 becomes 0. Adding the length
    // once is enough for a single step to the left, since % keeps the sign of a negative number.
    const index = (option + this.options.length) % this.options.length;
    this.listQua.selectedId = index;
    this.listQua.scrollTo(index, TURNING);
    this.beginAnew();
  }

  private beginAnew() {
    this.chosen.clear();
    // The second half of a double tap has meant those that are gone.
    engine.touches.ground.renew(this.btnSure.node);
    this.updateList();
  }

  private updateList() {
    // selectedId is a position in the options, not a quality, so it has to be translated here.
    const { qua } = this.options[this.listQua.selectedId];
    // Swapping the arguments reverses the order of dosort. Sorting in place is harmless to the
    // stored horses, because getBreakList returns a new array from filter.
    this.horses = HorseStablePto.getBreakList(qua).sort((a, b) => HorsePto.dosort(b, a));
    this.lblEmpty.active = !this.horses.length;
    this.list.node.active = this.horses.length > 0;
    // After beginAnew the set is empty, so isAll falls back to false and the button offers to
    // choose all again.
    this.choose(this.chosenHorses, this.isAll && this.chosen.size > 0);
  }

  private choose(horses: HorseRecord[], isAll: boolean) {
    this.isAll = isAll;
    this.chosen = new Set(horses.map(({ hid }) => hid));
    this.lblBtn.text = isAll ? "清 除" : "全 选";
    // The callback reads this.chosen when a cell is drawn, so updateItem can later redraw one cell
    // with the current choice without another filling.
    fillList(this.list, HorseRender, knownBy(this.horses, "hid"), (cell, horse) =>
      cell.updateData(horse, this.chosen.has(horse.hid)),
    );
    this.updateRefund();
  }

  private updateRefund() {
    // By refundOf, a horse of level 10 brings its breakAmount plus 11 * 10 * 0.5 * 0.8 = 44 times
    // its costGrowth, rounded.
    this.lblSpeed.text = String(refundOf(this.chosenHorses));
  }

  private onSelectItem(index: number) {
    const { hid } = this.horses[index];
    // delete returns false if the id was not in the set, so one line serves both to choose and to
    // drop a horse.
    if (!this.chosen.delete(hid)) this.chosen.add(hid);
    this.list.updateItem(index);
    this.updateRefund();
  }

  /**
   * An empty choice only brings a tip. Without hookInfo nothing is sent, as farewell needs to know
   * which horses are on patrol.
   */
  private release() {
    // The second half of a double tap finds nothing chosen any more.
    if (PendingCall.holdsUp(HorseStablePto.rpc_server_horse_break)) return;
    const hids = [...this.chosen];
    const text = farewell(this.chosenHorses, "有选中坐骑正在巡视中，是否继续放生");
    if (!hids.length) showTips("请选择放生的坐骑");
    else if (HorsePatrolPto.hookInfo) askFirst({ text }, HorseStablePto.rpc_server_horse_break, hids);
  }
}
