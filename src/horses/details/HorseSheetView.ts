import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { StarRow } from "@/foundation/widget/StarRow";
import { showAttributes } from "../cells/HorseAttr";
import { HorseFigure } from "../cells/HorseFigure";
import { showLockableSkills } from "../cells/HorseFusionItem";
import { showName } from "../cells/showName";
import type { HorseRecord } from "../protocol";
import { type Inks, ON_PAPER, titledSkillText } from "../skills";
import { qualityOf, qualityRow } from "../tables";

/** Base of the screens that show all of one horse: figure, name, level, stars, attributes and skills. */
export abstract class HorseSheetView extends BaseView {
  @BindView(HorseFigure) private iconHorse!: HorseFigure;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) protected lblLv!: Label;
  @BindView(StarRow) protected starNode!: StarRow;
  @BindView(CellRack) private listAttr!: CellRack;
  @BindView(CellRack) private listSkill!: CellRack;
  @BindView(RichText) private lblDesc!: RichText;
  @BindView(Button) protected btnTips2!: Button;
  @BindView(Button) private btnTips3!: Button;

  /** The horse shown. */
  protected horse: HorseRecord | undefined;
  /** Colours of the battle skill's text. */
  protected readonly inks: Inks = ON_PAPER;
  /** Whether the passive skills have their padlocks. */
  protected readonly canLock: boolean = false;

  override onLoad() {
    super.onLoad();
    // The two dialogs have a frame, the two pages have none.
    this.node.seek("bg")?.getComponent(CommonPopupBg1)?.setCloseCallBack(this.closeView, this);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnTips3) openView(ViewConfig.HORSE_SKILL_PRE);
    else if (button === this.btnTips2 && this.horse)
      openView(ViewConfig.HORSE_ACTIVE_SKILL_DETAILS, this.horse.tmpId);
  }

  /** Shows a horse; one of a kind that the tables do not know leaves the screen as it is. */
  protected draw(horse: HorseRecord) {
    if (!qualityRow(qualityOf(horse))) return;
    this.horse = horse;
    this.iconHorse.showHorse(horse.tmpId);
    showName(this.lblName, horse.tmpId);
    this.drawGrade(horse);
    showAttributes(this.listAttr, horse);
    showLockableSkills(this.listSkill, horse, this.canLock);
    this.lblDesc.text = titledSkillText(horse, this.inks);
  }

  /** Writes level and stars. */
  protected drawGrade({ lv, stars }: HorseRecord) {
    this.lblLv.text = `${lv}级`;
    this.starNode.show(stars);
  }
}
