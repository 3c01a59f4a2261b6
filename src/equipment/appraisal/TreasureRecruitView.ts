/*
 * Shows what the player has to spend, the best prizes, the draws left until the certain prize and
 * the free draw by advertisement. Opening the page fills everything from what is known already and
 * asks the server for the current count. Events then redraw the promise and the advertisement
 * button one by one, so both methods must be fit to run repeatedly.
 */
import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { getQualityName } from "@/foundation/text/QualityArt";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AdButton } from "@/foundation/widget/AdButton";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ItemId } from "@/home/items/ItemId";
import { offerFreeDraw } from "../draws/offerFreeDraw";
import { appraisalRules, sundry } from "../treasures/catalogue";
import { APPRAISAL_AD } from "../treasures/TreasureDots";
import { TreasureMainPto } from "../treasures/TreasureMainPto";

/** The page of appraisal, which turns stones into the fragments of treasures. */
export class TreasureRecruitView extends BaseView {
  @BindView(RichText) private lblPromise!: RichText;
  @BindView(Button) private btnRate!: Button;
  @BindView(AdButton) private btnAd!: AdButton;
  @BindView(ResItem) private stones!: ResItem;
  @BindView(ResItem) private yuanbao!: ResItem;
  @BindView(RewardStrip) private prizes!: RewardStrip;

  override onEnable() {
    hear(this, this.showPromise, EventConfig.TREASURE_RECRUIT_INFO_UPDATE);
    hear(this, this.showAd, EventConfig.RPC_CLIENT_ADS_INFO);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.keepFresh(() => TreasureMainPto.rpc_server_treasure_recruit_info());
    this.stones.setResType(sundry().recruitItem);
    this.stones.bindCallBack(() => JumpViewUtils.gotoResHeiShi(), this);
    this.yuanbao.setResType(ItemId.yuanbao);
    // The keys are qualities, and whole-number keys are listed in ascending order whatever order
    // they were written in. The last entry therefore belongs to the highest quality.
    const best = Object.values(appraisalRules().superRecruit).at(-1) ?? [];
    this.prizes.show(best.map((id) => ({ id, amount: 0 })));
    this.showPromise();
    this.showAd();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnRate) openView(ViewConfig.TREASURE_RECRUIT_RATE);
  }

  private showPromise() {
    const info = TreasureMainPto.recruitInfo;
    // Before the server has told, the label stays as it is; the event calls this method again.
    if (!info) return;
    // With a certain prize every 50 draws and 12 counted so far, 38 are left.
    const left = sundry().superRecruitCount - info.recruitCount;
    // The first key is the lowest quality that the certain prize can have, which is why the text
    // promises this quality or above, while the prizes on show are those of the last key.
    const quality = getQualityName(Number(Object.keys(appraisalRules().superRecruit)[0]));
    this.lblPromise.text = `<color=#F9EFCC>再鉴定${left}次，必定出现${quality}阶以上宝物碎片</color>`;
  }

  private showAd() {
    offerFreeDraw(this.btnAd, APPRAISAL_AD);
  }
}
