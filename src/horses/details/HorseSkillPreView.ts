/*
 * Shows every row of the horse buff table as a skill cell with its name, ordered by the table's
 * sort column.
 */
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { wholeTable } from "@/foundation/service/tables";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { HorseSkillItem } from "../cells/HorseSkillItem";
import type { HorseBuffRow } from "../rows";

/** All passive skills that horses can have. */
export class HorseSkillPreView extends Popup {
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo) {
    super.initView(entry);
    const table = wholeTable<HorseBuffRow>(TableConfig.INFO_HORSE_BUFF);
    const skills = Object.entries(table).sort(([, a], [, b]) => a.sort - b.sort);
    this.list.setRenderHandler(this, (row, i) => {
      const [id, { name }] = skills[i];
      // The cell is given only an id and a quality, not a skill record, so it hides its level and
      // a touch opens no explanation.
      row.getComponentsInChildren(HorseSkillItem)[0].updateByConfig(id, GeneralQuality.ORANGE);
      row.find("lblName")!.getComponent(Label)!.text = name;
    });
    // The handler indexes skills by row, so a larger count would make it unpack undefined and
    // throw.
    this.list.numItems = skills.length;
  }
}
