/*
 * Draws one horse in a list from which the player picks, with its quality, stars, level and
 * skills. updateData fills the row from a HorseCandidate, and itemChoose separately changes the
 * look of the chosen row. The row keeps no record of its horse, so whoever owns the list must know
 * which candidate stands where.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getHorseQuaBg, getQualityFrame } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { StarRow } from "@/foundation/widget/StarRow";
import type { HorseRecord } from "../protocol";
import { horseRow, qualityOf } from "../tables";
import { showSkills } from "./HorseSkillItem";
import { showName } from "./showName";

/** A horse to choose, and the slot in which it is ridden; 0 for none. */
export interface HorseCandidate {
  /**
   * Also picks the badge picture in updateData, so a new slot number needs a picture to match.
   */
  fightType: number;
  horseItem: HorseRecord;
}

/** The row of a horse that could be mounted or fused. */
export class HorseApplyItem extends ListItem {
  @BindView(SpriteExtends) private imgCard!: SpriteExtends;
  @BindView(SpriteExtends) private imgPlate!: SpriteExtends;
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(SpriteExtends) private iconHorse!: SpriteExtends;
  @BindView(SpriteExtends) private imgFightType!: SpriteExtends;
  @BindView(StarRow) private starNode!: StarRow;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(CellRack) private listSkill!: CellRack;
  @BindView() private imgChosen!: Node;

  updateData({ fightType, horseItem }: HorseCandidate) {
    const { tmpId, lv, stars, passiveSkills } = horseItem;
    const quality = qualityOf(horseItem);
    this.imgPlate.loadSpriteFrame(getHorseQuaBg(quality), UrlConfig.ARRAY_ATLAS);
    this.imgQuality.loadSpriteFrame(getQualityFrame(quality), UrlConfig.QUALITY_ATLAS);
    // A kind that is missing from the table asks for the icon of item 0 rather than failing.
    this.iconHorse.loadSpriteFrame(UrlConfig.getItemIconById(horseRow(tmpId)?.itemId ?? 0));
    // The number in the picture's name is one above the slot: slot 1 takes "icon_common_battl02",
    // slot 2 "icon_common_battl03". A horse that is not ridden gets no badge name.
    this.imgFightType.loadSpriteFrame(
      fightType ? `icon_common_battl0${fightType + 1}` : "",
      UrlConfig.COMMON_ATLAS,
    );
    this.starNode.show(stars);
    showName(this.lblName, tmpId);
    this.lblLv.text = `${lv}级`;
    showSkills(this.listSkill, passiveSkills);
  }

  /**
   * Sets both the card and the mark for either state, so a row that loses the choice returns to
   * its plain look.
   */
  override itemChoose(chosen: boolean) {
    this.imgCard.loadSpriteFrame(chosen ? "card_chosen" : "card", "common/atlas/kit");
    this.imgChosen.active = chosen;
  }
}
