import { Component } from "@/engine/Component";
import { Label } from "@/engine/components/Label";
import { Deadline } from "@/foundation/service/Deadline";
import { ServerTime } from "@/foundation/service/ServerTime";
import { DAY, getTodayTime } from "@/foundation/text/DurationText";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { MatchPto } from "./MatchPto";

/** Seconds that the server is given to begin the turn. */
const MARGIN = 2;

/** The arena's clock: writes the time left into its label, and asks for the season when the next turn has begun. */
export class MatchClock extends Component {
  private readonly nextTurn = new Deadline(() => MatchPto.rpc_server_match_info());

  /** Counts down to the season's next change; without a season the line stays as it is. */
  countDown() {
    if (!MatchPto.seasonInfo?.isAct) return;
    this.schedule(this.write);
    this.write();
  }

  /** Asks once, shortly after the next turn's start. */
  askAtNextTurn() {
    const [hours = 0, minutes = 0, seconds = 0] =
      MatchPto.misc?.turnTimeline.start.split(":").map(Number) ?? [];
    const start = Math.trunc(getTodayTime(hours, minutes, seconds) / 1000);
    this.nextTurn.at(start + (ServerTime.now() > start ? DAY : 0) + MARGIN);
  }

  override onDisable() {
    this.unschedule(this.write);
    this.nextTurn.cancel();
  }

  private readonly write = () => {
    const { endTime = 0, isAct } = MatchPto.seasonInfo ?? {};
    const left = endTime - ServerTime.now();
    if (left < 0 || !isAct) this.unschedule(this.write);
    if (!isAct) return;
    const caption = isAct === 1 ? "本轮倒计时：" : "距离赛季开启：";
    this.getComponent(Label)!.text = caption + TimeUtils.CD2StrNum(Math.max(0, left));
  };
}
