/*
 * Draws one quality's share of the draws as a plate, a name, a bar and a percentage, all set in a
 * single call.
 */
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getQualityName } from "@/foundation/text/QualityArt";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** The odds of one quality. */
export class RecruitActRateItem extends ListItem {
  @BindView(SpriteExtends) private plate!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(ProgressBar) private bar!: ProgressBar;
  @BindView(Label) private lblRate!: Label;

  /** Shows which share, from 0 to 1, of the draws are `things` of this quality. */
  updateData(quality: number, share: number, things: string) {
    this.plate.picture = `${KIT}/plate_${quality}`;
    this.lblName.text = `${getQualityName(quality)}色${things}`;
    this.bar.progress = share;
    // Rounds to hundredths of a percent before dividing: 0.01234 becomes 123 and reads 1.23%.
    // Trailing zeros are not written, so 0.5 reads 50%.
    this.lblRate.text = `${Math.round(share * 10_000) / 100}%`;
  }
}
