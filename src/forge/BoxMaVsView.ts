import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { Stage } from "@/foundation/unlock/Stage";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/CommonPopupBg1";
import { BoxVsSide } from "./BoxVsSide";
import { MagicalPto } from "./MagicalPto";
import { MagicBoxPto } from "./MagicBoxPto";
import type { MagicalInfo, MboxSlotInfo } from "./protocol";

/** Left of this the view waits beside the screen. */
const PARKED = -750;

/**
 * Compares a forged magical with the equipped one: the player equips it or sells it. The view exists for the whole run
 * and is only moved onto the screen.
 */
export class BoxMaVsView extends BaseView {
  @BindView() private content!: Node;
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Button) private touchNode!: Button;
  @BindView(BoxVsSide) private newNode!: BoxVsSide;
  @BindView(BoxVsSide) private selfNode!: BoxVsSide;
  @BindView() private nothingWorn!: Node;
  @BindView(Button) private btnChange!: Button;
  @BindView(Button) private btnOut!: Button;

  private slot: MboxSlotInfo | undefined;
  private isStronger = false;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
    EventManager.Instance.on(EventConfig.BOX_CHANGE, this.showNext, this);
    EventManager.Instance.on(EventConfig.BOX_UPDATE, this.onBoxUpdate, this);
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, this.closeView, this);
  }

  /** It goes on listening while it is hidden behind a question. */
  override onDisable() {}

  override onDestroy() {
    super.onDestroy();
    EventManager.Instance.removeAll(this);
  }

  /** Beside the screen nothing of it is drawn. */
  override update() {
    this.content.active = this.node.x > PARKED;
  }

  /** Shows what waits in the forge. */
  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.slot = MagicBoxPto.getBoxId();
    const forged = this.slot && MagicalPto.getMagicalById(this.slot.openId);
    if (!this.slot || !forged) return;
    const worn = MagicalPto.getEquipped(forged);
    // After a swap the forged one is worn, and the old one waits in its place.
    const replaced = MagicalPto.getMagicalById(this.slot.swapId);
    if (replaced && worn === forged) this.compare(replaced, forged);
    else this.compare(forged, worn);
  }

  override onClickHandler(button: Button) {
    if (button === this.touchNode) this.closeView();
    if (button === this.btnChange && this.slot) {
      AudioManager.ins.playSound(AudioConfig.BTN_EQUIP);
      MagicBoxPto.rpc_server_mbox_swap(this.slot.index);
    }
    if (button === this.btnOut) {
      AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
      if (this.isStronger) this.askToSell();
      else this.sell();
    }
  }

  private compare(loose: MagicalInfo, worn: MagicalInfo | undefined) {
    this.isStronger = worn !== undefined && getInt64(loose.force) > getInt64(worn.force);
    this.newNode.show(loose, worn);
    this.selfNode.node.active = worn !== undefined;
    this.nothingWorn.active = worn === undefined;
    this.btnOut.node.active = worn !== undefined;
    if (worn) this.selfNode.show(worn);
  }

  private sell() {
    if (this.slot) MagicBoxPto.sellBox([this.slot.index]);
  }

  /** The question lies below this view, which therefore makes room for it. */
  private askToSell() {
    this.node.active = false;
    Stage.views.showView(ViewConfig.SURE_TIP, {
      text: "当前出售的神兵战力较高，是否确定出售？",
      sureFun: () => this.sell(),
      closeFun: () => {
        this.node.active = true;
      },
    });
  }

  private onBoxUpdate(reason?: string) {
    if (reason === "sell") this.showNext();
  }

  private showNext() {
    if (MagicBoxPto.getBoxId()) this.initView(ViewConfig.BOX_VS);
    else this.closeView();
  }
}
