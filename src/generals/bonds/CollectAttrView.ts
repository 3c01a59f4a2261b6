import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { BondPto } from "./BondPto";
import { CollectAttrItem } from "./CollectAttrItem";
import type { BondInfo } from "./protocol";

/** All levels of a bond. */
export class CollectAttrView extends Popup {
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo, bond: BondInfo) {
    super.initView(entry, bond);
    const row = BondPto.getBondTable(bond.bondId);
    if (!row) return;
    this.bg.setTitle(row.desc);
    this.list.setRenderHandler(this, (line, i) =>
      line.getComponent(CollectAttrItem)?.updateData(row, i + 1, bond.lv),
    );
    this.list.numItems = row.maxLv;
    this.list.scrollTo(Math.min(bond.lv, row.maxLv - 1));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    COLLECT_ATTR: CollectAttrView;
  }
}
