/*
 * Lists every level of one bond and marks those already reached. Only the bond's id is kept;
 * `show` looks up the row and the current level each time, so an upgrade appears when
 * COLLECT_UPDATE arrives.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { BondPto } from "./BondPto";
import { CollectAttrItem } from "./CollectAttrItem";
import type { BondInfo } from "./protocol";

/** All levels of a bond. */
export class CollectAttrView extends Popup {
  @BindView(List) private list!: List;

  private bondId = 0;

  override onEnable() {
    follow(this, this.show, EventConfig.COLLECT_UPDATE, EventConfig.GAME_RECONNECT);
  }

  override initView(entry: ViewInfo, bond: BondInfo) {
    super.initView(entry, bond);
    // Must be set before `show`, which finds the bond by this id.
    this.bondId = bond.bondId;
    this.bg.setTitle(BondPto.getBondTable(bond.bondId)?.desc ?? "");
    this.show();
    // Line i shows level i + 1, so index `lv` is the next level: at level 3 it is the line for
    // level 4. At the highest level the last line is used.
    this.list.scrollTo(Math.min(bond.lv, this.list.numItems - 1));
  }

  private show() {
    const row = BondPto.getBondTable(this.bondId);
    if (!row) return;
    const level = BondPto.getBondInfo(this.bondId)?.lv ?? 0;
    this.list.setRenderHandler(this, (line, i) =>
      line.getComponent(CollectAttrItem)?.updateData(row, i + 1, level),
    );
    this.list.numItems = row.maxLv;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    COLLECT_ATTR: CollectAttrView;
  }
}
