/*
 * Shows the daily hours of the crusade and a countdown to its start or end, and lets the player
 * into a room while it runs. Opening it asks the server for the current window; the answer lands
 * in FightAlienPto, whose event redraws the view. Between answers a tick each second keeps
 * countdown and button in step with the server's clock.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { isRedDot } from "@/foundation/service/light";
import { hear, openView, playClick, showRules, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { clockTime, timeUntil } from "./crusadeText";
import { FightAlienPto } from "./FightAlienPto";

/** The gate of the crusade: when it runs, and the way into a room. */
export class YiZhuView extends Popup {
  @BindView(Label) private lblWindow!: Label;
  @BindView(Label) private lblCountdown!: Label;
  @BindView(Button) private btnEnter!: Button;
  @BindView(Button) private btnAward!: Button;
  @BindView(Button) private btnTips!: Button;

  override onEnable() {
    hear(this, this.tick, EventConfig.YZ_UPDATE);
    this.schedule(this.tick, 1);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { startTime, endTime } = FightAlienPto.yzMisc;
    // Notes that the player has looked, which is what FightAlienPto.updateRed asks before it
    // lights the dot. With the dot dark nothing is noted, so a visit before the start does not use
    // up the announcement.
    if (isRedDot(RedDotConfig.YZ)) UserCmdPto.setCommonTips(CommonTipsConfig.FA_OPEN);
    this.keepFresh(() => FightAlienPto.rpc_server_fight_alien_info());
    this.lblWindow.text = `活动时间 ${clockTime(startTime)} - ${clockTime(endTime)}`;
    // Draws at once from what is already known, without waiting for the first second or the
    // server's answer.
    this.tick();
  }

  /**
   * The enter button is handled in both states: while the crusade is closed it is grey, and a
   * press on it brings a tip instead of the room.
   */
  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnAward) openView(ViewConfig.YZ_AWARD);
    else if (button === this.btnTips) showRules(TextConfig.YZ);
    else if (button === this.btnEnter && FightAlienPto.isOpen) openView(ViewConfig.YZ_PASS);
    else if (button === this.btnEnter) showTips("活动未开启");
  }

  /**
   * An arrow field keeps `this`, since the function itself is handed to the schedule.
   */
  private readonly tick = () => {
    const { yzInfo, isOpen } = FightAlienPto;
    NodeUtils.setGray(this.btnEnter.node, !isOpen);
    // Without a window there is nothing to count down to. The button has been greyed by then,
    // because `isOpen` is false as long as no info has come.
    if (!yzInfo) return;
    this.lblCountdown.text = isOpen
      ? `结束倒计时：${timeUntil(yzInfo.actEndTime)}`
      : `开启倒计时：${timeUntil(yzInfo.actStartTime)}`;
  };
}
