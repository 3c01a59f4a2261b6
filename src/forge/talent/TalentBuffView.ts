/*
 * Shows the three talents of one fight type, the sum of their levels, and a row for each level of
 * their joint skill. The fight type is given on opening and kept, so that a later talent update
 * redraws the same one. Each row works out for itself whether its level is active.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { wholeTable } from "@/foundation/service/tables";
import { getFightName } from "@/foundation/text/QualityArt";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { TalentBuffItem } from "./TalentBuffItem";
import { TalentItem } from "./TalentItem";
import { TalentPto } from "./TalentPto";

/** The skill that a fight type's three talents give together, level by level. */
export class TalentBuffView extends Popup {
  @BindView() private slots!: Node;
  @BindView(Label) private lblTotal!: Label;
  @BindView(CellRack) private list!: CellRack;

  private fightType = 1;

  override onEnable() {
    follow(this, this.show, EventConfig.TALENT_UPDATE);
  }

  override initView(entry?: ViewInfo, fightType = 1) {
    super.initView(entry, fightType);
    // Must be stored before `show`, which reads it from the field.
    this.fightType = fightType;
    this.show();
  }

  private show() {
    const { fightType } = this;
    // Without equipped talents the list is empty, and each slot is updated with `undefined`.
    const tids = TalentPto.getEquipTalents(fightType) ?? [];
    for (const [i, slot] of this.slots.children.entries()) slot.getComponent(TalentItem)?.updateData(tids[i]);
    this.lblTotal.text = `${getFightName(fightType)}将天赋总等级 ${TalentPto.getLv(fightType)}`;
    // Object keys are strings, hence the `Number` below. Whole-number keys come in ascending
    // order, so level 2 stands before level 10.
    const levels = Object.keys(wholeTable(TableConfig.INFO_TALENT_SUIT_SKILL));
    this.list.show(levels, (row, level) =>
      row.getComponent(TalentBuffItem)?.updateData(Number(level), fightType),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TALENT_BUFF: TalentBuffView;
  }
}
