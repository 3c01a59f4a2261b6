import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BoxLabelItem, type LabelLine } from "../cells/BoxLabelItem";
import type { TalentInfo } from "./protocol";
import { TalentPto } from "./TalentPto";

/** A place for an attribute of a talent, which a level opens. */
export class TalentLabalItem extends BoxLabelItem {
  @BindView(Label) private lock!: Label;

  /** Shows the attribute, or the level that it waits for. */
  override updateDate(line: LabelLine & { lockLv?: number }, unlocked = true) {
    super.updateDate(unlocked ? line : { name: "", num: "" });
    this.lock.text = unlocked ? "" : `Lv.${line.lockLv}解锁`;
  }
}

/** Fills the places below a node with a talent's attributes; arrows compare those that the rival has too. */
export function showProps(holder: Node, { lv, props }: TalentInfo, rival?: TalentInfo): void {
  for (const [i, place] of holder.children.entries()) {
    const lockLv = TalentPto.talentMisc.propSlotOpen[i + 1];
    const { id = "", args: [value = 0] = [] } = props[i] ?? {};
    const other = rival?.props.find((prop) => prop.id === id);
    const line = {
      name: id && attrName(id),
      num: id && attrValueText(id, value, ""),
      color: "#00ff00",
      arrawNum: other && value - other.args[0],
      isMa: true,
      lockLv,
    };
    place.getComponent(TalentLabalItem)?.updateDate(line, lv >= lockLv);
  }
}
