/*
 * Switches between the page of the team and that of the horses. Opening stores the parameters and
 * then selects a tab, whose handler checks the lock, sets the title and shows the page. The
 * horses' page is loaded when its tab is first chosen and is kept as a child afterwards. Until it
 * arrives no page is visible, and the loader shows it if its tab is still chosen.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick, saysLocked } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { viewOf } from "@/foundation/view/ViewStack";
import { tellLoadFailure } from "@/foundation/view/viewLayout";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { loadPage } from "@/foundation/widget/tabs/menuPage";
import { GeneralPto } from "../GeneralPto";
import { GeneralTap } from "../GeneralTap";

export { GeneralTap } from "../GeneralTap";

/** The tab to begin with, and the place of the team that its page shows. */
export interface GeneralParams {
  selectType: GeneralTap;
  fightType?: number;
}

const TABS = [
  { name: "武 将", dot: RedDotConfig.GENERAL_TEAM },
  { name: "坐 骑", dot: RedDotConfig.HORSE },
];
const TAB_WIDTH = 220;

/** The screen of the player's generals and their horses, a page for each. */
export class GeneralView extends BaseView {
  @BindView(Label) private title!: Label;
  @BindView(List) private tapList!: List;
  @BindView(Button) private btnClose!: Button;
  /** Its children are the pages, in the order of the tabs. */
  @BindView() private pages!: Node;

  private params: GeneralParams = { selectType: GeneralTap.Team };
  private isLoadingHorses = false;

  override onLoad() {
    super.onLoad();
    this.tapList.repeatEventSingle = true;
    this.tapList.setSelectHandler(this, this.onClickTap);
  }

  override initView(entry: ViewInfo, params: GeneralParams = { selectType: GeneralTap.Team }) {
    super.initView(entry, params);
    this.params = params;
    // Parameters and place are set before a tab is selected, because the selection leads to
    // showPage, which reads both.
    GeneralPto.tapFightType = params.fightType;
    this.onTapRender();
    // Forgets the tab of an earlier opening, so the next selection counts as the first one: it
    // makes no click sound, and a locked tab falls back to the team.
    this.tapList.selectedIdNoCallBack = -1;
    this.tapList.selectedId = params.selectType;
  }

  override updateARedPointNum() {
    this.onTapRender();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
  }

  private onTapRender() {
    fillTabs(this.tapList, TABS, TAB_WIDTH);
  }

  private onClickTap(_row: Node, index: number, previous: number | null) {
    // On the first selection there is no page to return to, so the team is selected with its
    // callback and gets drawn. Later the former page is still visible, and moving the mark back
    // silently is enough.
    if (index === GeneralTap.Bag && saysLocked(UnLockConfig.HORSE)) {
      if (previous === null) this.tapList.selectedId = GeneralTap.Team;
      else this.tapList.selectedIdNoCallBack = previous;
      return;
    }
    if (previous !== null) playClick();
    this.title.text = TABS[index].name;
    // Not awaited: showPage runs at once and hides the former page while the horses' page is on
    // its way.
    if (index === GeneralTap.Bag) this.loadHorses();
    this.showPage();
  }

  private showPage() {
    // Pages are found by the tab's index; a page that is not there yet gives undefined, and the
    // loop then hides the others.
    const chosen = this.pages.children[this.tapList.selectedId];
    for (const page of this.pages.children) page.active = page === chosen;
    // The horses' page comes here again once it is loaded.
    if (!chosen) return;
    // The place last chosen overrides the one in the parameters, so coming back to the team does
    // not jump to the place it was opened with.
    viewOf(chosen)?.initView(undefined, { ...this.params, fightType: GeneralPto.tapFightType });
    this.notifyChangeSubView();
  }

  private async loadHorses() {
    // Choosing the tab again during a load, or after the page has been added, must not add a
    // second page, since the children are matched to the tabs by index.
    if (this.isLoadingHorses || this.pages.children[GeneralTap.Bag]) return;
    this.isLoadingHorses = true;
    const page = await loadPage(ViewConfig.HORSE);
    // Cleared on failure too, so that choosing the tab again starts another attempt.
    this.isLoadingHorses = false;
    if (!page && this.isValid) tellLoadFailure();
    // If the screen is gone by the time the page arrives, the page is destroyed, as it has no
    // parent that would do so.
    if (!page || !this.isValid) return page?.destroy();
    // Hidden before it is added, because the player may have gone back to the team in the
    // meantime.
    page.active = false;
    this.pages.addChild(page);
    if (this.tapList.selectedId === GeneralTap.Bag) this.showPage();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    GENERAL: GeneralView;
  }
}
