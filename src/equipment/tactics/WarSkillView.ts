/*
 * Lists each skill grade of one tactic with its effect and the level that reaches it, and marks
 * out the present grade for the rungs. The tactic's id is stored before the first drawing, because
 * the tactic events repeat that drawing without passing an id.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LadderItem } from "./LadderItem";
import { skillGradeOf, skillText } from "./rules";
import { ZhanfaPto } from "./ZhanfaPto";

/** All grades of a tactic's skill. */
export class WarSkillView extends Popup {
  @BindView(List) private list!: List;

  private zfid = 0;

  override onEnable() {
    follow(this, this.show, EventConfig.ZHANFA_LIST, EventConfig.ZHANFA_UPDATE);
  }

  override initView(entry: ViewInfo, zfid: number) {
    super.initView(entry, zfid);
    this.zfid = zfid;
    this.show();
  }

  private show() {
    const { zfid } = this;
    const row = ZhanfaPto.getZhanfaTable(zfid);
    if (!row) return;
    this.bg.setTitle(row.name);
    // The position in this array is used as the level, so the keys must run from 0 without gaps.
    // With skill grades 0, 1, 1, 2 the first match for grade 2 is at position 3, hence level 3.
    const levels = Object.values(row.upGradeInfo);
    const rungs = Object.keys(row.skillArgs)
      .map(Number)
      .map((level) => ({
        level,
        effect: skillText(zfid, level),
        condition: `战法达到${levels.findIndex(({ skillGrade }) => skillGrade === level)}级`,
      }));
    LadderItem.fill(this.list, rungs, skillGradeOf(zfid));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WAR_SKILL: WarSkillView;
  }
}
