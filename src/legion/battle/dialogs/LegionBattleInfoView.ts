/*
 * Lists the player's own side from what LegionBattlePto has stored, once on opening and again
 * whenever the status or a single member changes. Its own code sends no request, and each redraw
 * builds the whole list, since one new score can move several rows.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LegionBattlePto } from "../LegionBattlePto";
import { LegionBattleInfoItem } from "./LegionBattleInfoItem";

/** How each member of the player's legion has fared in this turn, the best first. */
export class LegionBattleInfoView extends Popup {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_BATTLE_LEGION_STATUS, EventConfig.LEGION_BATTLE_MEMBER_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    // The sort touches only the array that membersOf has just filtered, not the stored map.
    // Without a pair it is empty.
    const members = LegionBattlePto.getMyLegionMembers().sort((a, b) => b.score - a.score);
    fillList(
      this.list,
      LegionBattleInfoItem,
      knownBy(members, "uid"),
      (row, member) => row.updateData(member),
      this.nodeEmpty,
    );
  }
}
