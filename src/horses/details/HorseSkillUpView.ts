/*
 * Shows a horse after its battle skill has risen, with the skill's level and text from before and
 * after side by side. Both records arrive together when the window opens, and it is filled once,
 * without following later changes.
 */
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { HorseRender } from "../cells/HorseRender";
import { showName } from "../cells/showName";
import { ON_INK, skillLevel, skillText } from "../skills";
import type { HorseChange } from "../stable/HorseStablePto";

/** Units of the scroll above and below its content. */
const AROUND = 190;

/** A horse's battle skill before and after it has gained a level. */
export class HorseSkillUpView extends ResultWindow {
  @BindView() private nodeContent!: Node;
  @BindView(HorseRender) private horseItem!: HorseRender;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblPreLv!: Label;
  @BindView(Label) private lblNowLv!: Label;
  @BindView(RichText) private lblPreDesc!: RichText;
  @BindView(RichText) private lblNowDesc!: RichText;

  override initView(entry: ViewInfo, { pre, now }: HorseChange) {
    super.initView(entry);
    // Head and name come from the later record; only the skill's level and text are read from
    // both.
    this.horseItem.updateData(now);
    showName(this.lblName, now.tmpId);
    this.lblPreLv.text = `Lv.${skillLevel(pre)}`;
    this.lblNowLv.text = `Lv.${skillLevel(now)}`;
    this.lblPreDesc.text = skillText(pre, ON_INK);
    this.lblNowDesc.text = skillText(now, ON_INK);
    // The height is taken once, after both texts are written: content 400 high makes a window of
    // 590.
    this.node.height = this.nodeContent.height + AROUND;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_SKILL_UP: HorseSkillUpView;
  }
}
