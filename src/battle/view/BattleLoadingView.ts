import { InputBlocker } from "@/engine/components/InputBlocker";
import { Label } from "@/engine/components/Label";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Seconds of the banners' way, of their least stay, and between two dots. */
const SLIDE = 0.5;
const STAY = 0.2;
const DOT = 0.5;
/** Seconds after which the player is told that it takes long. */
const LONG = 10;

/** The banners of the three kingdoms, which cover the screen on the way into a fight and out of it. */
export class BattleLoadingView extends BaseView {
  @BindView() private imgWei!: Node;
  @BindView() private imgShu!: Node;
  @BindView() private imgWu!: Node;
  @BindView() private nodeLoading!: Node;
  @BindView(Label) private lblLoading!: Label;
  @BindView() private lblTips!: Node;

  /** Each banner with its place beside the screen. */
  private banners: [Node, Point][] = [];
  /** Seconds for which the label has shown. */
  private loadingTime = 0;
  private doShowingAction = false;
  /** Whether the uncovering has been asked for while the banners were still coming. */
  private waitingHide = false;

  override onLoad() {
    super.onLoad();
    this.banners = [this.imgWei, this.imgShu, this.imgWu].map((banner) => [banner, banner.position]);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showLoading();
  }

  /** Covers the screen; the promise ends when the banners have arrived. */
  showLoading(): Promise<void> {
    this.doShowingAction = true;
    this.waitingHide = false;
    this.unschedule(this.uncover);
    return new Promise((arrived) =>
      this.slide(true, () => {
        arrived();
        this.doShowingAction = false;
        if (this.waitingHide) this.scheduleOnce(this.uncover, STAY);
        else this.showLabel();
      }),
    );
  }

  /** Uncovers the screen and closes. While the banners are still coming it only takes note, and the promise fails. */
  hideLoading(): Promise<void> {
    this.waitingHide = this.doShowingAction;
    if (this.waitingHide) return Promise.reject(new Error("the banners are still coming"));
    this.unschedule(this.march);
    this.nodeLoading.active = this.lblTips.active = false;
    return new Promise((gone) =>
      this.slide(false, () => {
        gone();
        this.closeView();
      }),
    );
  }

  private slide(covers: boolean, onEnd: () => void) {
    stopTweens(this);
    // What the parting banners show can be touched at once.
    this.getComponent(InputBlocker)!.enabled = covers;
    const ways = this.banners.map(([banner, beside]) =>
      tween(banner).to(SLIDE, covers ? { x: 0, y: 0 } : beside, covers ? ease.cubicOut : ease.quadIn),
    );
    tween(this)
      .together(...ways)
      .call(onEnd)
      .start();
  }

  private showLabel() {
    if (this.nodeLoading.active) return;
    this.nodeLoading.active = true;
    this.loadingTime = 0;
    this.lblLoading.text = "行军中";
    this.schedule(this.march, DOT);
  }

  private readonly march = () => {
    this.loadingTime += DOT;
    const tipsDotNum = (this.loadingTime / DOT) % 4;
    this.lblLoading.text = `行军中${".".repeat(tipsDotNum)}`;
    this.lblTips.active = this.loadingTime >= LONG;
  };

  private readonly uncover = () => void this.hideLoading();
}
