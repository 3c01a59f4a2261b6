import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import type { TeamBuffRow } from "../rows";
import { TeamBuffItem } from "./TeamBuffItem";

/** What three or four generals of one camp bring the team. */
export class TeamBuffView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private list!: List;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    const rows = Object.values(
      TableManager.Instance.getWholeTable<TeamBuffRow>(TableConfig.INFO_GENERAL_TEAM_BUFF) ?? {},
    );
    const homes = [...new Set(rows.map(({ homeCond }) => homeCond))];
    const rowsOf = (home: number) => rows.filter(({ homeCond }) => homeCond === home);
    this.list.setRenderHandler(this, (row, i) =>
      row.getComponent(TeamBuffItem)?.updateData(homes[i], rowsOf(homes[i])),
    );
    this.list.numItems = homes.length;
  }
}
