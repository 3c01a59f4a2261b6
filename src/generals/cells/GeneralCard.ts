import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getCityImgByHome, getMainFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralTables } from "../GeneralTables";

/** Where the pictures of the generals' screens lie. */
export const GENERAL_ART = `res/${UrlConfig.GENERAL_PATH}`;

/** The card of a general: its figure before its quality, with camp and fight type. */
export class GeneralCard extends BaseComponent {
  @BindView(SpriteExtends) private cardGround!: SpriteExtends;
  @BindView(SpriteExtends) private portrait!: SpriteExtends;
  @BindView(SpriteExtends) private cardFront!: SpriteExtends;
  @BindView(SpriteExtends) private imgHome!: SpriteExtends;
  @BindView(SpriteExtends) private imgFight!: SpriteExtends;

  /** Shows the general of this template, without colours if wanted; nothing for a template that is not known. */
  show(gTmpId: number, isGrey = false) {
    const row = GeneralTables.getGenTable(gTmpId);
    const parts = [this.cardGround, this.portrait, this.cardFront, this.imgHome, this.imgFight];
    for (const { node } of parts) node.active = row !== undefined;
    if (!row) return;
    this.cardGround.picture = `${GENERAL_ART}/card_ground_${row.quality}`;
    this.cardFront.picture = `${GENERAL_ART}/card_front_${row.quality}`;
    this.portrait.loadSpriteFrame(
      GeneralTables.getGenResTable(gTmpId)?.card,
      `${UrlConfig.GENERAL_PATH}/portrait`,
    );
    this.imgHome.loadSpriteFrame(getCityImgByHome(row.home), UrlConfig.COMMON_ATLAS);
    this.imgFight.loadSpriteFrame(getMainFightByType(row.fightType), UrlConfig.ARRAY_ATLAS);
    // The frame keeps its colour, which tells the quality.
    this.portrait.grey = isGrey;
    this.cardGround.node.tint = isGrey ? 0x8c8c8c : 0xffffff;
  }
}
