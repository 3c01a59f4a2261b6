/*
 * Shows one slot's horse with the whole bag beneath it, and raises the horse's level for as long
 * as a finger holds the button. Tabs and arrows both work through the tab list's selection, whose
 * handler turns the page to the slot. Each redraw of the page also rebuilds the bag, because the
 * marks on its cells depend on the slot and its horse. Holding feeds once at once and then by a
 * timer, which must be stopped whenever the finger, the slot or the page goes away.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { EventConfig } from "@/foundation/config/EventConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList, openView, whenChosen } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { List } from "@/foundation/widget/list/List";
import { ItemId } from "@/home/items/ItemId";
import { HorsePto } from "../HorsePto";
import { slotPath } from "../horseDots";
import type { HorseRecord } from "../protocol";
import { offerBagSlot } from "../questions";
import { ON_INK } from "../skills";
import { bagCells, doSort, type HorseBagCell } from "../stable/bagRules";
import { HorseStablePto } from "../stable/HorseStablePto";
import { misc } from "../tables";
import { HorseMenuView } from "./HorseMenuView";
import { HorseSlotView } from "./HorseSlotView";
import { HorseStrengthHorseItem } from "./HorseStrengthHorseItem";

const TAB_WIDTH = 160;
const IN_ROW = 5;
/** Seconds between two levels while the button is held. */
const REPEAT = 0.2;

/** The first page of the horse menu: one slot's horse in front, the whole bag below it. */
export class HorseStrengthView extends HorseSlotView {
  @BindView(ResItem) private resMoney!: ResItem;
  @BindView(ResItem) private resFeed!: ResItem;
  @BindView(List) private itemTap1!: List;
  @BindView(Button) private btnLeft!: Button;
  @BindView(Button) private btnRight!: Button;
  @BindView(Button) private btnBreak!: Button;
  @BindView(Label) private lblCount!: Label;
  @BindView(List) private list!: List;
  @BindView() private lblEmpty!: Node;

  protected override readonly inks = ON_INK;
  /**
   * The cells as last given to the list, in the same order; the index of a touched row is looked
   * up here.
   */
  private cells: HorseBagCell[] = [];
  /** The finger that holds the button. */
  private finger: Touch | undefined;

  override onLoad() {
    super.onLoad();
    this.itemTap1.setSelectHandler(this, this.onClickTap);
    // A cell can be touched twice in a row, for instance to reopen a dialog that was closed
    // without a choice.
    this.list.repeatEventSingle = true;
    whenChosen(this.list, (index) => this.onSelectItem(this.cells[index]));
    const { touch } = this.btnStrength.node;
    // The strengthen button works by touch and not in onClickHandler, since a click would come
    // only after the finger is lifted.
    touch.on("start", this.hold, this);
    // Sliding off the button ends the feeding although the finger is still down.
    touch.on("move", ({ inside }) => inside || this.letGo());
    touch.on("end", this.letGo, this);
    touch.on("cancel", this.letGo, this);
  }

  override onDisable() {
    super.onDisable();
    // A page that is hidden during a hold may get no end of the touch, and the timer would go on
    // spending feed.
    this.letGo();
  }

  override initView(entry?: ViewInfo, params?: { fightType?: number }) {
    super.initView(entry, params);
    this.resMoney.setResType(ItemId.yuanbao);
    this.resFeed.setResType(misc().upGradeCostItemId);
    // Nothing here calls showSlot directly: choosing the tab leads to onClickTap, which does.
    this.chooseTab(this.itemTap1, TAB_WIDTH, params?.fightType);
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    if (button === this.btnBreak) openView(ViewConfig.HORSE_BREAK);
    else if (button === this.btnLeft) this.turn(-1);
    else if (button === this.btnRight) this.turn(1);
  }

  protected override updateInfo() {
    // The bag is rebuilt even when the slot is empty, as the base method returns early only for
    // its own part.
    this.updateHorseList();
    super.updateInfo();
  }

  protected override drawGrade({ lv, stars }: HorseRecord) {
    this.lblLv.text = `Lv.${lv}`;
    this.starNode.show(stars, true);
  }

  private onClickTap(_row: Node, index: number) {
    // Without this, a hold that is still running would go on to feed the horse of the new slot.
    this.letGo();
    this.showSlot(FIGHT_TYPES[index]);
    const menu = ViewManager.Instance.getView(ViewConfig.HORSE_MENU);
    // Tab 0 of the menu is the strengthen page, and its red mark now follows the slot shown. The
    // check covers the case that the menu is not there.
    if (menu instanceof HorseMenuView) menu.updateRedKey(0, slotPath(this.fightType));
  }

  private turn(by: number) {
    const { length } = FIGHT_TYPES;
    // Adding the length keeps the remainder from going negative. With four tabs, a step left from
    // 0 gives (0 - 1 + 4) % 4 = 3, and a step right from 3 gives (3 + 1 + 4) % 4 = 0.
    this.itemTap1.selectedId = (this.itemTap1.selectedId + by + length) % length;
  }

  private hold(finger: Touch) {
    this.finger = finger;
    // The first level is asked for at once, so a short tap gives one; the timer starts only if
    // that request could be made.
    if (this.doUpgrade()) this.schedule(this.feedAgain, REPEAT);
  }

  /**
   * An arrow function kept in a field, because unschedule has to be given the same function that
   * was scheduled.
   */
  private readonly feedAgain = () => {
    // A new skill is shown over the button.
    if (this.finger?.isOutdated || !this.doUpgrade()) this.letGo();
  };

  private letGo() {
    this.unschedule(this.feedAgain);
  }

  private updateHorseList() {
    const horses = doSort(HorsePto.getAllHorse(), this.hid);
    this.cells = bagCells(horses, HorseStablePto.capacity, IN_ROW);
    this.lblCount.text = `${horses.length}/${HorseStablePto.capacity}`;
    this.lblEmpty.active = !horses.length;
    this.list.node.active = horses.length > 0;
    // A cell is known by its horse's hid, or by its place when it holds none, so a horse keeps its
    // identity when the sorting moves it.
    fillList(
      this.list,
      HorseStrengthHorseItem,
      known(this.cells, ({ horse }, place) => horse?.hid ?? place),
      (slot, cell) => slot.updateData(cell, this.hid, this.fightType),
    );
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  private onSelectItem({ horse, open }: HorseBagCell) {
    // A cell that is not open leads to the offer to extend the bag. An open cell without a horse,
    // or with the one already shown, does nothing.
    if (!open) offerBagSlot();
    else if (horse && horse.hid !== this.hid)
      openView(ViewConfig.HORSE_APPLY, { fightType: this.fightType, horseItem: horse });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_STRENGTH: HorseStrengthView;
  }
}
