import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { TalentPage } from "@/forge/TalentPage";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick, playEffect, saysLocked, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RisingGains } from "@/foundation/widget/items/RisingGains";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { tossCoins } from "./tossCoins";

const { TALENT_ATLAS, ZHANFA_ATLAS } = UrlConfig;

/** The tabs in the order of `TalentPage`. */
const TABS = [
  { name: "天 赋", title: "font_talent_01", atlas: TALENT_ATLAS, rules: TextConfig.TALENT },
  {
    name: "战 法",
    title: "font_zhanfa_01",
    atlas: ZHANFA_ATLAS,
    rules: TextConfig.ZHANFA,
    dot: RedDotConfig.TALENT_ZHANFA,
  },
  {
    name: "研 究",
    title: "font_zhanfa_02",
    atlas: ZHANFA_ATLAS,
    rules: TextConfig.ZHANFA_DRAW,
    dot: RedDotConfig.TALENT_DRAW,
  },
];
const TAB_WIDTH = 198;
/** Seconds from a sale's coins to what they come to. */
const GAINS_DELAY = 0.8;

/** The hub of talents, tactics and their research: three pages under one title. */
export class GeneralTalentView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(List) private tapList!: List;
  @BindView() private cView!: Node;
  @BindView(SpriteExtends) private imgTitle!: SpriteExtends;
  @BindView() private sellNode!: Node;
  @BindView(RisingGains) private LabelNode!: RisingGains;

  private page = TalentPage.TALENT;
  /** What the last sale of talents has brought. */
  private _itemInfos: ItemAmount[] = [];

  /** The page that shows. */
  get selectedId(): TalentPage {
    return this.page;
  }

  override onLoad() {
    super.onLoad();
    this.tapList.repeatEventSingle = true;
    this.tapList.setSelectHandler(this, this.onTab);
  }

  override onEnable() {
    hear(this, this.remember, EventConfig.TALENT_SELL_AWARD);
    hear(this, this.showSale, EventConfig.TALENT_SELL_ACT);
  }

  override initView(entry?: ViewInfo, page?: TalentPage) {
    super.initView(entry, page);
    this.page = TalentPage.TALENT;
    this.updateARedPointNum();
    // There is no tab yet to stay on when the one that was asked for is locked.
    if (page && !this.refuses(page)) this.page = page;
    this.tapList.selectedIdNoCallBack = this.page;
    this.showPage();
  }

  override updateARedPointNum() {
    fillTabs(this.tapList, TABS, TAB_WIDTH);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
    if (button === this.btnTips) showRules(TABS[this.page].rules);
  }

  private onTab(row: Node, page: TalentPage) {
    if (this.refuses(page)) {
      this.tapList.selectedIdNoCallBack = this.page;
      return;
    }
    playClick();
    playEffect("tx_ui_zr_dianji", row);
    this.page = page;
    this.showPage();
  }

  /** Says why, when the page is still locked. */
  private refuses(page: TalentPage) {
    return page !== TalentPage.TALENT && saysLocked(UnLockConfig.ZF);
  }

  private showPage() {
    const { title, atlas } = TABS[this.page];
    this.imgTitle.loadSpriteFrame(title, atlas);
    for (const [index, page] of this.cView.children.entries()) page.active = index === this.page;
    this.cView.children[this.page].getComponent(BaseView)?.initView();
    this.notifyChangeSubView();
  }

  // ---- a sale of talents: what it brings flies to the research, which it pays for ------------------------------------

  private remember(items: ItemAmount[]) {
    this._itemInfos = items;
  }

  /** Where the last tab lies, from the screen's middle. */
  private get researchTab() {
    return this.tapList.node.toNode(this.node, { x: TAB_WIDTH, y: 0 });
  }

  private showSale() {
    this.scheduleOnce(this.showGains, GAINS_DELAY);
    if (this.page === TalentPage.TALENT)
      tossCoins(this.sellNode, this.node.toNode(this.sellNode, this.researchTab));
  }

  private showGains = () => {
    if (this.page === TalentPage.TALENT) this.LabelNode.show(this._itemInfos, this.researchTab);
  };
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TALENT: GeneralTalentView;
  }
}
