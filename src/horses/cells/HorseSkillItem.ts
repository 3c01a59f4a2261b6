import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { openView, playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { HorsePassiveSkill } from "../protocol";
import { skillPlaces } from "../skills";
import { buffRow, qualityRow } from "../tables";

/** A passive skill's bonus counts in these parts of a percent. */
const PARTS = 10_000;

/** A place for a passive skill; a touch explains the skill. */
export class HorseSkillItem extends ListItem {
  @BindView(SpriteExtends) private imgFrame!: SpriteExtends;
  @BindView(SpriteExtends) private imgSkill!: SpriteExtends;
  @BindView(Label) private lblSkillLv!: Label;

  private skill: HorsePassiveSkill | undefined;

  override onLoad() {
    this.node.touch.on("start", (touch) => this.skill || touch.pass());
    this.node.touch.on("end", (touch) => touch.inside && this.explain());
  }

  /** Shows a skill with its level in letters of this size, or an empty place. */
  updateData(skill: HorsePassiveSkill | undefined, fontSize = 26) {
    this.updateByConfig(skill?.id ?? "", skill?.qua ?? 0);
    this.skill = skill;
    this.lblSkillLv.node.active = skill !== undefined;
    this.lblSkillLv.text = `Lv.${skill?.lv ?? 0}`;
    this.lblSkillLv.size = fontSize;
  }

  /** Shows a kind of skill in the frame of a quality. */
  updateByConfig(id: string, quality: number) {
    for (const { node } of [this.imgFrame, this.imgSkill]) node.active = id !== "";
    this.lblSkillLv.node.active = false;
    this.imgFrame.loadSpriteFrame(qualityRow(quality)?.skillQuaBg, UrlConfig.QUALITY_ATLAS);
    this.imgSkill.loadSpriteFrame(buffRow(id)?.icon, UrlConfig.SKILL_ICON);
  }

  private explain() {
    if (!this.skill) return;
    const { id, lv, qua, args } = this.skill;
    const name = buffRow(id)?.name ?? "";
    const [heading, bonus] = [`${name}${lv}级`, `${name}+${args[0] / PARTS}%`];
    playClick();
    openView(ViewConfig.HORSE_BUFF_TIP, {
      desc: `<color=${getQualityColor(qua)}>${heading}</color>\n<color=#000000>${bonus}</color>`,
      tempDesc: `${heading}\n${bonus}`,
      clickNode: this.node,
      x: -55,
      y: 20,
    });
  }
}

/** Fills a rack of such cells with all places for passive skills. */
export function showSkills(rack: CellRack, skills: HorsePassiveSkill[]): void {
  rack.show(
    known(skillPlaces(skills), (skill, place) => skill?.id ?? place),
    (cell, skill) => cell.getComponent(HorseSkillItem)?.updateData(skill, 30),
  );
}
