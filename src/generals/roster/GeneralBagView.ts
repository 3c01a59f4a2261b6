import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { openView, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GeneralPto } from "../GeneralPto";
import { rosterOf } from "../orders";
import { GeneralBagItem } from "./GeneralBagItem";
import { GeneralBagTap } from "./GeneralBagTap";

/** All camps, then each by its number. */
const TABS = ["全部", "魏", "蜀", "吴", "群"];

/** The roster: every general that can be collected, the player's own first. */
export class GeneralBagView extends Popup {
  @BindView(List) private tapList!: List;
  @BindView(List) private list!: List;

  private shown: number[] = [];

  override onLoad() {
    super.onLoad();
    this.tapList.repeatEventSingle = this.list.repeatEventSingle = true;
    this.tapList.setRenderHandler(this, this.fillTab);
    whenChosen(this.tapList, (home) => this.chooseTab(home));
    this.list.setRenderHandler(this, (row, i) => row.getComponent(GeneralBagItem)?.updateData(this.shown[i]));
    this.list.setSelectHandler(this, (_row, i) => this.open(this.shown[i]));
    this.setRedCb(RedDotConfig.GENERAL_BAG, "roster", this.updateARedPointNum);
  }

  override onEnable() {
    EventManager.Instance.on(EventConfig.GENERAL_UPDATE, this.onTeamChange, this);
    EventManager.Instance.on(EventConfig.GENERAL_STAR_UP, this.updateARedPointNum, this);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.tapList.numItems = TABS.length;
    this.tapList.selectedId = 0;
  }

  override updateARedPointNum() {
    this.tapList.updateAll();
    this.list.updateAll();
  }

  private fillTab(row: Node, home: number) {
    const isRed = isRedDot(home ? `${RedDotConfig.GENERAL_BAG}|${home}` : RedDotConfig.GENERAL_BAG);
    row.getComponent(GeneralBagTap)?.updateData(TABS[home], home < TABS.length - 1, isRed);
  }

  private chooseTab(home: number) {
    this.shown = rosterOf(home);
    this.list.numItems = this.shown.length;
    this.list.scrollTo(0);
  }

  private onTeamChange() {
    this.tapList.selectedId = Math.max(0, this.tapList.selectedId);
  }

  private open(gTmpId: number) {
    playClick();
    const own = GeneralPto.getGeneralInfoByTmpId(gTmpId);
    if (own) openView(ViewConfig.GENERAL_BAG_DATAIL, own);
    else GeneralPto.showPreview(gTmpId, 0, 1, this);
  }
}
