/*
 * Draws the ticket counter when the dialog is set up and again at each month card update, reading
 * the limit afresh from ManeuverPto both times.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { hear, openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { ManeuverPto } from "./ManeuverPto";

/** A dialog of the duels, which shows the player's tickets and how many may be gathered. */
export abstract class TicketPopup extends Popup {
  @BindView(ResItem) private tickets!: ResItem;

  override onEnable() {
    hear(this, this.showTickets, EventConfig.MONTH_CARD_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showTickets();
    // The item id is read at the tap, not when the callback is bound.
    this.tickets.bindCallBack(() => openView(ViewConfig.GAIN_VIEW, ManeuverPto.misc.itemId), this);
  }

  private showTickets() {
    this.tickets.setResType(ManeuverPto.misc.itemId, ManeuverPto.getChallengeMax());
  }
}
