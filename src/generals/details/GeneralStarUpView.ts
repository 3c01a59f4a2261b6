import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillChildren, openView, playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { StarRow } from "@/foundation/widget/StarRow";
import { GeneralInfoType } from "../GeneralInfoType";
import { GeneralTables } from "../GeneralTables";
import type { GeneralProperty, GeneralRecord } from "../protocol";
import { skillsOf } from "../skills";
import { valuesOf, valueText } from "./attributeValues";
import { SkillItem } from "./SkillItem";
import { StarCostPanel } from "./StarCostPanel";

/** The attributes that are shown without asking for all of them. */
const FIRST_ATTRIBUTES = ["attack", "hp", "atkSpeed"];

/** The panel below a general: stars, first attributes and skills, and for one of the player's own the next star. */
export class GeneralStarUpView extends BaseComponent {
  @BindView(StarRow) private stars!: StarRow;
  @BindView(Label) private lblGrade!: Label;
  @BindView() private attributes!: Node;
  @BindView(Button) private btnAtt!: Button;
  @BindView() private skills!: Node;
  @BindView(StarCostPanel) private starCost!: StarCostPanel;

  private general: GeneralRecord | undefined;
  private isOwn = false;
  private property: GeneralProperty | undefined;

  /** Shows a general's stars and skills; `mayRise` offers the next star to one of the player's own. */
  setInfo(general: GeneralRecord, type: GeneralInfoType, mayRise = true) {
    // Another general's attributes must not stand under this one while its own are on their way.
    if (general.gTmpId !== this.general?.gTmpId) this.showAttributes(undefined);
    this.general = general;
    this.isOwn = type === GeneralInfoType.ZR;
    this.stars.show(general.star);
    this.lblGrade.text = `Lv.${general.grade}`;
    this.showSkills(general);
    this.starCost.node.active = this.isOwn && mayRise;
    this.starCost.show(general);
  }

  /** Shows the general's attributes, and the level that they hold for if it is given. */
  setAttr(property: GeneralProperty | undefined, level?: number) {
    this.showAttributes(property);
    if (level !== undefined) this.lblGrade.text = `Lv.${level}`;
  }

  override onClickHandler(button: Button) {
    const { general: gen, property: att } = this;
    if (button !== this.btnAtt || !gen) return;
    playClick();
    if (this.isOwn) openView(ViewConfig.ALL_ATT, gen.gid);
    else if (att) openView(ViewConfig.ALL_ATT, { gen, att });
  }

  private showAttributes(property: GeneralProperty | undefined) {
    this.property = property;
    const values = property && valuesOf(property);
    this.attributes.getComponentsInChildren(AttItem).forEach((line, i) => {
      const row = GeneralTables.getBuffAttByName(FIRST_ATTRIBUTES[i]);
      line.updateData({ name: row?.name ?? "", num: row && values ? valueText(row, values) : "--" });
    });
  }

  private showSkills({ gTmpId, star }: GeneralRecord) {
    const row = GeneralTables.getGenTable(gTmpId);
    const skills = row ? skillsOf(row) : [];
    fillChildren(this.skills, SkillItem, knownBy(skills, "skillId"), (cell, { skillId, skillType }) =>
      cell.updateData(skillId, true, skillType, gTmpId, star),
    );
  }
}
