/*
 * Describes two tabs, the legion list and the founding page, and hands them with the opening
 * parameters to the embedded LegionView, which shows them.
 */
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { TabChoice } from "@/foundation/widget/tabs/MenuTapData";
import { LegionView } from "../camp/LegionView";

const TITLE = { title: "text_legion_title01", titleAtlas: UrlConfig.LEGION_ATLAS };

/** The menu of a player without a legion: join one, or found one. */
export class LegionCreateMenuView extends BaseView {
  @BindView(LegionView) private legionView!: LegionView;

  override initView(entry?: ViewInfo, params: TabChoice = {}) {
    super.initView(entry, params);
    const tabs = [
      { ...TITLE, type: 1, iconTitle: "军团列表", view: ViewConfig.LEGION_LIST },
      { ...TITLE, type: 2, iconTitle: "创建军团", view: ViewConfig.LEGION_CREATE },
    ];
    // The method and its owner are passed apart, because closeView alone would lose its this.
    // LegionView has the callback before its tabs are built.
    this.legionView.setCloseCallBack(this.closeView, this);
    this.legionView.initView(tabs, params);
  }
}
