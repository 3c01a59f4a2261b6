import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { type Act, artOf } from "./acts";
import { TimeLeft } from "./TimeLeft";

/** The painted head of an activity's lists, with its name and the time left. */
export class ActHead extends BaseComponent {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(TimeLeft) private lblTime!: TimeLeft;

  /** Shows an activity. */
  show({ art, endTime }: Act) {
    this.imgHead.picture = artOf(art, "head");
    this.lblTime.countTo(endTime);
  }
}
