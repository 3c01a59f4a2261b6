/*
 * Plays an effect over an empty view and then shows the window with the items. Control reaches
 * `reveal` in two ways: by the callback of `showEft`, or by a touch that destroys the effect
 * first.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { DrawResult } from "@/foundation/widget/items/DrawResult";

/** The items of a pick, after the effect of its activity; a touch cuts the effect short. */
export class WeeklyActResultView extends BaseView {
  @BindView() private window!: Node;
  @BindView() private nodeEft!: Node;
  @BindView(Button) protected btnSkip!: Button;
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(DrawResult) private result!: DrawResult;

  private items: ItemAmount[] = [];
  private effect: EffectBase | undefined;

  override initView(entry: ViewInfo, params: { items: ItemAmount[]; eftUrl: string }) {
    super.initView(entry, params);
    this.items = params.items;
    // Undoes what `reveal` sets, so that another call on the same instance starts with the window
    // hidden and the skip button there.
    this.window.active = false;
    this.btnSkip.node.active = true;
    this.effect?.destroy();
    this.effect = EffectManager.Instance.showEft(
      params.eftUrl,
      1,
      () => this.reveal(),
      EffectType.ACTION,
      this.nodeEft,
    );
  }

  override onClickHandler() {
    this.effect?.destroy();
    this.reveal();
  }

  private reveal() {
    const { items, result } = this;
    // Items that fit into one row get the low window: if `columns` were 5, five items would give
    // 380 and six 560.
    const isShort = items.length <= result.columns;
    this.btnSkip.node.active = false;
    this.node.height = isShort ? 380 : 560;
    this.window.active = true;
    // `isRevealing` is read at the moment of closing, not here: while the items still appear, the
    // first attempt completes them, and the next one closes the view.
    this.bg.setCloseCallBack(() => (result.isRevealing ? result.finish() : this.closeView()), this);
    result.show(items);
    AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_RESULT: WeeklyActResultView;
  }
}
