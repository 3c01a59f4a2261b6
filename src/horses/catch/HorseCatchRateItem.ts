/*
 * Draws one row of the chances table, for a quality given by its number. Two tables feed it: the
 * horse qualities give the weights, the general qualities give the picture of the name.
 */
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { QualityRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { qualityRow } from "../tables";

/** The chances of one quality in the two kinds of refreshes. */
export class HorseCatchRateItem extends ListItem {
  @BindView(SpriteExtends) private imgName!: SpriteExtends;
  @BindView(Label) private lblNormal!: Label;
  @BindView(Label) private lblPremium!: Label;

  updateData(quality: number) {
    // A quality without a row, or a row without one of the weights, counts as 0 and shows "0%".
    const { normalPickWeight = 0, premiumPickWeight = 0 } = qualityRow(quality) ?? {};
    const look = tableRow<QualityRow>(TableConfig.INFO_QUALITY_CONFIG, quality);
    this.imgName.loadSpriteFrame(look?.trasureRecruitName, UrlConfig.QUALITY_ATLAS);
    // Weights are in hundredths of a percent: 250 shows as "2.5%", 10000 as "100%". Nothing is
    // rounded.
    this.lblNormal.text = `${normalPickWeight / 100}%`;
    this.lblPremium.text = `${premiumPickWeight / 100}%`;
    for (const label of [this.lblNormal, this.lblPremium]) label.color = getQualityColor(quality);
  }
}
