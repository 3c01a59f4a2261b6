import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { getFightName, getQualityName } from "@/foundation/text/QualityArt";
import { writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GeneralTables } from "@/generals/GeneralTables";
import { TalentPto } from "./TalentPto";

/** Height of a row without its description. */
const HEAD = 61;
const INACTIVE = "#686868";

/** The values of a talent skill: the last one grows with the levels of the three talents. */
export function skillValues(args: number[], levels: number): number[] {
  return args.map((value, i) => (i < args.length - 1 ? value : Math.floor(value * (levels || 1)) / 100));
}

/** One level of the skill that a fight type's three talents give together. */
export class TalentBuffItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLevel!: Label;
  /** Ground and mark of the level that works now. */
  @BindView() private ink!: Node;
  @BindView() private lock!: Node;
  @BindView(Label) private lblLock!: Label;
  @BindView(RichText) private desc!: RichText;

  /** Shows this level for this fight type, and takes the height that it needs. */
  updateData(level: number, fightType: number) {
    const row = TalentPto.getTalentSuitSkill(level);
    if (!row) return;
    const [[buffId, { args }]] = Object.entries(row.buffArgs[fightType]);
    const values = skillValues(args, TalentPto.getLv(fightType));
    const isActive = TalentPto.getBuffNum(fightType) === row.activeQuality;
    writeName(this.lblName, row.name, row.activeQuality);
    this.lblLevel.text = `Lv.${level}`;
    this.ink.active = isActive;
    this.lock.active = isActive;
    this.lblLock.text = isActive
      ? ""
      : `${getFightName(fightType)}将天赋均为${getQualityName(row.activeQuality)}色解锁`;
    this.lblLock.color = INACTIVE;
    this.desc.color = isActive ? "#FFFFFF" : INACTIVE;
    this.desc.text = (GeneralTables.getBuffDescTabel(buffId)?.desc ?? "").replace(/%s/g, () =>
      String(values.shift()),
    );
    this.node.height = HEAD + this.desc.textHeight;
  }
}
