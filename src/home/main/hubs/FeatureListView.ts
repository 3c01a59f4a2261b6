import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import type { FeatureEntry } from "./FeatureEntry";
import { FeatureItem } from "./FeatureItem";

/** A door of the home screen behind which several features lie. */
export abstract class FeatureListView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private list!: List;

  protected abstract readonly entries: FeatureEntry[];

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
    this.list.repeatEventSingle = true;
    this.list.setRenderHandler(this, this.fill);
    this.list.setSelectHandler(this, this.choose);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.list.numItems = this.entries.length;
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  override updateARedPointNum() {
    this.list.updateAll();
  }

  private fill(row: Node, index: number) {
    const { red } = this.entries[index];
    const isRed = red !== undefined && RedDotManager.Instance.isRedDot(red);
    row.getComponent(FeatureItem)?.updateData(this.entries[index], isRed);
  }

  private choose(_: Node, index: number) {
    const { lock, view } = this.entries[index];
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    const reason = openLock(lock);
    if (reason) {
      Stage.tips.showTips(reason);
      return;
    }
    Stage.views.showView(view);
    this.closeView();
  }
}
