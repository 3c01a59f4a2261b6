/*
 * Draws a skill or buff as a medal and, where wanted, opens a tip about it. `updateData` picks the
 * table by type, works out the level from the star and stores the parameters that a click later
 * hands to the tip. The tip's view contains this component in turn, so its parameters are imported
 * as a type only, which keeps the two modules from loading each other in a circle.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GENERAL_ART } from "../cells/GeneralCard";
import { GeneralTables } from "../GeneralTables";
import { SkillType } from "../SkillType";
import { skillLevel } from "../skills";
import type { SkillTipParams } from "./SkillDetailsView";

export { SkillType } from "../SkillType";

/** Name, description and icon of a general's skill or buff. */
export const skillRowOf = (skillId: string, type: SkillType) =>
  type === SkillType.SKILL_0 ? GeneralTables.getSkillTable(skillId) : GeneralTables.getBuffDescTabel(skillId);

/** A skill or buff on its medal. */
export class SkillItem extends BaseComponent {
  @BindView(Button) private btnSkill!: Button;
  @BindView(SpriteExtends) private medal!: SpriteExtends;
  @BindView(SpriteExtends) private imgSkill!: SpriteExtends;
  @BindView() private words!: Node;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblSkill!: Label;

  private tip: SkillTipParams | undefined;

  /** Shows a skill of a general; one that `explains` itself has level and name, and opens its tip. */
  updateData(skillId: string, explains: boolean, skillType: SkillType, gen: number, star?: number) {
    const row = skillRowOf(skillId, skillType);
    const level = skillLevel(
      skillType,
      star === undefined ? undefined : GeneralTables.getGeneralStarTable(star),
    );
    // Stored at each fill, so a reused medal opens the tip of what it shows now. Its own node goes
    // along as the point where the tip is placed.
    this.tip = { skillId, skillType, gen, star, clickNode: this.node };
    // One flag drives both: a medal without words can't be pressed either.
    this.btnSkill.interactable = this.words.active = explains;
    this.medal.picture = `${GENERAL_ART}/medal_${skillType === SkillType.SKILL_0 ? "skill" : "buff"}`;
    this.imgSkill.loadSpriteFrame(row?.icon, UrlConfig.SKILL_ICON);
    // Level 0 is a locked skill: medal and icon turn grey, and the label below says so instead of
    // giving a level.
    this.medal.grey = this.imgSkill.grey = level === 0;
    this.lblLevel.text = level ? `Lv.${level}` : "未解锁";
    this.lblSkill.text = row?.name ?? "";
  }

  override onClickHandler() {
    playClick();
    // Before the first `updateData` there is nothing to explain, and a click only makes its sound.
    if (this.tip) openView(ViewConfig.SKILL_TIP, this.tip);
  }
}
