import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** One level of a battle skill: its text with colours, and without. */
export interface SkillLevelEntry {
  lv: number;
  str: string;
  tempStr: string;
}

/** The row of one level of a battle skill. */
export class HorseActiveSkillDetailsItem extends ListItem {
  @BindView(Label) private lblLv!: Label;
  @BindView(RichText) private lblDesc!: RichText;
  @BindView() private line!: Node;

  updateData({ lv, str }: SkillLevelEntry, hasSeparator: boolean) {
    this.lblLv.text = `Lv.${lv}`;
    this.lblDesc.text = str;
    this.line.active = hasSeparator;
  }
}
