/*
 * Runs the seal screen on the state that `JiangyinPto` holds, keeping for itself just the id of
 * the chosen seal and whether the first state has come. Loading asks the server for everything;
 * the answer fills the rack and selects the seal in use. From then on a selection, a new state or
 * a successful request leads to `show`, which redraws altar, buttons, rack and growth together.
 * Taps only send requests, so the screen changes once the server has answered.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import {
  fillList,
  hear,
  openView,
  playClick,
  playEffect,
  showDot,
  showRules,
} from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { JiangyinPto } from "./JiangyinPto";
import { SealGrowth } from "./SealGrowth";
import { SealItem } from "./SealItem";
import { stageText } from "./track";

/** The seal screen: the chosen seal on the altar, the others on the rack, their shared growth below. */
export class SealMain2 extends Popup {
  @BindView() private nodeEmpty!: Node;
  @BindView() private content!: Node;
  @BindView(List) private itemList!: List;
  @BindView(Label) private lblSealType!: Label;
  @BindView(SpriteExtends) private imgSeal!: SpriteExtends;
  @BindView(Label) private lblSealEff!: Label;
  @BindView(Label) private lblGrade!: Label;
  @BindView() private usedNode!: Node;
  @BindView(Button) private btnUse!: Button;
  @BindView(Button) private btnUnlock!: Button;
  @BindView(PriceLabel) private unlockCost!: PriceLabel;
  @BindView(SealGrowth) private growth!: SealGrowth;
  @BindView(Button) private btnNextStageTips!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private red0!: Node;
  @BindView() private red1!: Node;

  private sealId = 0;
  private _isInited = false;

  /**
   * Only the first entry of the cost counts. A seal without a row or without a cost has no price,
   * and the callers read that as nothing to pay.
   */
  private get unlockPrice() {
    const cost = rewardsToArray(JiangyinPto.getPrintTabel(this.sealId)?.unlockCost ?? {}).at(0);
    return cost && { unlockCostKey: cost.id, unlockNeed: cost.amount };
  }

  override onLoad() {
    super.onLoad();
    this.itemList.setSelectHandler(this, (_row, i, _before, byTouch) => {
      // The index leads back into `jiangyinList`, which works because `onState` fills the rack
      // from that same list in the same order.
      this.sealId = JiangyinPto.jiangyinList[i].idx;
      this.show();
      // It may have stuck out of the rack.
      if (byTouch) this.itemList.scrollTo(i, 0.2);
    });
    // Hidden until the first state, since before it there is neither a seal to show nor a growth
    // record for the paper.
    this.content.active = false;
    JiangyinPto.rpc_server_jiangyin_total_info();
  }

  override onEnable() {
    hear(this, this.onState, EventConfig.PRINT_UPDATE);
    // Both events are sent only for a result of 1, so a refused request brings no effect.
    hear(
      this,
      this.celebrate,
      EventConfig.JIANGYIN_STATUS_CHANGE_MISSION,
      EventConfig.JIANGYIN_UPGRADE_MISSION,
    );
  }

  override initView(entry: ViewInfo, page?: number) {
    super.initView(entry, page);
    this.updateARedPointNum();
  }

  override updateARedPointNum() {
    showDot(this.red0, RedDotConfig.PRINT_UP_LEVEL);
    showDot(this.red1, RedDotConfig.PRINT_UP_STEP);
  }

  override onClickHandler(button: Button) {
    playClick();
    const { sealId, unlockPrice } = this;
    if (button === this.btnTips) showRules(TextConfig.PRINT);
    if (button === this.btnNextStageTips)
      openView(ViewConfig.SEAL_STAGE_UPGRADE_TIPS, { sealId: String(sealId) });
    if (button === this.btnUse) JiangyinPto.rpc_server_jiangyin_use(sealId);
    // Without a price the request goes out at once; with one, the player must own enough of the
    // item first.
    if (
      button === this.btnUnlock &&
      (!unlockPrice || ItemPto.checkItemEnough(unlockPrice.unlockCostKey, unlockPrice.unlockNeed))
    )
      JiangyinPto.rpc_server_jiangyin_unlock(sealId);
  }

  /** The first state fills the screen; a later one may come with a reconnection, and no answer after it. */
  private onState() {
    const seals = JiangyinPto.jiangyinList;
    fillList(this.itemList, SealItem, knownBy(seals, "idx"), (row, { idx }) => row.updateData(String(idx)));
    if (this._isInited) {
      this.show();
      return;
    }
    // Set once, so that a later state keeps the seal the player is looking at instead of jumping
    // back to the one in use.
    this._isInited = true;
    this.nodeEmpty.active = false;
    this.content.active = true;
    // `findIndex` gives -1 when no seal in the list is in use; the maximum turns that into 0, the
    // first seal.
    const inUse = Math.max(
      0,
      seals.findIndex(({ idx }) => idx === JiangyinPto.useJiangyin),
    );
    // Selecting runs the handler from `onLoad`, which sets `sealId` and draws the screen for the
    // first time, so no call of `show` is needed here.
    this.itemList.selectedId = inUse;
    this.itemList.scrollTo(inUse);
  }

  private celebrate() {
    // Redrawn before the effect, because a change of the seal in use arrives with this event and
    // not necessarily with a new state.
    this.show();
    playEffect("tx_ui_zf_shengji", this.imgSeal.node);
  }

  private show() {
    const { sealId, unlockPrice } = this;
    const [row, dev] = [JiangyinPto.getPrintTabel(sealId), JiangyinPto.jiangyinDevInfo];
    // Without the seal's row or the growth record nothing is touched, and what stood there before
    // remains.
    if (!row || !dev) return;
    const isUnlocked = JiangyinPto.getJiangyinInfo(sealId)?.isUnlock === 1;
    // The special attribute depends on the shared step: at step 2 it is the first pair of the
    // first object under `specialAttr[2]`. If that is absent, `special` is undefined and the label
    // says that there is none.
    const [special] = Object.entries(row.specialAttr?.[dev.step]?.[0] ?? {});
    // The name hangs on its plaque, one sign below the other.
    this.lblSealType.text = [...row.name].join("\n");
    this.imgSeal.src = UrlConfig.getItemIcon(row.icon);
    this.lblSealEff.text = special ? JiangyinPto.getSpAttrDesc(...special) : "无特殊属性";
    this.lblGrade.text = stageText(dev);
    this.usedNode.active = sealId === JiangyinPto.useJiangyin;
    // Reads the mark set just above, so that line has to come first: a seal is either in use,
    // ready to be used, or locked.
    this.btnUse.node.active = isUnlocked && !this.usedNode.active;
    this.btnUnlock.node.active = !isUnlocked;
    if (unlockPrice) this.unlockCost.show(unlockPrice.unlockCostKey, unlockPrice.unlockNeed);
    this.btnNextStageTips.node.active = dev.step < JiangyinPto.printMiscTabel.maxStep;
    // The rows carry the marks for locked and in use as well, and the answer to a use request
    // changes `useJiangyin` without filling the list again.
    this.itemList.updateAll();
    this.growth.show(dev);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    SEAL_VIEW: SealMain2;
  }
}
