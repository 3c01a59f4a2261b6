import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { type Align, Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { fullPath } from "@/foundation/picture/fullPath";
import type { EventName } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { standClear } from "./standClear";

/** A question or message for the player, and what the answers do. */
export interface SureTipParams {
  title?: string;
  /** Rich text; its pictures are frames of `imageAtlasStr`. */
  text?: string;
  textHorizontal?: Align;
  imageAtlasStr?: string;
  sureStr?: string;
  cancelStr?: string;
  /** 0: only the close control; 1: only the confirm button; else both buttons and no close control. */
  btnCount?: number;
  hideCloseBtn?: boolean;
  /** Darkens what lies behind, where no veil does. */
  showMask?: boolean;
  /** Offers not to ask this question again; every question of this key counts. */
  showTickKey?: string;
  /** True keeps the dialog open. */
  sureFun?: () => unknown;
  cancelFun?: () => unknown;
  /** When the dialog is gone, whichever way. */
  closeFun?: () => void;
  /** For a question that tells of a record: puts it anew after this event, and closes once nothing is left to ask. */
  renewal?: { after: EventName; ask: () => SureTipParams | undefined };
}

/** From the message's panel to the dialog's edges: above, and below with the buttons, the tick as well, or nothing. */
const ABOVE = 116;
const BELOW = 136;
const BELOW_TICK = 198;
const BELOW_NOTHING = 36;
/** Room around the message on its panel, and the dialog's least height. */
const ROOM = 48;
const LEAST = 470;

/** Asks the player before something is done, or tells what has happened. */
export class SureTipView extends BaseView {
  /** Questions that the player wants to hear no more until the client starts again. */
  private static readonly tickMap = new Map<string, boolean>();

  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView() private bgMask!: Node;
  @BindView(Edges) private panel!: Edges;
  @BindView(RichText) private desc!: RichText;
  @BindView(Button) private btnSure!: Button;
  @BindView(Label) private sureLabel!: Label;
  @BindView(Button) private btnCancel!: Button;
  @BindView(Label) private cancelLabel!: Label;
  @BindView(Button) private btnTick!: Button;
  @BindView() private lblTick!: Node;
  @BindView() private tick!: Node;

  private record: SureTipParams = {};

  /** Asks, unless the player has ticked this question off: then the answer is yes at once. */
  static openSureTip(record: SureTipParams) {
    if (SureTipView.isTicked(record.showTickKey)) record.sureFun?.();
    else openView(ViewConfig.SURE_TIP, record);
  }

  private static isTicked(key = "") {
    return SureTipView.tickMap.get(key) ?? false;
  }

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override onEnable() {
    hear(this, this.onReconnect, EventConfig.GAME_RECONNECT);
  }

  override initView(entry?: ViewInfo, record: SureTipParams = {}) {
    super.initView(entry, record);
    if (record.renewal) hear(this, this.renew, record.renewal.after);
    this.ask(record);
  }

  private ask(record: SureTipParams) {
    this.record = record;
    const { desc, btnSure, btnCancel } = this;
    this.bg.setTitle(record.title || "提 示");
    desc.align = record.textHorizontal ?? "center";
    desc.atlas = fullPath(record.imageAtlasStr ?? "");
    desc.text = record.text ?? "";
    this.sureLabel.text = record.sureStr || "确 认";
    this.cancelLabel.text = record.cancelStr || "取 消";
    const { btnCount } = record;
    btnSure.node.active = btnCount !== 0;
    btnCancel.node.active = btnCount !== 0 && btnCount !== 1;
    btnSure.node.x = btnCount === 1 ? 0 : 132;
    this.bg.showClose((btnCount === 0 || btnCount === 1) && !record.hideCloseBtn);
    this.bgMask.active = record.showMask === true;
    const mayTick = record.showTickKey !== undefined && !SureTipView.isTicked(record.showTickKey);
    this.btnTick.node.active = mayTick;
    this.lblTick.active = mayTick;
    this.tick.active = false;
    const below = mayTick ? BELOW_TICK : btnCount === 0 ? BELOW_NOTHING : BELOW;
    this.panel.bottom = below;
    this.node.height = Math.max(LEAST, ABOVE + desc.textHeight + ROOM + below);
    // Nothing dear may be ticked off, and the tick would come to lie under the finger.
    if (!mayTick) standClear(this.node, btnSure.node);
  }

  override onClickHandler(button: Button) {
    const { sureFun, cancelFun } = this.record;
    if (button === this.btnSure) this.answer(sureFun);
    else if (button === this.btnCancel) this.answer(cancelFun);
    else if (button === this.btnTick) this.flipTick();
    playClick();
  }

  override onDisable() {
    super.onDisable();
    ViewConfig.SURE_TIP.remainedOpen = false;
  }

  override onDestroy() {
    super.onDestroy();
    this.record.closeFun?.();
  }

  /** What a question is about may have been done by an order whose answer was lost; a message has still to be read. */
  private onReconnect() {
    if (this.btnCancel.node.active && !this.viewInfo?.remainedOpen) this.closeView();
  }

  private renew() {
    const { renewal, text } = this.record;
    // Answered already, it only slides out.
    if (!renewal || this.viewInfo?.closing) return;
    const now = renewal.ask();
    if (!now) this.closeView();
    else if (now.text !== text) {
      this.ask(now);
      engine.touches.ground.change(this.node.worldBox);
    }
  }

  private answer(action?: () => unknown) {
    if (!action?.()) this.closeView();
  }

  private flipTick() {
    const { showTickKey = "" } = this.record;
    const ticked = !SureTipView.isTicked(showTickKey);
    SureTipView.tickMap.set(showTickKey, ticked);
    this.tick.active = ticked;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PRIVATE_CONFIRM_VIEW: SureTipView;
    SURE_TIP: SureTipView;
    SURE_TIP_NET_CLOSE: SureTipView;
  }
}
