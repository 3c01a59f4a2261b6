/*
 * Lists a battle skill's text level by level: the kind of horse gives the first id in its skill
 * list, and that skill's row gives the levels, each of which fills a list row.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { ON_INK, skillTextAt } from "../skills";
import { horseRow, skillRow } from "../tables";
import { HorseActiveSkillDetailsItem } from "./HorseActiveSkillDetailsItem";

/** The battle skill of a kind of horse at each of its levels. */
export class HorseActiveSkillDetailsView extends Popup {
  @BindView(List) private list!: List;

  override initView(entry: ViewInfo, tmpId: number) {
    super.initView(entry, tmpId);
    const first = skillRow(horseRow(tmpId)?.skillList[0] ?? "");
    // Object keys are strings, hence the conversion; whole-number keys come in ascending order, so
    // 10 follows 2. A skill without a row gives no levels.
    const levels = Object.keys(first?.lvPropMapArr ?? {}).map(Number);
    fillList(this.list, HorseActiveSkillDetailsItem, levels, (row, lv) =>
      row.updateData(
        { lv, str: skillTextAt(tmpId, lv, ON_INK), tempStr: skillTextAt(tmpId, lv) },
        !row.isLast,
      ),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_ACTIVE_SKILL_DETAILS: HorseActiveSkillDetailsView;
  }
}
