import { ViewConfig } from "@/foundation/config/ViewConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GameConst } from "@/startup/config/GameConst";
import type { GuideCover } from "../views/GuideCover";

/** Seconds that a step waits for a button to appear or for a press to have its effect. */
const PATIENCE = 10;

/** Covers under which a guide waits: they come by themselves, and end no step. */
export const PAUSES = [ViewConfig.NOTICE, ViewConfig.RECONNECT_VIEW, ViewConfig.CHAPTER_TIP];

const isPaused = () => GameConst.IS_IN_BATTLE || PAUSES.some((cover) => ViewManager.Instance.isOpen(cover));

/** The time in which a step has nothing to press. It stands still under the covers and through a fight. */
export class Patience {
  private left = 0;
  private cover: GuideCover | undefined;

  /** What never comes must not keep the player from playing: `onEnd` gives up. */
  constructor(private readonly onEnd: () => void) {}

  /** Begins anew; the cover, if there is one, lies on the screen while the time runs. */
  begin(cover?: GuideCover) {
    this.left = PATIENCE;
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
    if (this.left <= 0) this.onEnd();
  };
}
