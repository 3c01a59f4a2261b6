/*
 * Shows the whole ladder of levels in a popup, with the general of the foremost level beside it.
 * It keeps no progress of its own: each refresh reads the current level from TrialMingjiangPto and
 * fills every row anew. News from the server or of the month card leads to such a refresh, while a
 * change of items only touches the sweep prices.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { tableIds } from "@/foundation/service/tables";
import { fillList, hear, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { figureOf } from "@/pve/common/figureOf";
import { TrialMingjiangItem } from "./TrialMingjiangItem";
import { TrialMingjiangPto } from "./TrialMingjiangPto";

/** The ladder of the famous generals. */
export class TrialMingjiangView extends Popup {
  @BindView(SpriteExtends) private imgGuard!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(List) private list!: List;
  @BindView(Button) private btnTips!: Button;

  override onEnable() {
    // The month card matters here because it raises the number of sweeps a day, and with it the
    // price shown.
    hear(this, this.refresh, EventConfig.TRIAL_MJ_INFO_UPDATE, EventConfig.MONTH_CARD_UPDATE);
    hear(this, this.onItems, EventConfig.ITEM_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.refresh();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnTips) showRules(TextConfig.TRIAL_MJ);
  }

  private refresh() {
    const { curLevel } = TrialMingjiangPto;
    // Before the server has told, no row knows its state.
    if (!curLevel) return;
    const levels = tableIds(TableConfig.INFO_TRIAL_MINGJIANG_LEVEL);
    // Once all is cleared the current level lies one past the end: with 30 levels, 31 is cut to 30
    // for the picture and the scrolling, while the label tells that all is done.
    const foremost = Math.min(curLevel, levels.length);
    // Has to be read before the list is filled. Later refreshes find rows there and leave the
    // player's scroll position alone.
    const isFirstLook = !this.list.numItems;
    this.imgGuard.loadSpriteFrame(figureOf(TrialMingjiangPto.getLevel(foremost)?.general_id ?? 0));
    this.lblLevel.text = curLevel > levels.length ? "全部通关" : `第${curLevel}关`;
    fillList(this.list, TrialMingjiangItem, levels, (row, level) => row.updateData(level));
    if (isFirstLook) this.list.scrollTo(foremost - 1);
    // Sent after the rows have their levels, so a listener can already look for the one to
    // challenge.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  private onItems() {
    for (const row of this.list.content.getComponentsInChildren(TrialMingjiangItem)) row.updateItem();
  }
}
