import { Label } from "@/engine/components/Label";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RankBadge } from "@/foundation/widget/RankBadge";
import type { YzTopRow } from "./protocol";

/** One of the best three of the crusade. */
export class YzTopItem extends BaseComponent {
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(Label) private lblName!: Label;

  /** Shows who holds this place, or that nobody does. */
  updateData(row: YzTopRow | undefined, place: number) {
    this.place.show(row?.rankOrder ?? place);
    this.lblName.text = row?.name ?? "虚位以待";
  }
}
