import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { type LevelsParams, levelsOf } from "./levels";
import { MilitaryAdditionItem } from "./MilitaryAdditionItem";

/** What one building or one kind of soldiers adds to the team from each level on. */
export class MilitaryAdditionList extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private list!: List;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry?: ViewInfo, params?: LevelsParams) {
    super.initView(entry, params);
    if (!params) return;
    const { bonuses } = levelsOf(params.showType, params.id);
    const levels = Object.keys(bonuses).map(Number);
    const current = levels.findLastIndex((level) => level <= params.grade);
    this.list.setRenderHandler(this, (row, index) =>
      row.getComponent(MilitaryAdditionItem)?.updateData(levels[index], bonuses, index - current),
    );
    this.list.numItems = levels.length;
    this.list.scrollTo(Math.max(0, current));
  }
}
