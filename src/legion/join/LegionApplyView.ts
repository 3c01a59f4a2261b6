import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LegionApplyItem } from "./LegionApplyItem";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** Those who want to join the player's legion. */
export class LegionApplyView extends Popup {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    EventManager.Instance.on(EventConfig.LEGION_REQUEST_LIST_UPDATE, this.show, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => LegionJoiningPto.rpc_server_legion_request_list());
    this.show();
  }

  private show() {
    fillList(
      this.list,
      LegionApplyItem,
      knownBy(LegionJoiningPto.requesList ?? [], "uid"),
      (row, one) => row.updateData(one),
      this.nodeEmpty,
    );
  }
}
