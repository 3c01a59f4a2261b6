/*
 * Fills a tip for one skill or buff in a single pass and closes it with its button. The star gives
 * the level, the level picks the arguments of the description, the text gives the panel's height,
 * and the height is needed to place the panel beside the touched node. Each step uses the one
 * before, so their order has to stay.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { skillText } from "@/foundation/text/SkillText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralTables } from "../GeneralTables";
import { SkillType } from "../SkillType";
import { skillLevel, unlockText } from "../skills";
import { SkillItem, skillRowOf } from "./SkillItem";
import { tipPlace } from "./tipPlace";

/** The skill to explain, and the node that was touched for it. */
export interface SkillTipParams {
  skillId: string;
  skillType: SkillType;
  /** The general's template. */
  gen: number;
  /** Without it the skill is shown at its first level. */
  star?: number;
  clickNode?: Node;
}

/** Height of the panel without the description. */
const HEAD = 168;

/** Explains a general's skill or buff at its level, and says which star unlocks one that is still locked. */
export class SkillDetailsView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView() private panel!: Node;
  @BindView(SkillItem) private skill!: SkillItem;
  @BindView(Label) private lblName!: Label;
  @BindView(SpriteExtends) private imgType!: SpriteExtends;
  @BindView(Label) private lblLock!: Label;
  @BindView(RichText) private desc!: RichText;

  override initView(entry: ViewInfo, params: SkillTipParams) {
    super.initView(entry, params);
    const { skillId, skillType, gen, star, clickNode } = params;
    const row = skillRowOf(skillId, skillType);
    // The number and the string are joined, not added: `gen` 12 and `skillId` "34" look up "1234".
    // Without a row there are no arguments and `lockNum` is 0.
    const { buffArgs = {}, lockNum = 0 } = GeneralTables.getSkillInfo(gen + skillId) ?? {};
    const level = skillLevel(
      skillType,
      star === undefined ? undefined : GeneralTables.getGeneralStarTable(star),
    );
    // `false` hides the medal's words and turns its button off, so the tip can't open a further
    // tip from its own medal.
    this.skill.updateData(skillId, false, skillType, gen);
    this.lblName.text = row?.name ?? "";
    this.imgType.loadSpriteFrame(
      `img_hero_skilltype0${skillType === SkillType.SKILL_0 ? 1 : 2}`,
      UrlConfig.COMMON_ATLAS,
    );
    // Level 0 means locked; only then is the line with the unlocking star shown.
    this.lblLock.node.active = level === 0;
    this.lblLock.text = level ? "" : unlockText(lockNum);
    // A locked skill is described with the arguments of level 1, because `0 || 1` gives 1.
    this.desc.text = row ? skillText(row, buffArgs[level || 1] ?? []) : "";
    // Has to follow the text and precede `tipPlace`, which reads the panel's height. A description
    // 60 high makes the panel 168 + 60 = 228.
    this.panel.height = HEAD + this.desc.textHeight;
    // The touched node may be absent or destroyed by now; the panel then keeps its position.
    if (clickNode?.isValid)
      this.panel.position = tipPlace(clickNode.toNode(this.node), this.panel, this.node);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnClose) return;
    playClick();
    this.closeView();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    SKILL_TIP: SkillDetailsView;
  }
}
