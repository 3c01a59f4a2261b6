/*
 * Fills one half of the comparison between two magicals: cell, coloured name, and lines for force,
 * attack and health. `valuesOf` brings both magicals to plain numbers, and the differences decide
 * the arrows.
 */
import { Label } from "@/engine/components/Label";
import { BoxItem } from "@/forge/cells/BoxItem";
import { getInt64, getNumberSimplify } from "@/foundation/text/NumberText";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BoxLabelItem } from "./BoxLabelItem";
import { MagicalPto } from "./MagicalPto";
import type { MagicalInfo } from "./protocol";

/** One of two magicals that are compared. */
export class BoxVsSide extends BaseComponent {
  @BindView(BoxItem) private boxItem!: BoxItem;
  @BindView(Label) private itemName!: Label;
  @BindView(BoxLabelItem) private force!: BoxLabelItem;
  @BindView(BoxLabelItem) private attack!: BoxLabelItem;
  @BindView(BoxLabelItem) private hp!: BoxLabelItem;

  /** Shows a magical; arrows say where it is better or worse than the other one. */
  show(magical: MagicalInfo, other?: MagicalInfo) {
    this.boxItem.updateData(magical.sbid);
    this.itemName.text = MagicalPto.getMagicalTabel(magical.sbTmpId)?.name ?? "";
    this.itemName.color = getQualityColor(magical.qua);
    // Without another magical `others` is undefined, and so is `arrawNum`, which then defaults to
    // 0 and hides the arrow. With 120 against 100 the difference is 20 and the arrow points up.
    const [own, others] = [valuesOf(magical), other && valuesOf(other)];
    const lines = { force: "战力", attack: "攻击", hp: "血量" } as const;
    // The keys name both the values and the label fields of this class, so the three must stay in
    // step.
    for (const key of ["force", "attack", "hp"] as const)
      this[key].updateDate({
        name: lines[key],
        num: getNumberSimplify(own[key]),
        arrawNum: others && own[key] - others[key],
      });
  }
}

/**
 * `force` is written after the spread, so it wins over a field of that name in the JSON of
 * `extra`.
 */
function valuesOf({ force, extra }: MagicalInfo): { force: number; attack: number; hp: number } {
  return { ...JSON.parse(extra), force: getInt64(force) };
}
