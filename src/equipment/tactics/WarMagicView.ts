/*
 * Shows four lists of tactics beside four equip slots and the suit levels, and opens the detail,
 * equip, suit and collection views from them. Opening the page sorts the tactic ids into
 * `tactics`; tactic events then only redraw the cells in that stored order, which is computed
 * again when the draw view closes. Slots, suit labels and suit buttons use index i for fight type
 * i + 1, and the lists must follow the same order.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, followDot, hear, openView, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { List } from "@/foundation/widget/list/List";
import { CollectType } from "@/generals/bonds/CollectType";
import { sortedTactics, suitLevel } from "./rules";
import { WarItem } from "./WarItem";
import { ZhanfaPto } from "./ZhanfaPto";

/** The page of tactics: the four that are equipped on their standards, and all of them by fight type. */
export class WarMagicView extends BaseView {
  @BindView(Button) private btnShield!: Button;
  @BindView(Button) private btnSword!: Button;
  @BindView(Button) private btnBow!: Button;
  @BindView(Button) private btnFan!: Button;
  @BindView(Button) private btnCollect!: Button;
  @BindView(List) private list1!: List;
  @BindView(List) private list2!: List;
  @BindView(List) private list3!: List;
  @BindView(List) private list4!: List;
  @BindView(ResItem) private res0!: ResItem;
  @BindView() private lbl!: Node;
  @BindView() private equipNode!: Node;
  @BindView() private collectRed!: Node;

  /** The tactics of each list. */
  private tactics: number[][] = [];

  private get lists() {
    return [this.list1, this.list2, this.list3, this.list4];
  }

  override onLoad() {
    super.onLoad();
    this.lists.forEach((list, i) => {
      list.repeatEventSingle = true;
      // The id is looked up when a cell is chosen, so after a new sort the choice still opens the
      // tactic that now stands at that place.
      whenChosen(list, (place) => openView(ViewConfig.WAR_DESC, this.tactics[i][place]));
      this.equipNode.children[i].getComponent(Button)?.onClick(() => openView(ViewConfig.WAR_EQUIP, i + 1));
    });
    followDot(this, RedDotConfig.TALENT_ZAHNFA_COLLECT, this.collectRed);
  }

  override onEnable() {
    // These events redraw without sorting: a tactic that gains a level keeps its place.
    hear(
      this,
      this.showTactics,
      EventConfig.ZHANFA_LIST,
      EventConfig.ZHANFA_UPDATE,
      EventConfig.ZHANFA_EQUIP,
    );
    hear(this, this.showSuits, EventConfig.ZHANFA_SUIT_UPDATE);
    hear(this, this.onViewClosed, EventConfig.CLOSE_VIEW);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.res0.setResType(ZhanfaPto.drawCost.id);
    this.res0.hidePlusBtn();
    this.sortTactics();
    this.showSuits();
  }

  override onClickHandler(button: Button) {
    playClick();
    const suits = [this.btnShield, this.btnSword, this.btnBow, this.btnFan];
    // The collection button is told apart first because `indexOf` would give −1 for it, and so
    // fight type 0. The bow button gives 2 + 1 = 3.
    if (button === this.btnCollect) openView(ViewConfig.COLLECT, CollectType.War);
    else openView(ViewConfig.WAR_ARRT, suits.indexOf(button) + 1);
  }

  private onViewClosed(entry: ViewInfo) {
    if (entry === ViewConfig.WAR_DRAW) this.sortTactics();
  }

  private sortTactics() {
    // The order is a snapshot of the red dots and levels at this moment; later changes to them do
    // not move it.
    this.tactics = FIGHT_TYPES.map(sortedTactics);
    this.showTactics();
  }

  /** Leaves every tactic in its place, so that none moves away under the finger. */
  private showTactics() {
    this.tactics.forEach((tactics, i) => {
      fillList(this.lists[i], WarItem, tactics, (cell, zfid) => cell.updateData(zfid));
      // A slot that is 0 or absent counts as free: its cell is hidden and not updated, and
      // `noLabel` shows instead.
      const zfid = ZhanfaPto.equipIds[i];
      const slot = this.equipNode.children[i];
      const cell = slot.find("warItem")!;
      cell.active = Boolean(zfid);
      slot.find("noLabel")!.active = !zfid;
      if (zfid) cell.getComponent(WarItem)?.updateData(zfid, true);
    });
  }

  private showSuits() {
    this.lbl.children.forEach((label, i) => {
      label.getComponent(Label)!.text = String(suitLevel(i + 1));
    });
  }
}
