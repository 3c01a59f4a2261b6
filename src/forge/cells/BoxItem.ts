import { Label } from "@/engine/components/Label";
import { BoxItemType } from "@/forge/BoxItemType";
import { emptyFrames } from "@/forge/emptyFrames";
import { MagicalPto } from "@/forge/MagicalPto";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getMainFightByType, getQualityBg, getQualityBigBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/ListItem";

export { BoxItemType } from "@/forge/BoxItemType";

/** The cell of a forged magical: icon, quality, level, and whose it is. */
export class BoxItem extends ListItem {
  @BindView(SpriteExtends) private bgImg!: SpriteExtends;
  @BindView(SpriteExtends) private maImg!: SpriteExtends;
  @BindView(SpriteExtends) private frameImg!: SpriteExtends;
  @BindView(SpriteExtends) private typeFight!: SpriteExtends;
  @BindView(Label) private lv!: Label;

  /** Shows the magical with this id; without one the empty place of its kind. */
  updateData(sbid: string, kind = BoxItemType.ACK) {
    const magical = MagicalPto.getMagicalById(sbid);
    const row = magical && MagicalPto.getMagicalTabel(magical.sbTmpId);
    this.typeFight.node.active = row !== undefined;
    this.lv.text = magical ? `#${magical.grade}` : "";
    this.maImg.loadSpriteFrame(row?.icon, UrlConfig.MAGICAL_HEAD_ATLAS);
    this.bgImg.loadSpriteFrame(magical && getQualityBg(magical.qua), UrlConfig.ARRAY_ATLAS);
    this.frameImg.loadSpriteFrame(
      magical ? getQualityBigBg(magical.qua) : emptyFrames[kind],
      UrlConfig.ARRAY_ATLAS,
    );
    if (row) this.typeFight.loadSpriteFrame(getMainFightByType(row.fightType), UrlConfig.ARRAY_ATLAS);
  }
}
