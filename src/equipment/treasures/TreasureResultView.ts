/*
 * Announces a finished composition or star rise, with the treasure's name, star and, for a rise,
 * its changed attributes. The change handed over on opening is kept, and each draw combines it
 * with the player's current record, so drawing again picks up a record that arrived late.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { follow, writeName } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ItemPto } from "@/home/items/ItemPto";
import { entriesAt } from "./rules";
import { TreasureInfoSpAttr } from "./TreasureInfoSpAttr";
import { TreasureMainPto } from "./TreasureMainPto";
import { type TreasureChange, TreasureUp } from "./TreasureUp";

/** Height of the scroll with the treasure alone, and of each attribute's line. */
const BARE = 340;
const LINE = 48;

/** Congratulates on a treasure that was composed or has got a star. */
export class TreasureResultView extends ResultWindow {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView() private stagePlate!: Node;
  @BindView(Label) private lblStage!: Label;
  @BindView(CellRack) private spList!: CellRack;

  private change: TreasureChange = { tid: 0, type: TreasureUp.COMPOSE };

  override onEnable() {
    // The treasure's record may come after the answer.
    follow(this, this.draw, EventConfig.TREASURE_UP_BACK);
  }

  override initView(entry: ViewInfo, change: TreasureChange) {
    super.initView(entry, change);
    this.change = change;
    this.draw();
  }

  private draw() {
    // Uses the stored change and not the event's, so an event about another treasure only repeats
    // the same picture.
    const { tid, type } = this.change;
    const isStar = type === TreasureUp.STAR;
    this.bg.setTitleImg(isStar ? "img_js_txt08" : "img_js_txt06");
    this.bg.setCrest(isStar ? "levelUp" : "gain");
    const [item, row] = [ItemPto.getTable(tid), TreasureMainPto.getTable(tid)];
    if (!item || !row) return;
    const star = TreasureMainPto.getTreasure(tid)?.star ?? 0;
    this.item.updateData(tid, 0, false);
    writeName(this.lblName, item.name, row.quality);
    this.stagePlate.active = star > 0;
    this.lblStage.text = `${star}阶`;
    // The record already holds the new star, so the lines start one below it: a rise to star 3
    // shows the values of star 2 and what star 3 makes of them. A composition has no lines.
    const entries = isStar ? entriesAt(tid, star - 1, true) : [];
    this.spList.show(knownBy(entries, "key"), (line, entry) =>
      line.getComponent(TreasureInfoSpAttr)?.updateData(entry),
    );
    // Two attributes give 340 + 2 * 48 = 436; a composition keeps 340.
    this.node.height = BARE + entries.length * LINE;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TREASURE_RESULT: TreasureResultView;
  }
}
