/*
 * Draws one fight type's picture, name and attribute totals in two columns, then sets its own
 * height to fit the number of lines.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getTreasureName } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { nameOf, type TypeSummary, valueText } from "./rules";

/** Height of the heading with the panel's margins, and of a line of two attributes. */
const HEADING = 84;
const LINE = 46;

/** What the treasures give to one fight type. */
export class TreasureAttrItem extends ListItem {
  @BindView(SpriteExtends) private imgType!: SpriteExtends;
  @BindView(Label) private lblType!: Label;
  @BindView(CellRack) private attrs!: CellRack;

  updateData({ type, list }: TypeSummary) {
    this.imgType.loadSpriteFrame(UrlConfig.getTresureType(type), UrlConfig.TREASURE_ATLAS);
    this.lblType.text = getTreasureName(type);
    this.attrs.show(knownBy(list, "key"), (cell, { key, value }, i) => {
      // Even places go left and odd ones right, with a step down after each pair: place 3 stands
      // at x 152, y −46.
      cell.x = i % 2 ? 152 : -152;
      cell.y = -LINE * Math.floor(i / 2);
      cell.getComponent(AttItem)?.updateData({ name: nameOf(key), num: valueText(key, value) });
    });
    // Rounding up gives an odd last attribute a full line: five need 84 + 46 × 3 = 222, and none
    // leave 84.
    this.node.height = HEADING + LINE * Math.ceil(list.length / 2);
  }
}
