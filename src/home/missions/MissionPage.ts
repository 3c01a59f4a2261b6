import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { leadOn } from "./cells/leadOn";
import { MissionItem } from "./cells/MissionItem";
import type { Mission_Type } from "./MissionConst";
import { MissionPto } from "./MissionPto";

/** Base of the pages of the mission window: a list of missions of one kind, which follows what the player does. */
export abstract class MissionPage extends BaseView {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  /** The kind that is shown. */
  protected abstract kind: Mission_Type;

  override onEnable() {
    leadOn(this, this.list);
    hear(this, this.onProgress, EventConfig.MISSION_UPDATE_PROGRESS);
    hear(
      this,
      this.refresh,
      EventConfig.MISSION_COMPLETE,
      EventConfig.MISSION_UPDATE,
      EventConfig.MISSION_UPDATE_SCORE,
    );
  }

  override initView(entry: ViewInfo, kind = this.kind) {
    super.initView(entry, kind);
    this.kind = kind;
    this.refresh();
    this.list.scrollTo(0);
  }

  /** The missions to list, the first one on top. */
  protected missionsToShow(): string[] {
    return MissionPto.getMissionList(this.kind)
      .sort(MissionPto.doSort)
      .map(({ id }) => id);
  }

  /** Shows all as it is now. */
  protected refresh() {
    fillList(this.list, MissionItem, this.missionsToShow(), (row, id) => row.updateData(id), this.nodeEmpty);
  }

  private onProgress(_missionId: string, kind: Mission_Type) {
    if (kind === this.kind) this.refresh();
  }
}
