/*
 * Draws the player's horses as a grid of slots, followed by free, priced and locked ones, and acts
 * on the slot that is tapped. updateList does all the drawing, on opening and on the followed
 * events: it sorts the horses, derives the cells and fills the list from them. A tap brings only
 * an index, which is looked up in the cells of the last drawing, so cells and list have to change
 * together.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList, follow, openView, whenChosen } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { HorsePto } from "../HorsePto";
import { offerBagSlot } from "../questions";
import { bagCells, doSort, type HorseBagCell } from "./bagRules";
import { HorseBagItem } from "./HorseBagItem";
import { HorseStablePto } from "./HorseStablePto";

const IN_ROW = 4;

/** All horses of the player, in the slots of the bag. */
export class HorseBagView extends Popup {
  @BindView(Label) private lblCount!: Label;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  private cells: HorseBagCell[] = [];

  override onLoad() {
    super.onLoad();
    this.list.repeatEventSingle = true;
    whenChosen(this.list, (index) => this.onSelectItem(this.cells[index]));
  }

  override onEnable() {
    const { HORSE_UPDATE_INFO, HORSE_DELETE_BACK, HORSE_PACK_SIZE_UPDATE, HORSE_APPLY_UPDATE } = EventConfig;
    follow(
      this,
      this.updateList,
      HORSE_UPDATE_INFO,
      HORSE_DELETE_BACK,
      HORSE_PACK_SIZE_UPDATE,
      HORSE_APPLY_UPDATE,
    );
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.updateList();
  }

  private updateList() {
    const horses = doSort(HorsePto.getAllHorse());
    // With 5 horses, a capacity of 6 and 4 in a row, max(5, 7) / 4 rounds up to 2 rows: 5 horses,
    // 1 free slot, 1 with a price and 1 locked, provided maxSlotCnt allows 8.
    this.cells = bagCells(horses, HorseStablePto.capacity, IN_ROW);
    this.lblCount.text = `马厩 ${horses.length}/${HorseStablePto.capacity}`;
    this.nodeEmpty.active = !horses.length;
    this.list.node.active = horses.length > 0;
    // A horse's cell is known by its hid and a vacant one by its position, as a vacancy has no id
    // of its own.
    fillList(
      this.list,
      HorseBagItem,
      known(this.cells, ({ horse }, place) => horse?.hid ?? place),
      (slot, cell) => slot.updateData(cell),
    );
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  /**
   * A free slot does nothing. The priced slot and the locked ones behind it all lead to the same
   * offer.
   */
  private onSelectItem({ horse, open }: HorseBagCell) {
    if (horse) openView(ViewConfig.HORSE_DETAILS, { horseItem: horse });
    else if (!open) offerBagSlot();
  }
}
