import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ease, tween } from "@/engine/tween";
import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { ForgeUpgradesPto } from "@/forge/drum/ForgeUpgradesPto";
import { MagicBoxPto, OpenBoxState } from "@/forge/drum/MagicBoxPto";
import { TalentSettingPto } from "@/forge/talent/TalentSettingPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, openView, playClick, saysLocked, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { GameConst } from "@/startup/config/GameConst";
import { ForgedPiece } from "./ForgedPiece";
import type { IdleGuide } from "./IdleGuide";

/** The effect that belongs to the forge's level and not to the drum. */
const LEVEL_EFFECT = "tx_ui_shengji";
/** The drum's animation while nobody strikes it. */
const REST = "ani02";

/** The war drum: each stroke forges a magical, which then waits for the player's decision. */
export class HomeForgePanel extends BaseComponent {
  @BindView(Button) private btnBox!: Button;
  @BindView(Button) private btnBoxItem!: Button;
  @BindView(ForgedPiece) private forged!: ForgedPiece;
  @BindView(SpineExtends) private bgSpine!: SpineExtends;
  @BindView(SpineExtends) private actSpine!: SpineExtends;
  @BindView() private actNode!: Node;
  @BindView(Label) private lvLabel!: Label;
  @BindView() private lvAction!: Node;
  @BindView(SpriteExtends) private imgIcon!: SpriteExtends;
  @BindView(Label) private countLabel!: Label;
  @BindView(Button) private btnSetUp!: Button;
  @BindView(Button) private btnCloseSeting!: Button;
  /** Shown while the forge forges by itself. */
  @BindView() private setAction!: Node;
  @BindView(Label) private lblAutomatic!: Label;
  /** Shown while talents are drawn automatically. */
  @BindView() private autoAct!: Node;

  /** Waits as long as nothing is forged. */
  idleGuide!: IdleGuide;

  private get ticketId() {
    return ForgeUpgradesPto.boxOtherTabel?.boxItemId ?? 0;
  }

  override onEnable() {
    hear(this, this.showLevel, EventConfig.BOX_LV_UPDATE);
    hear(this, this.onItemCount, EventConfig.ITEM_COUNTS_UPDATE);
    hear(this, this._setOpenSetUp, EventConfig.SETTING_OPEN);
    hear(this, this.showSetUp, EventConfig.FUNC_OPEN);
    hear(this, this._setClickAction, EventConfig.DRUM_ACTION_UPDATE);
    hear(this, this.play, EventConfig.GAME_ACTION_PLAY);
    hear(this, this._setBoxItme, EventConfig.BOX_UPDATE, EventConfig.BOX_CHANGE);
    hear(this, this.onExtraGain, EventConfig.BOX_ITEM_UPDATE);
    hear(this, this._setSetUpAction, EventConfig.BOX_SETTING_UPDATE);
    hear(this, this.showTalents, EventConfig.TALENT_AUTO_UPDATE);
  }

  /** Shows everything as it is now. */
  redraw() {
    this.imgIcon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(this.ticketId));
    this.showLevel();
    this.showTickets();
    this._setOpenSetUp();
    this._setBoxItme();
    this.showTalents();
  }

  // ---- what the player does ----------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnBox) this.strike();
    else if (button === this.btnSetUp) this.setUp();
    else if (button === this.btnCloseSeting) this.stopAutomatic();
    else if (MagicBoxPto.state !== OpenBoxState.SELL) this._boxItemClick();
  }

  private strike() {
    MagicBoxPto.clickBox();
    this._setClickAction();
    this.idleGuide.cancel();
    if (!GameConst.IS_SYS_GUIDING) EventManager.Instance.emit(EventConfig.GUIDE_CANCEL);
  }

  private setUp() {
    if (saysLocked(UnLockConfig.WT)) return;
    if (ForgeSettingPto.isRepeat) this.stopAutomatic();
    else if (MagicBoxPto.getBoxId()) showTips("请先处理当前神兵");
    else openView(ViewConfig.BOX_SETTING);
  }

  private stopAutomatic() {
    ForgeSettingPto.isRepeat = false;
    showTips("委托结束了");
    this._setSetUpAction();
  }

  private _boxItemClick() {
    MagicBoxPto.initBoxVs();
    ViewManager.Instance.openBoxVsView(ViewConfig.BOX_VS);
  }

  /** Opens what waits, unless the drum is at work or it already lay there when the player came. */
  _openVs() {
    const isBusy = [OpenBoxState.CLICK, OpenBoxState.QUALITY].includes(MagicBoxPto.state);
    if (!isBusy && MagicBoxPto.getBoxId() && !MagicBoxPto.isLoad) this._boxItemClick();
    MagicBoxPto.isLoad = false;
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  private showLevel() {
    this.lvLabel.text = String(ForgeUpgradesPto.boxGrade?.grade ?? "");
  }

  private onItemCount(itemId: number) {
    if (itemId === this.ticketId) this.showTickets();
  }

  private showTickets() {
    this.countLabel.text = String(ItemPto.getItemCounts(this.ticketId));
  }

  private showSetUp() {
    NodeUtils.setGray(this.btnSetUp.node, !ForgeSettingPto.isOpenSetting || openLock(UnLockConfig.WT) !== "");
  }

  private _setOpenSetUp() {
    this.showSetUp();
    this._setSetUpAction();
  }

  private _setSetUpAction() {
    const { isRepeat } = ForgeSettingPto;
    this.setAction.active = isRepeat;
    this.showPause();
    this._setClickAction();
    if (isRepeat) this.idleGuide.cancel();
    else this.idleGuide.arm();
  }

  /** The drum can be struck while nothing else is going on. */
  private _setClickAction(
    isFree = !ForgeSettingPto.isRepeat && !MagicBoxPto.isBusy && !MagicBoxPto.getBoxId(),
  ) {
    this.show(this.btnBox, isFree);
    if (!isFree) return;
    this.bgSpine.speed = 1;
    this.bgSpine.play(REST, true);
    this.actSpine.play("ani04", true);
  }

  private _setBoxItme() {
    this.show(this.btnBoxItem, MagicBoxPto.getBoxId() !== undefined);
    this.forged.show();
    this.showPause();
  }

  /** It rests as long as the player has something to decide on. */
  private showPause() {
    const isPaused = !MagicBoxPto.isBusy && ForgeSettingPto.isItemTure();
    this.lblAutomatic.text = isPaused ? "委托已暂停" : "委托锻造中";
  }

  /** Guides may wait for a button to appear. */
  private show({ node }: Button, isThere: boolean) {
    if (isThere === node.active) return;
    node.active = isThere;
    if (isThere) EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, node);
  }

  private showTalents() {
    this.autoAct.active = TalentSettingPto.isRepeat && !TalentSettingPto.isEought;
  }

  /** A forge that brings more than magicals ends the automatic forging. */
  private onExtraGain() {
    if (ForgeSettingPto.isRepeat) {
      ForgeSettingPto.isRepeat = false;
      EventManager.Instance.emit(EventConfig.BOX_SETTING_UPDATE);
      showTips("委托结束了");
    }
    this._setBoxItme();
    if (MagicBoxPto.getBoxId()) this._boxItemClick();
    this._setClickAction();
  }

  /** Plays an effect or an animation of the drum, as the forge wants it. */
  private play(name: string, count = 1, kind = EffectType.ACTION, onEnd?: () => void, speed = 1) {
    if (kind === EffectType.SPINE) {
      const spine = ["ani01", REST].includes(name) ? this.bgSpine : this.actSpine;
      spine.play(name);
      this.bgSpine.speed = speed;
      // The drum comes to rest as soon as it has brought forth what was forged.
      if (name === REST && MagicBoxPto.state === OpenBoxState.QUALITY)
        this.forged.leap(speed, () => this.give());
      return;
    }
    const parent = name === LEVEL_EFFECT ? this.lvAction : this.actNode;
    const effect = EffectManager.Instance.showEft(name, count, onEnd, kind, parent);
    if (effect) effect.speed = speed;
  }

  /** The drumhead gives way to what falls on it. */
  private give() {
    const { node } = this.bgSpine;
    const { scaleX } = node;
    tween(node)
      .to(0.05, { scaleY: 0.92 * scaleX })
      .to(0.15, { scaleY: scaleX }, ease.backOut)
      .start();
  }
}
