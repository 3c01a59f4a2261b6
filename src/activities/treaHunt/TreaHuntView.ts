/*
 * Shows the treasure hunt's page and sends its picks. On opening it sets up the countdown, the
 * doors to rank and missions and the prize strip, then draws the guarantee; later info events
 * redraw only the guarantee. The shared draw page supplies the rest and works from the `draw`
 * settings given here.
 */
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { hear, openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ACT_Id } from "../ACT_Id";
import { type Draw, prizesOf } from "../common/DrawPage";
import type { PickMode } from "../PickMode";
import { lastEntry } from "../rules";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { WeeklyDrawPage } from "../weekly/WeeklyDrawPage";
import { TreaHuntPto } from "./TreaHuntPto";

/** The treasure hunt's page. */
export class TreaHuntView extends WeeklyDrawPage {
  @BindView(RewardStrip) private prizes!: RewardStrip;

  protected readonly actId = ACT_Id.TREA_HUNT;
  protected readonly eftUrl = "tx_ui_lyxb_bao";
  /**
   * Read once when the page is created, so the constants of the activity must be loaded by then.
   */
  protected readonly draw: Draw = {
    price: lastEntry(TreaHuntPto.misc.pickCost),
    multiTimes: TreaHuntPto.misc.multiTimes,
    skipKey: LocalStorageConfig.TREA_HUNT_SKIP_ANIMATION,
    dots: [RedDotConfig.TREA_HUNT_DO_1, RedDotConfig.TREA_HUNT_DO_10],
  };

  override onEnable() {
    hear(this, this.updateInfo, EventConfig.TREA_HUNT_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    // Counts to the stop of the game, which comes `exStopHour` hours before the activity itself
    // ends.
    this.lblTime.follow(() => WeeklyActPto.getExStopTime(this.actId), "探宝时间结束");
    this.doors.show(this.actId, RedDotConfig.TREA_HUNT_ACTIVE_MISSION);
    this.prizes.show(prizesOf(TreaHuntPto.misc.pickReward));
    // Draws what has already been pushed; the listener only brings later changes.
    this.updateInfo();
  }

  protected send(mode: PickMode) {
    // A false answer means that no request left, so the page must neither wait for a result nor
    // play the sound.
    if (!TreaHuntPto.rpc_server_trea_hunting_hunt(mode)) return;
    this.awaitResult();
    AudioManager.ins.playSound(AudioConfig.LYXB);
  }

  protected showChances() {
    openView(ViewConfig.WEEKLY_ACT_RATE, { actId: this.actId });
  }

  private updateInfo() {
    this.showGuarantee(TreaHuntPto.treaHuntCurHunted, "阶以上宝物碎片");
  }
}
