/*
 * Shows a single talent in a popup, found by the id given on opening. The player's own record
 * supplies the quality and attributes, the design table the name and fight type.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getFightName, getQualityName } from "@/foundation/text/QualityArt";
import { writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { TalentItem } from "./TalentItem";
import { showProps } from "./TalentLabalItem";
import { TalentPto } from "./TalentPto";

/** One talent of the player, with its attributes. */
export class TalentDescView extends Popup {
  @BindView(TalentItem) private item!: TalentItem;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblKind!: Label;
  @BindView() private attList!: Node;

  override initView(entry: ViewInfo, tid: string) {
    super.initView(entry, tid);
    const [talent, row] = [TalentPto.getTalentInfo(tid), TalentPto.getTableOf(tid)];
    // Comes before the check, so the item is updated even for an id that is not found.
    this.item.updateData(tid);
    // Either lookup can come back empty; the name, kind and attributes are then left as they were,
    // since each needs data from them.
    if (!talent || !row) return;
    writeName(this.lblName, row.name, talent.qua);
    this.lblKind.text = `${getFightName(row.fightType)}将天赋 · ${getQualityName(talent.qua)}色`;
    showProps(this.attList, talent);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TALENT_DESC: TalentDescView;
  }
}
