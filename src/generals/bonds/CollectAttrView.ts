import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { BondPto } from "./BondPto";
import { CollectAttrItem } from "./CollectAttrItem";
import type { BondInfo } from "./protocol";

/** All levels of a bond. */
export class CollectAttrView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private list!: List;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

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
