/*
 * Shows what the next level of a building costs and sends the request to raise it. `show` keeps
 * the building, the cost item and the price, and the click handler works from these, so `show` has
 * to run before a click can mean anything. The owner calls it again when the item count or the
 * record changes.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";
import { BuildingPto } from "../BuildingPto";
import type { BuildingRecord } from "../protocol";
import type { BuildingRow } from "../rows";

/** The button that raises a building, with its price; at the highest level a tag in their place. */
export class UpgradeControl extends BaseComponent {
  @BindView() private nodeUpgrade!: Node;
  @BindView() private tagMax!: Node;
  @BindView(Button) private btnUp!: Button;
  @BindView() private redUp!: Node;
  @BindView(Button) private btnCost!: Button;
  @BindView(SpriteExtends) private iconCost!: SpriteExtends;
  @BindView(Label) private lblCost!: Label;

  /**
   * What the last `show` offered; a click acts on these values and does not look up the building's
   * row again.
   */
  private tmpId = 0;
  private costItem = 0;
  private price = 0;

  /** Offers the next level of this building. */
  show(row: BuildingRow, record: BuildingRecord) {
    const held = ItemPto.getItemCounts(row.costItemId);
    this.tmpId = record.tmpId;
    this.costItem = row.costItemId;
    this.price = BuildingPto.priceOf(row, record);
    // Tag and button exclude each other: at grade 30 of 30 the tag is on and the upgrade node off,
    // at 29 the other way round.
    this.tagMax.active = record.grade >= row.maxLV;
    this.nodeUpgrade.active = !this.tagMax.active;
    this.iconCost.loadSpriteFrame(...UrlConfig.getItemSmallIconById(row.costItemId));
    this.lblCost.text = `${getNumberSimplify(held)}/${this.price}`;
    // Compares the exact count, not the shortened text. With a price of 80, holding 79 gives the
    // first colour and holding 80 the second.
    this.lblCost.color = held < this.price ? "#AF6045" : "#5E4D3E";
    this.redUp.active = BuildingPto.canUpgrade(row, record);
    // Sent after the nodes are switched, so that listeners find the button's new state.
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.btnUp.node);
  }

  override onClickHandler(button: Button) {
    const { costItem } = this;
    playClick();
    // The price button leads to the item's own window. The other button asks for the upgrade,
    // after counting the items afresh, since they may have changed after `show`.
    if (button === this.btnCost)
      JumpViewUtils.clickItemShowView(costItem, ItemPto.getItemCounts(costItem), button.node);
    else if (ItemPto.checkItemEnough(costItem, this.price))
      BuildingPto.rpc_server_building_upgrade(this.tmpId);
  }
}
