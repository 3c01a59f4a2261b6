/*
 * Draws one boost from the brawl's table row and requests it when clicked. updateData remembers
 * the boost's number, which the click needs to find the price and to tell the server. The server's
 * consent then closes the boost screen through LegionBrawlAttackPto.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { priceOf } from "../../parts/habits";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";

/** A boost with its price. */
export class LegionBrawlBuffItem extends BaseComponent {
  @BindView(SpriteExtends) private imgBoost!: SpriteExtends;
  @BindView(Label) private lblEffect!: Label;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private free!: Node;
  @BindView(Button) protected btnChoose!: Button;

  private propIdx = 1;

  /** Shows the boost with this number, from 1. */
  updateData(propIdx: number) {
    const { props, propIds } = LegionBrawlPto.misc;
    // Numbers count from 1 and the table from 0, so boost 2 is props[1]. An entry without a cost
    // is free.
    const [value, cost] = props[propIdx - 1];
    this.propIdx = propIdx;
    this.imgBoost.loadSpriteFrame(`boost_${propIdx}`, UrlConfig.LEGION_BRAWL_ATLAS);
    // One value applies to all attributes in propIds, each on a line of its own.
    this.lblEffect.text = propIds.map((id) => attrName(id) + attrValueText(id, value)).join("\n");
    this.free.active = !cost;
    this.cost.node.active = !!cost;
    if (cost) this.cost.show(...priceOf(cost));
  }

  override onClickHandler() {
    playClick();
    const [, cost] = LegionBrawlPto.misc.props[this.propIdx - 1];
    // A free boost skips the check of the player's items; if they do not suffice for a priced one,
    // no request goes out.
    if (!cost || ItemPto.checkItemEnough(...priceOf(cost)))
      LegionBrawlAttackPto.rpc_server_legion_brawl_select_prop(this.propIdx);
  }
}
