/*
 * Carries a draw from request to reward. `send` asks the server, the result event brings the items
 * to `showResult`, and `winnings` holds them while the working animation plays. `endShow` then
 * releases them; when skipping, they are released at once.
 */
import { Skeleton } from "@/engine/components/Skeleton";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear, openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { showGain } from "@/home/items/rewardPopup";
import { Winnings } from "@/home/items/Winnings";
import { HORSE_DRAW } from "../common/acts";
import { type Draw, DrawPage, prizesOf } from "../common/DrawPage";
import type { PreviewParams } from "../common/WeeklyActRewardPreviewView";
import { MULTI_DRAWS, type PickMode } from "../PickMode";
import { ActivityHorsePto } from "./ActivityHorsePto";

/** The horse draw's page: the farrier strikes, and the items come. */
export class ActHorseView extends DrawPage {
  @BindView(Skeleton) private mafu!: Skeleton;
  @BindView(RewardStrip) private prizes!: RewardStrip;

  /**
   * The price is that of a single draw. The two dots are those that `ActivityHorsePto` sets, in
   * the same order.
   */
  protected readonly draw: Draw = {
    price: { id: ActivityHorsePto.misc.drawCostItemId, amount: 1 },
    multiTimes: MULTI_DRAWS,
    skipKey: LocalStorageConfig.ACT_HORSE_ANIMATION,
    dots: [RedDotConfig.ACT_HORSE_DO_1, RedDotConfig.ACT_HORSE_DO_10],
  };

  private readonly winnings = new Winnings();

  override onEnable() {
    hear(this, this.showResult, EventConfig.ACT_HORSE_RESULT);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.mafu.play("mafu_stand", true);
    this.lblTime.follow(HORSE_DRAW.endTime);
    this.prizes.show(prizesOf(ActivityHorsePto.misc.drawWeight));
  }

  override onDisable() {
    // Leaving in mid-animation must not swallow the rewards, so whatever is still held is shown
    // before the base class shuts the page down.
    this.winnings.show();
    super.onDisable();
  }

  protected canDraw() {
    // Items still held mean that the last result is not yet shown; a new one would come into the
    // running animation.
    return !this.winnings.isHeld;
  }

  protected send(mode: PickMode) {
    ActivityHorsePto.rpc_server_activity_horse_pick(mode);
  }

  protected showChances() {
    const preview: PreviewParams = {
      weightList: ActivityHorsePto.misc.drawWeight,
      title: "font_weekly_04",
      titleAtlas: UrlConfig.ACT_HORSE_ATLAS,
      str: "打造",
    };
    openView(ViewConfig.WEEKLY_ACT_REWARD_PREVIEW, preview);
  }

  private showResult(items: ItemAmount[]) {
    // Comes before the choice below, as both ways release what is held here.
    this.winnings.hold(items);
    if (this.isSkipping) this.winnings.show(showGain);
    else this.mafu.play("mafu_working", false, () => this.endShow());
  }

  private endShow() {
    this.mafu.play("mafu_stand", true);
    this.winnings.show();
  }
}
