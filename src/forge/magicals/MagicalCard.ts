/*
 * Fills a card with one magical: its box, its name in the colour of its quality, its force and two
 * lists of lines. The lines are composed in `magicalLines`, the name comes from the design table,
 * and an empty place keeps just the box and a placeholder name.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { getInt64, getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { BoxItemType } from "../BoxItemType";
import { BoxItem, BoxScale } from "../cells/BoxItem";
import { showLines } from "../cells/BoxLabelItem";
import type { MagicalInfo } from "../protocol";
import { MagicalPto } from "./MagicalPto";
import { skillLines, valueLines } from "./magicalLines";

/** All that there is to say of a magical, or that its place is empty. */
export class MagicalCard extends BaseComponent {
  @BindView(BoxItem) private boxItem!: BoxItem;
  @BindView(Label) private itemName!: Label;
  @BindView() private facts!: Node;
  @BindView(Label) private warNum!: Label;
  @BindView() private attList!: Node;
  @BindView() private upList!: Node;

  /** Shows a magical of this kind. */
  show(magical: MagicalInfo | undefined, kind: BoxItemType) {
    this.boxItem.updateData(magical, kind, false, BoxScale.M);
    // With no magical, id 0 and quality 0 are used. The placeholder name also appears for an id
    // without a row.
    writeName(
      this.itemName,
      MagicalPto.getMagicalTabel(magical?.sbTmpId ?? 0)?.name ?? "尚未装备",
      magical?.qua ?? 0,
    );
    this.facts.active = magical !== undefined;
    // The labels below keep their former text until the next call that brings a magical.
    if (!magical) return;
    this.warNum.text = getNumberSimplify(getInt64(magical.force));
    showLines(this.attList, valueLines(magical));
    showLines(this.upList, skillLines(magical));
  }
}
