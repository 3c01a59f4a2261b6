/*
 * Lists the head frames for one general and fills the list again when a star goes up or the game
 * reconnects. The view keeps only the general's id and looks the record up at every redraw, so no
 * outdated record is held between events.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GeneralFramePto } from "../GeneralFramePto";
import { GeneralPto } from "../GeneralPto";
import { GeneralStyleItem } from "./GeneralStyleItem";

/** The frames that a general can wear around its head in a fight. */
export class GeneralStyleView extends Popup {
  @BindView(List) private list!: List;

  private gid = "";

  override onEnable() {
    hear(this, this.redraw, EventConfig.GENERAL_STAR_UP, EventConfig.GAME_RECONNECT);
  }

  override initView(entry: ViewInfo, gid: string) {
    super.initView(entry, gid);
    this.gid = gid;
    this.redraw();
  }

  private redraw() {
    const general = GeneralPto.getGeneralInfoById(this.gid);
    // An id without a record, such as before `initView` has run, leaves the list as it is.
    if (!general) return;
    const frames = GeneralFramePto.getFrames(general);
    fillList(this.list, GeneralStyleItem, frames, (row, frame) => row.updateData(frame, general));
    // Runs at every redraw, so also after a star-up that happens while the popup is open.
    GeneralFramePto.markSeen(general);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    STYLE: GeneralStyleView;
  }
}
