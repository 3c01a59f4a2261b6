import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { type Act, artOf } from "./acts";

/** The painted head of an activity's lists, with its name and the time left. */
export class ActHead extends BaseComponent {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;

  /** Shows an activity. */
  show({ art, endTime }: Act) {
    this.imgHead.picture = artOf(art, "head");
    this.lblTime.follow(endTime);
  }
}
