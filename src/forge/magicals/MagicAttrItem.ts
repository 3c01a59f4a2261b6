/*
 * Writes one line for an attribute slot: the step that unlocks it, a hint that it is empty, or its
 * name and percentage. `updateData` chooses among the three from the state in `MagicalPto`, and
 * `write` sets text and colour together.
 */
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { onInk } from "@/foundation/kit/colors";
import { tableRow } from "@/foundation/service/tables";
import { attrName } from "@/foundation/text/attrText";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { MagicalPto } from "./MagicalPto";

/** One of the six attributes that refining brings to the magicals of a fight type. */
export class MagicAttrItem extends ListItem {
  @BindView(Label) private attName!: Label;

  /** Shows the attribute at this position, from 1, or what it waits for. */
  updateData(position: number, group: number) {
    // Without an entry for this group the need is 0, so the slot is open from the start.
    const need =
      tableRow<{ unlock: Record<string, number> }>(TableConfig.INFO_SB_SLOT, position)?.unlock[group] ?? 0;
    const { id = "", val = 0 } = MagicalPto.getXl(group)[position - 1] ?? {};
    const row = MagicalPto.getAttrTabel(id);
    // Asked first, so a locked slot shows its step whatever it holds: need 3 at step 2 is locked,
    // at step 3 open.
    if ((MagicalPto.rfSteps[group - 1] ?? 0) < need) this.write(`精炼${need}阶解锁`);
    else if (!row) this.write("无属性加成，可洗练获得");
    else {
      const prefix = tableRow<{ name: string }>(TableConfig.INFO_SB_XL_NAME, row.propPrefixId)?.name;
      const value = val + MagicalPto.getBuffNum(group, row.propPrefixId);
      // Hundredths of a percent: 1250 reads 12.5%. The colour follows `val` alone, without the
      // added bonus.
      this.write(
        `${prefix ? `【${prefix}】 ` : ""}${attrName(row.buffId)}${value / 100}%`,
        getQualityColor(MagicalPto.getAttrColor(id, val)),
      );
    }
  }

  private write(text: string, color = onInk.minor) {
    Object.assign(this.attName, { text, color });
  }
}
