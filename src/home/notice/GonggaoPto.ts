import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place, Urgency } from "@/foundation/unlock/turns";
import { openView } from "@/foundation/view/habits";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { SeenThings } from "@/startup/SeenThings";
import { calls, type Notice, type RunningNotice } from "./protocol";

/** Notices of the game's makers, until the home screen has shown them. */
export class GonggaoPto {
  /** Notices that are to open at home, one after the other, in place of those that still wait. */
  static set windowGG(notices: Notice[]) {
    ShowQueue.withdraw(ViewConfig.NOTICE);
    for (const notice of notices) GonggaoPto.announce(notice);
  }
  /** Notices that run over the home screen; it takes out those that have passed. */
  static tipsGG: Pick<RunningNotice, "content">[] = [];
  /** Ids of the notices that the player has read. */
  private static readonly read = new SeenThings("gonggao_read");

  /** The running notices of which the server has told, as JSON. */
  private static readonly told = new Set<string>();

  /** Remembers that the player has read a notice: it does not open again. */
  static seeGG(id: number): void {
    GonggaoPto.read.add(String(id));
  }

  @s2c(calls) static rpc_client_gonggao(notices: Notice[]): void {
    GonggaoPto.windowGG = notices;
  }

  @s2c(calls) static rpc_client_gonggao_scroll(notices: RunningNotice[]): void {
    for (const notice of notices) {
      // Each login tells of them anew. One that is to run again has another start.
      const text = JSON.stringify(notice);
      if (GonggaoPto.told.has(text)) continue;
      GonggaoPto.told.add(text);
      new Deadline(() => GonggaoPto.add(notice)).at(notice.startTime);
    }
  }

  private static announce({ id, title, content: text }: Notice) {
    let isRead: boolean | undefined;
    const open = () => {
      // Only now, as the record that tells who plays may come after the notices; and once, as a fight may clear it away.
      isRead ??= GonggaoPto.read.has(String(id));
      if (isRead) return false;
      GonggaoPto.seeGG(id);
      return openView(ViewConfig.NOTICE, { title, text });
    };
    ShowQueue.add({ urgency: Urgency.NOTICE, place: Place.HOME, view: ViewConfig.NOTICE, open });
  }

  private static add(notice: RunningNotice) {
    if (notice.endTime > 0 && notice.endTime <= ServerTime.now()) return;
    GonggaoPto.tipsGG.push(notice);
    EventManager.Instance.emit(EventConfig.GONGGAO_TIP_UPDATE);
  }
}
