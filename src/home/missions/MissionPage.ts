import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { MissionItem } from "./cells/MissionItem";
import type { Mission_Type } from "./MissionConst";

/** Base of the pages of the mission window: a list of missions of one kind, which follows what the player does. */
export abstract class MissionPage extends BaseView {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  /** The kind that is shown. */
  protected abstract kind: Mission_Type;

  private missionIds: string[] = [];

  override onLoad() {
    super.onLoad();
    this.list.setRenderHandler(this, (row, index) =>
      row.getComponent(MissionItem)?.updateData(this.missionIds[index]),
    );
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.MISSION_UPDATE_PROGRESS, this.onProgress, this);
    events.on(EventConfig.MISSION_COMPLETE, this.refresh, this);
    events.on(EventConfig.MISSION_UPDATE, this.refresh, this);
    events.on(EventConfig.MISSION_UPDATE_SCORE, this.refresh, this);
  }

  override initView(entry: ViewInfo, kind = this.kind) {
    super.initView(entry, kind);
    this.kind = kind;
    this.refresh();
    this.list.scrollTo(0);
  }

  /** The missions to list, the first one on top. */
  protected abstract missionsToShow(): string[];

  /** Shows all as it is now. */
  protected refresh() {
    this.missionIds = this.missionsToShow();
    this.list.numItems = this.missionIds.length;
    this.nodeEmpty.active = !this.missionIds.length;
  }

  private onProgress(_missionId: string, kind: Mission_Type) {
    if (kind === this.kind) this.refresh();
  }
}
