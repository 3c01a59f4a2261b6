import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import type { Mission_Type } from "@/home/missions/MissionConst";
import { ActHead } from "./ActHead";
import { MissionList } from "./MissionList";

/** A page of an activity that is its painted head above a list. */
export abstract class ActPage extends BaseView {
  @BindView(ActHead) protected head!: ActHead;
  @BindView(List) protected list!: List;

  /** Lets the list keep the missions of a kind. */
  protected showMissions(kind: Mission_Type | undefined) {
    this.list.getComponent(MissionList)!.show(kind);
  }
}
