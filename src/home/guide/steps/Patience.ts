import { ViewConfig } from "@/foundation/config/ViewConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GameConst } from "@/startup/config/GameConst";
import { LONGEST_SILENCE } from "@/startup/login/Heartbeat";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { GuideCover } from "../views/GuideCover";
import { isUnderway } from "./isUnderway";

/** Seconds in which a press sets something going, if it does anything. */
const REACTION = 0.25;
/** Seconds for which the game may play on what has come: before it opens a view, and before that has its buttons. */
const PLAY = 1.5;
const SHOW = 3;
/** Seconds that a step waits at the most: an answer may never come, but the connection must have its time to notice. */
const PATIENCE = LONGEST_SILENCE + SHOW;

/** Covers under which a guide waits: they come by themselves, and end no step. */
export const PAUSES = [ViewConfig.NOTICE, ViewConfig.RECONNECT_VIEW, ViewConfig.CHAPTER_TIP];

const isPaused = () => GameConst.IS_IN_BATTLE || PAUSES.some((cover) => ViewManager.Instance.isOpen(cover));

/**
 * The time in which a step has nothing to press. It lasts as long as something is on its way, and stands still under the
 * covers and through a fight.
 */
export class Patience {
  private left = 0;
  /** Seconds in which nothing has been on its way, and how many of them it bears. */
  private calm = 0;
  private bears = 0;
  /** The requests that have left: an answer may come within the frame in which it was asked for. */
  private requests = 0;
  private cover: GuideCover | undefined;

  /** What never comes must not keep the player from playing: `onEnd` gives up, at once if `isOver` says so. */
  constructor(
    private readonly isOver: () => boolean,
    private readonly onEnd: () => void,
  ) {}

  /**
   * Begins anew, for a button to appear or for a press to have its effect. The cover, if there is one, lies on the screen
   * while the time runs.
   */
  begin(isPressed: boolean, cover?: GuideCover) {
    this.left = PATIENCE;
    this.calm = 0;
    this.bears = isPressed ? REACTION : SHOW;
    this.requests = PendingCall.count;
    this.cover = cover;
    GlobalSchedule.Instance.schedule(this.pass);
    this.pass(0);
  }

  /** What was waited for has come. */
  end() {
    GlobalSchedule.Instance.unschedule(this.pass);
    this.cover?.lift();
  }

  private readonly pass = (dt: number) => {
    if (isPaused()) {
      // The notice has to be closed by hand, and a fight to be fought.
      this.cover?.lift();
      return;
    }
    this.cover?.put();
    this.left -= dt;
    if (isUnderway() || this.requests !== PendingCall.count) {
      this.requests = PendingCall.count;
      this.calm = 0;
      this.bears = Math.max(this.bears, PLAY);
    } else this.calm += dt;
    const isVain = this.calm >= this.bears || (this.calm >= REACTION && this.isOver());
    if (isVain || this.left <= 0) this.onEnd();
  };
}
