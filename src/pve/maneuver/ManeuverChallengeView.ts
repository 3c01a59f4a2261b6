/*
 * Lists the opponents on offer, the player's own force and the price of drawing others. Opening
 * requests the list and shows what ManeuverPto still holds; the answer is stored there and
 * announced by an event, which fills the list again. The refresh button takes the same path, as
 * its own reply carries no opponents. Each row starts its fight by itself.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { fillList, hear, playClick } from "@/foundation/view/habits";
import { noticeOthers } from "@/foundation/view/noticeOthers";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { List } from "@/foundation/widget/list/List";
import { GameForcePto } from "@/generals/GameForcePto";
import { ItemPto } from "@/home/items/ItemPto";
import { ManeuverChallengeItem } from "./ManeuverChallengeItem";
import { ManeuverPto } from "./ManeuverPto";
import { TicketPopup } from "./TicketPopup";

/** The opponents that the server has chosen for the player. */
export class ManeuverChallengeView extends TicketPopup {
  @BindView(List) private list!: List;
  @BindView(Label) private lblOwnForce!: Label;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnRefresh!: Button;

  /** Price of other opponents. */
  private get price() {
    // The last entry of the cost is taken as the price. An empty cost gives undefined: the price
    // label is then left unfilled and the refresh button sends nothing.
    return rewardsToArray(ManeuverPto.misc.refreshCost).at(-1);
  }

  override onEnable() {
    super.onEnable();
    hear(this, this.showList, EventConfig.MANEUVER_FIGHT_LIST_UPDATE);
    hear(this, this.showForce, EventConfig.FORCE_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { price } = this;
    this.keepFresh(() => ManeuverPto.rpc_server_maneuver_fight_list());
    this.showList();
    this.showForce();
    if (price) this.cost.show(price.id, price.amount);
  }

  override onClickHandler(button: Button) {
    playClick();
    const { price } = this;
    // The price is tested before the request, so nothing is sent when the items do not suffice.
    if (button === this.btnRefresh && price && ItemPto.checkItemEnough(price.id, price.amount))
      ManeuverPto.rpc_server_maneuver_refresh_fight_list();
  }

  private showList() {
    const { fightList } = ManeuverPto;
    // Undefined means that no list has come yet, and the rows stay untouched. An empty list does
    // go on and is drawn.
    if (!fightList) return;
    const opponents = knownBy(fightList, "uid");
    fillList(this.list, ManeuverChallengeItem, opponents, (row, opponent) => row.updateData(opponent));
    // A refresh would send the new ones away unseen.
    noticeOthers(this.btnRefresh.node, opponents.ids);
    // Emitted last, so that listeners find the list already filled.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  private showForce() {
    this.lblOwnForce.text = getNumberSimplify(GameForcePto.total);
  }
}
