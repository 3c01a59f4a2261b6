/*
 * Hosts the two pages of the legion battle behind tabs and keeps one of them visible. Choosing a
 * tab runs showPage, which switches the nodes and then draws the chosen page. The fight page can
 * send the player back to the first tab through an event, so control also flows from page to host.
 * Opening the screen requests the season overview.
 */
import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick, showRules, showTips, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { LegionBattleSeasonPto } from "../LegionBattleSeasonPto";
import { LegionBattleFight } from "./LegionBattleFight";
import { LegionBattleView } from "./LegionBattleView";

/**
 * The order must match the pages array in showPage, because a tab's index picks the page.
 */
const TABS = [
  { name: "战况", dot: RedDotConfig.LEGION_BATTLE_VIEW },
  { name: "对战", dot: RedDotConfig.LEGION_BATTLE_FIGHT },
];

/** The legion battle's screen: how the season stands, and whom to challenge. */
export class LegionBattleMain extends BaseView {
  @BindView(LegionBattleView) private statusPage!: LegionBattleView;
  @BindView(LegionBattleFight) private fightPage!: LegionBattleFight;
  @BindView(List) private tabs!: List;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) protected btnClose!: Button;

  override onLoad() {
    super.onLoad();
    whenChosen(this.tabs, (index) => this.showPage(index));
  }

  override onEnable() {
    hear(this, this.leaveFightPage, EventConfig.LEGION_BATTLE_VIEW_CHANGE);
  }

  override initView(entry?: ViewInfo, params?: { selectedId?: number }) {
    super.initView(entry, params);
    this.keepFresh(() => LegionBattleSeasonPto.reqOverview(), EventConfig.FORCE_UPDATE);
    fillTabs(this.tabs, TABS);
    // Set after the tabs are filled, so that the index has a tab to point to. A caller may open
    // the fight page directly by passing selectedId 1; without params the status page comes first.
    this.tabs.selectedId = params?.selectedId ?? 0;
  }

  override onClickHandler(button: Button) {
    playClick();
    // Any button other than btnTips closes the screen, so a further button needs its own branch.
    if (button === this.btnTips) showRules(TextConfig.LEGION_BATTLE);
    else this.closeView();
  }

  private showPage(index: number) {
    const pages = [this.statusPage, this.fightPage];
    for (const page of pages) page.node.active = page === pages[index];
    // Drawing stays the last step: the fight page may ask to leave from within its initView, and
    // switching nodes after that could bring it back into view.
    pages[index].initView();
  }

  private leaveFightPage() {
    showTips("当前不在对战阶段");
    this.tabs.selectedId = 0;
  }
}

/**
 * Merges an entry into the ViewClasses interface so that this view's key is tied to its class. It
 * concerns types only and does nothing at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LEGION_BATTLE_MAIN: LegionBattleMain;
  }
}
