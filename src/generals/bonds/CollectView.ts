/*
 * Lists the bonds of one kind in BondPto's order, those that can rise first. Each relevant event
 * leads to a full `redraw`, because a single change may move a bond to another place.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, follow } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { BondPto } from "./BondPto";
import { CollectType } from "./CollectType";
import { GeneralCollectItem } from "./GeneralCollectItem";

/** The bonds of one kind. */
export class CollectView extends Popup {
  @BindView(List) private list!: List;

  private type = CollectType.General;

  override onEnable() {
    const { COLLECT_UPDATE, GAME_RECONNECT } = EventConfig;
    // `memberNews` covers all four kinds, so news about a horse also redraws a view of generals.
    follow(this, this.redraw, COLLECT_UPDATE, GAME_RECONNECT, ...BondPto.memberNews);
  }

  override initView(entry: ViewInfo, type = CollectType.General) {
    super.initView(entry, type);
    this.type = type;
    this.redraw();
  }

  private redraw() {
    // Rows change places between draws, so the bond's id is named as what identifies an entry, not
    // its index.
    fillList(this.list, GeneralCollectItem, knownBy(BondPto.getSorted(this.type), "bondId"), (row, bond) =>
      row.updateData(bond),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    COLLECT: CollectView;
  }
}
