/*
 * Presents the research page: the possible prizes, the number of draws until a sure one, the tick
 * box and the free draw. `initView` fills the resource and the prizes, then calls `showPromise`,
 * `showTick` and `showAd`, each of which also answers an event of its own. The state stays in
 * `ZhanfaPto` and `BasicPto`; the page keeps no copy and reads it afresh at each drawing.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Toggle } from "@/engine/components/Toggle";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick } from "@/foundation/view/habits";
import { BindIfThere, BindView } from "@/foundation/view/ViewDecorator";
import { AdButton } from "@/foundation/widget/AdButton";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { RateType } from "@/generals/recruit/RateType";
import { BasicPto } from "@/home/player/BasicPto";
import { offerFreeDraw } from "../draws/offerFreeDraw";
import { keepSkipping } from "./keepSkipping";
import { allTactics } from "./rules";
import { RESEARCH_AD, ZhanfaPto } from "./ZhanfaPto";

/** The page of research, which turns pages into the leaves of tactics. */
export class WarDrawView extends BaseView {
  @BindView(Label) private drawLabel!: Label;
  @BindView(Button) private btnInfo!: Button;
  @BindView(Toggle) private btnAct!: Toggle;
  @BindView(AdButton) private btnAd!: AdButton;
  @BindView(ResItem) private res!: ResItem;
  @BindView(RewardStrip) private prizes!: RewardStrip;
  /** Only where the page stands alone: the hub has its own way back. */
  @BindIfThere(Button) private btnClose?: Button;

  override onLoad() {
    super.onLoad();
    this.btnAct.change.on(keepSkipping);
  }

  override onEnable() {
    hear(this, this.showPromise, EventConfig.ZHANFA_CNT_UPDATE);
    hear(this, this.showTick, EventConfig.ZHANFA_TICK_UPDATE);
    hear(this, this.showAd, EventConfig.RPC_CLIENT_ADS_INFO);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.res.setResType(ZhanfaPto.drawCost.id);
    this.res.hidePlusBtn();
    // Highest quality first. The strip gets the leaves with amount 0, because they are possible
    // prizes and not a reward that was won.
    const best = allTactics().sort(([, a], [, b]) => b.quality - a.quality);
    this.prizes.show(best.map(([, { fragItemId }]) => ({ id: fragItemId, amount: 0 })));
    this.showPromise();
    this.showTick();
    this.showAd();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnInfo) openView(ViewConfig.RECRUIT_RATE, { type: RateType.war, id: 1 });
    // Where the page has no such button, `btnClose` is undefined and no pressed button equals it.
    if (button === this.btnClose) this.closeView();
  }

  private showPromise() {
    // The threshold is a key of `guaranteeRule`, not a value. Keys that are whole numbers come in
    // ascending order, so the first is the lowest.
    const certainAt = Number(Object.keys(ZhanfaPto.zhanfaMisc.guaranteeRule)[0]);
    // With a threshold of 50 and 12 draws counted, the label promises 38 more.
    this.drawLabel.text = `再研究${certainAt - ZhanfaPto.cnt}次，必定出现红色战法`;
  }

  private showTick() {
    this.btnAct.checked = BasicPto.isZhanfaAct;
  }

  private showAd() {
    offerFreeDraw(this.btnAd, RESEARCH_AD);
  }
}
