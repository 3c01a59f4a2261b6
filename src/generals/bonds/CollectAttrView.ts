import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { BondPto } from "./BondPto";
import { CollectAttrItem } from "./CollectAttrItem";
import type { BondInfo } from "./protocol";

/** All levels of a bond. */
export class CollectAttrView extends Popup {
  @BindView(List) private list!: List;

  private bondId = 0;

  override onEnable() {
    hear(this, this.onUpgrade, EventConfig.COLLECT_UPDATE);
  }

  override initView(entry: ViewInfo, bond: BondInfo) {
    super.initView(entry, bond);
    this.bondId = bond.bondId;
    this.bg.setTitle(BondPto.getBondTable(bond.bondId)?.desc ?? "");
    this.show(bond);
    this.list.scrollTo(Math.min(bond.lv, this.list.numItems - 1));
  }

  private show({ bondId, lv }: BondInfo) {
    const row = BondPto.getBondTable(bondId);
    if (!row) return;
    this.list.setRenderHandler(this, (line, i) =>
      line.getComponent(CollectAttrItem)?.updateData(row, i + 1, lv),
    );
    this.list.numItems = row.maxLv;
  }

  private onUpgrade(bond: BondInfo) {
    if (bond.bondId === this.bondId) this.show(bond);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    COLLECT_ATTR: CollectAttrView;
  }
}
