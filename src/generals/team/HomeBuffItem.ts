/*
 * Draws one line of a camp's bonuses: its condition, the buffs it brings and a row of gems.
 * Whether it is met is worked out once from the present team, and that result decides the colour,
 * the ground and the effects. The line listens to no events itself, so its owner must call
 * updateData again when the team changes.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getGeneralCity, getGeneralCityImg } from "@/foundation/text/QualityArt";
import { skillText } from "@/foundation/text/SkillText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { EffectPlace } from "../cells/EffectPlace";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { TeamBuffRow } from "../rows";
import { CampMarks, campEffect } from "./CampMarks";

const MET = "#ffffff";
const NOT_MET = "#686868";
const WHOLE_TEAM = 4;

/** One bonus of a camp, lit while the team has exactly as many of that camp as it asks for. */
export class HomeBuffItem extends BaseComponent {
  /** The dark ground of a bonus that is lit. */
  @BindView() private met!: Node;
  @BindView(SpriteExtends) private imgCamp!: SpriteExtends;
  @BindView(EffectPlace) private fullCamp!: EffectPlace;
  @BindView(Label) private lblCondition!: Label;
  @BindView() private buffs!: Node;
  @BindView(CampMarks) private campMarks!: CampMarks;

  /** Fills the line. */
  updateData({ homeCond: home, homeCondNum: count, buff }: TeamBuffRow) {
    // Equality, not "at least": with four of a camp the line for three goes dark and the line for
    // four lights up.
    const isMet = GeneralPto.getBuffInfo()[home - 1] === count;
    const color = isMet ? MET : NOT_MET;
    // Pairs of buff id and values. Integer-like ids come in ascending order, whatever order they
    // were written in.
    const buffs = Object.entries(buff);
    this.met.active = isMet;
    this.imgCamp.loadSpriteFrame(getGeneralCityImg(home), UrlConfig.GENERAL_ATLAS);
    // The large effect needs both a met condition and a line that asks for four; a met line for
    // three passes false.
    this.fullCamp.show(isMet && count === WHOLE_TEAM && `${campEffect(home)}_2`);
    Object.assign(this.lblCondition, { text: `上阵${count}名${getGeneralCity(home)}国武将`, color });
    this.buffs.children.forEach((line, i) => {
      const [id, values] = buffs[i] ?? ["", []];
      const row = GeneralTables.getBuffDescTabel(id);
      const label = line.getComponent(Label);
      // Child lines are reused, so a line without a description row is hidden and does not keep an
      // earlier text.
      line.active = row !== undefined;
      if (row && label) Object.assign(label, { text: skillText(row, values), color });
    });
    this.campMarks.show(home, count, isMet);
  }
}
