import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { BrawlAttr } from "../protocol";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";

/** What the chosen boost adds in this attack. */
export class LegionBrawlAttrView extends Popup {
  @BindView(CellRack) private attrs!: CellRack;

  override onEnable() {
    EventManager.Instance.on(EventConfig.LEGION_BRAWL_ATTR_UPDATE, this.show, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => LegionBrawlAttackPto.rpc_server_legion_brawl_property());
  }

  private show(attrs: BrawlAttr[]) {
    this.attrs.show(attrs, (line, { id, value }) => {
      const [name, amount] = line.getComponentsInChildren(Label);
      name.text = attrName(id);
      amount.text = attrValueText(id, value);
    });
  }
}
