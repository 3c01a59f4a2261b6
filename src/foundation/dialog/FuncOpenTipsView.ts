/*
 * Fills the announcement from the table row of the unlocked feature and plays two animations: a
 * short one on the seal with each initView, and an endless one on the rays while the view is
 * enabled. The guide number is kept from initView until the player presses the button, which
 * closes the view and then starts the guide.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { LockRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Announces a feature that has just opened; its guide follows when the player has read it. */
export class FuncOpenTipsView extends BaseView {
  @BindView(Button) private btnNext!: Button;
  @BindView() private seal!: Node;
  @BindView() private rays!: Node;
  /** The painting of the place that opens, and its sign. */
  @BindView(SpriteExtends) private place!: SpriteExtends;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblDesc!: Label;

  /**
   * 0 means that no guide follows.
   */
  private guide = 0;

  override initView(entry: ViewInfo, unlockId: string) {
    super.initView(entry, unlockId);
    const row = tableRow<LockRow>(TableConfig.INFO_LOCK_LV, unlockId);
    // Without a row, the description becomes empty and the guide 0.
    const { preViewIcon, preViewDesc = "", guide = 0 } = row ?? {};
    this.guide = guide;
    this.icon.loadSpriteFrame(preViewIcon, UrlConfig.ARRAY_ATLAS);
    this.place.loadSpriteFrame(`ui/hub/${preViewIcon}`);
    this.lblDesc.text = preViewDesc;
    const { seal } = this;
    // initView can run again while the last tween is still going, which would go on writing the
    // scale. It is stopped before the seal is set back to 0.6, from where it grows to 1 in 0.3
    // seconds, passing 1 a little before it settles.
    stopTweens(seal);
    seal.scale = 0.6;
    tween(seal).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
  }

  override onEnable() {
    tween(this.rays).by(20, { angle: 360 }).forever().start();
  }

  override onDisable() {
    super.onDisable();
    // The turning, one round in 20 seconds, has no end of its own, and onEnable would otherwise
    // add a second one.
    stopTweens(this.rays);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnNext) return;
    playClick();
    this.closeView();
    if (this.guide) FeatureLinks.startGuide(this.guide);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    FUNC_OPEN_TIPS: FuncOpenTipsView;
  }
}
