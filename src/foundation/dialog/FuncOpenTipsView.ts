import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import type { LockRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { HomeQueue } from "@/foundation/unlock/HomeQueue";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Announces features that have just opened, one after the other; their guides follow when all have been seen. */
export class FuncOpenTipsView extends BaseView {
  @BindView(Button) private btnNext!: Button;
  @BindView() private seal!: Node;
  @BindView() private rays!: Node;
  /** The painting of the place that opens, and its sign. */
  @BindView(SpriteExtends) private place!: SpriteExtends;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblDesc!: Label;

  /** Unlock ids to announce, and how many of them the player has seen. */
  private features: string[] = [];
  private seen = 0;

  override initView(entry: ViewInfo, unlockId: string) {
    super.initView(entry, unlockId);
    if (this.features.includes(unlockId)) return;
    this.features.push(unlockId);
    if (this.features.length === 1) this.announce(unlockId);
  }

  override onEnable() {
    tween(this.rays).by(20, { angle: 360 }).forever().start();
  }

  override onDisable() {
    super.onDisable();
    stopTweens(this.rays);
    const features = this.features.splice(0);
    // A fight that came between leaves everything to the home screen.
    if (this.seen < features.length) HomeQueue.funcOpenTipslist.push(...features);
    else
      for (const guide of features.flatMap((one) => rowOf(one)?.guide ?? [])) FeatureLinks.startGuide(guide);
    this.seen = 0;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnNext) return;
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    const next = this.features[++this.seen];
    if (next) this.announce(next);
    else this.closeView();
  }

  private announce(unlockId: string) {
    const { preViewIcon, preViewDesc = "" } = rowOf(unlockId) ?? {};
    this.icon.loadSpriteFrame(preViewIcon, UrlConfig.ARRAY_ATLAS);
    this.place.loadSpriteFrame(`ui/hub/${preViewIcon}`);
    this.lblDesc.text = preViewDesc;
    const { seal } = this;
    stopTweens(seal);
    seal.scale = 0.6;
    tween(seal).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
  }
}

const rowOf = (unlockId: string) => tableRow<LockRow>(TableConfig.INFO_LOCK_LV, unlockId);

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    FUNC_OPEN_TIPS: FuncOpenTipsView;
  }
}
