/*
 * Lists the attributes that the boost adds, one line for each. Opening the popup asks the server,
 * and the answer arrives as an event that carries the attributes. LegionBrawlAttackPto passes them
 * on without keeping them, so there is nothing to draw before that answer.
 */
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { BrawlAttr } from "../protocol";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";

/** What the chosen boost adds in this attack. */
export class LegionBrawlAttrView extends Popup {
  @BindView(CellRack) private attrs!: CellRack;

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_BRAWL_ATTR_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => LegionBrawlAttackPto.rpc_server_legion_brawl_property());
  }

  private show(attrs: BrawlAttr[]) {
    this.attrs.show(attrs, (line, { id, value }) => {
      // The prefab's line needs two labels in this order, the name before the amount; swapped,
      // each would show the other's text.
      const [name, amount] = line.getComponentsInChildren(Label);
      name.text = attrName(id);
      amount.text = attrValueText(id, value);
    });
  }
}
