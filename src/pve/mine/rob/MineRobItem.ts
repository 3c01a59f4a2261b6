/*
 * Shows one area of the rob list and leads the player into it. `updateData` keeps the area in
 * `target` and fills the row; a click on the button then closes the rob list and opens the area's
 * view with that same `target`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView, playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import type { Visit } from "@/pve/mine/area/MineOtherView";
import type { RobTarget } from "@/pve/mine/protocol";
import { MineAvatarItem } from "./MineAvatarItem";
import { hasLoot, type RobArea, RobStatus } from "./robRows";

/** An area of the rob list. */
export class MineRobItem extends ListItem {
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblGrade!: Label;
  @BindView(CellRack) private points!: CellRack;
  @BindView() private lblNothing!: Node;
  @BindView() private robbing!: Node;
  @BindView(Button) private btnGo!: Button;

  /**
   * Undefined until the first `updateData`, so a click before it opens nothing.
   */
  private target: RobTarget | undefined;

  /** Shows the area. */
  updateData({ info, status }: RobArea) {
    this.target = info;
    this.head.updateData(info.icon);
    this.lblName.text = info.name;
    this.lblGrade.text = `Lv.${info.grade}`;
    this.robbing.active = status === RobStatus.ROBBING;
    // Asked of the points and not of `status`, because ROBBING takes precedence over EMPTY: an
    // area where the player works but every point has ended is ROBBING and still shows this note.
    this.lblNothing.active = !hasLoot(info);
    // Points go by their place, since two may share a `mineTmp`. If one of three is still open all
    // three are shown; if none is, the rack gets an empty list.
    this.points.show(
      known(hasLoot(info) ? info.mineTmp : [], (_, place) => place),
      (cell, point) => cell.getComponent(MineAvatarItem)?.updateData(point),
    );
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button !== this.btnGo || !this.target) return;
    const visit: Visit = { mineInfo: this.target };
    ViewManager.Instance.closeView(ViewConfig.MINE_ROB);
    openView(ViewConfig.MINE_OHTER_VIEW, visit);
  }
}
