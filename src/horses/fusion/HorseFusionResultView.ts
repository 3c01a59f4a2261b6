/*
 * Compares the two records of a horse around a fusion: stars, attributes and passive skills are
 * each shown from before and after, while head and name come from the later record. It only
 * displays what it is handed and asks the server for nothing.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { StarRow } from "@/foundation/widget/StarRow";
import { ATTRIBUTES } from "../cells/HorseAttr";
import { showLockableSkills } from "../cells/HorseFusionItem";
import { HorseRender } from "../cells/HorseRender";
import { showName } from "../cells/showName";
import type { HorseChange } from "../stable/HorseStablePto";
import { horseRow } from "../tables";
import { HorseFusionResultItem } from "./HorseFusionResultItem";

/** The main horse before and after a fusion. */
export class HorseFusionResultView extends ResultWindow {
  @BindView(HorseRender) private horseItem!: HorseRender;
  @BindView(Label) private lblName!: Label;
  @BindView(StarRow) private starsBefore!: StarRow;
  @BindView(StarRow) private starsAfter!: StarRow;
  @BindView(CellRack) private listAttr!: CellRack;
  @BindView(CellRack) private listSkill1!: CellRack;
  @BindView(CellRack) private listSkill2!: CellRack;

  override initView(entry: ViewInfo, { pre, now }: HorseChange) {
    super.initView(entry);
    // A kind without a table row leaves the window open but unfilled, since the base class has
    // already been set up by then.
    if (!horseRow(now.tmpId)) return;
    this.horseItem.updateData(now);
    showName(this.lblName, now.tmpId);
    this.starsBefore.show(pre.stars);
    this.starsAfter.show(now.stars);
    // One key reads both records, so the atk row pairs pre.atk with now.atk.
    this.listAttr.show(knownBy(ATTRIBUTES, "key"), (row, { name, key }) =>
      row.getComponent(HorseFusionResultItem)?.updateData({ name, pre: pre[key], now: now[key] }),
    );
    // False makes the cells receive an empty hid, which hides both the closed and the open
    // padlock.
    showLockableSkills(this.listSkill1, pre, false);
    showLockableSkills(this.listSkill2, now, false);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_FUSION_RESULT: HorseFusionResultView;
  }
}
