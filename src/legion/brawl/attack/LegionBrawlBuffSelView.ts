/*
 * Lists the boosts of `misc.props` in a rack, and closes at a click. Opening it also hands
 * `isBattle` and the brawl's update event to `lastsWhile`, which ties the view to the battle
 * phase.
 */
import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlBuffItem } from "./LegionBrawlBuffItem";

/** The choice of one boost for this attack; the server's yes closes it. */
export class LegionBrawlBuffSelView extends BaseView {
  @BindView(CellRack) private boosts!: CellRack;
  @BindView(Button) protected btnClose!: Button;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.lastsWhile(LegionBrawlPto.isBattle, EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    // Each boost is known by its place in the list. Cells count from 0 but boosts from 1, so the
    // first cell gets `updateData(1)` and the third `updateData(3)`.
    this.boosts.show(
      known(LegionBrawlPto.misc.props, (_, place) => place),
      (cell, _, i) => cell.getComponent(LegionBrawlBuffItem)?.updateData(i + 1),
    );
  }

  override onClickHandler() {
    playClick();
    this.closeView();
  }
}
