/*
 * Switches editor mode with the screen and guards both ways out of it. A click names what should
 * follow, and `leave` runs that at once, after a save, or after a question. The layer holds the
 * layout and does the saving.
 */
import { BattleManager } from "@/battle/BattleManager";
import { Button } from "@/engine/components/Button";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GameConst } from "@/startup/config/GameConst";
import { DefenceObjectLayer } from "./DefenceObjectLayer";

/** The defence editor: the grid, its controls, and the two ways out, which lose no change unasked. */
export class DefenceFormatView extends BaseView {
  @BindView(DefenceObjectLayer) private format_obj_layer!: DefenceObjectLayer;
  @BindView(Button) private btnTry!: Button;
  @BindView(Button) private btnClose!: Button;

  override onLoad() {
    super.onLoad();
    // The layer chooses its events and touch handlers by this flag in its own `onEnable`.
    this.format_obj_layer.setLayerStatus(true);
  }

  override onEnable() {
    GameConst.IS_EDITOR = true;
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.format_obj_layer.onShowView();
  }

  override onDisable() {
    super.onDisable();
    GameConst.IS_EDITOR = false;
  }

  override onClickHandler(button: Button) {
    playClick();
    const close = () => this.closeView();
    const fight = () => BattleManager.Instance.gotoFightSelf();
    // Here `close` is also the answer to declining, so the changes are dropped; declining a trial
    // fight just stays in the editor.
    if (button === this.btnClose) this.leave(close, "布局尚未保存，是否保存后退出？", "不保存", close);
    else if (button === this.btnTry) this.leave(fight, "布局尚未保存，是否保存后试战？", "取消");
  }

  /** Goes on with a saved layout, as soon as the server has it; with other changes it asks first. */
  private leave(goOn: () => void, text: string, cancelStr: string, cancelFun?: () => void) {
    const layer = this.format_obj_layer;
    // This comes before the look at `isEditor`, because putting down a new piece is itself a
    // change. A piece that does not fit keeps the player here.
    if (!layer.checkCurFit()) return;
    if (layer.isSaving) layer.saveByExit(goOn);
    else if (!layer.isEditor) goOn();
    else
      SureTipView.openSureTip({
        title: "保存",
        text,
        sureStr: "保存",
        cancelStr,
        cancelFun,
        sureFun: () => layer.saveByExit(goOn),
      });
  }
}
