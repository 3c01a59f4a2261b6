/*
 * Lets the player pick how many hourglasses to spend, and shows the time left before and after.
 * Everything is reckoned from the endTime of the grade against the server's clock, so showTime
 * runs each second as well as on every pick. The amount is limited once more when the button is
 * clicked.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { Growth } from "@/foundation/widget/Growth";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";

/** Spends hourglasses on the wait for the forge's next level. */
export class BoxTimeUseView extends Popup {
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView(Growth) private timeLeft!: Growth;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(Button) private btnUse!: Button;

  /** Seconds to the next level. */
  private get left() {
    // A wait that is over counts as 0, so most becomes 0 too.
    return Math.max(0, (ForgeUpgradesPto.boxGrade?.endTime ?? 0) - ServerTime.now());
  }

  /**
   * The most hourglasses that the player has and that are of use.
   * Reckoned twice: here and in standin/server/forge/level.ts.
   */
  private get most() {
    const { speedUpItemId, speedUpTime } = ForgeUpgradesPto.boxOtherTabel;
    // Rounded up, because the last hourglass may be used in part. With 1000 seconds left and 300
    // for each, 4 are of use; whoever holds 3 gets 3.
    return Math.min(ItemPto.getItemCounts(speedUpItemId), Math.ceil(this.left / speedUpTime));
  }

  override onLoad() {
    super.onLoad();
    this.picker.picked.on(this.showTime);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { speedUpItemId, speedUpTime } = ForgeUpgradesPto.boxOtherTabel;
    this.item.showHeld(speedUpItemId);
    this.lblName.text = ItemPto.nameOf(speedUpItemId);
    this.lblDesc.text = `每个可缩短升级时间${speedUpTime / 60}分钟`;
    // The upper limit is a function because it falls while the wait runs. The last argument is
    // only its value at opening.
    this.picker.setLimits(1, () => this.most, this.most);
    this.showTime();
    this.schedule(this.showTime, 1);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnUse) return;
    playClick();
    // An advertisement may shorten the wait by what these hourglasses are for.
    if (ForgeUpgradesPto.hurry.holdsUp()) return;
    // The wait may have shrunk since the pick: of 4 picked at 300 seconds each, only 2 are sent
    // when 600 seconds are left.
    const count = Math.min(this.picker.amount, this.most);
    // With nothing left to spend the view closes without a request. Otherwise it closes only if
    // boxTimeClear reports success.
    if (!count || ForgeUpgradesPto.boxTimeClear(count)) this.closeView();
  }

  private readonly showTime = () => {
    // With 1000 seconds left, 3 hourglasses of 300 leave 100 on the clock, while 4 give -200,
    // which is shown as done at once, as 0 would be.
    const after = this.left - this.picker.amount * ForgeUpgradesPto.boxOtherTabel.speedUpTime;
    const clock = (seconds: number) => getTimeDesc(seconds, TimeType.TIME_2);
    this.timeLeft.show(clock(this.left), after > 0 ? clock(after) : "立即完成");
  };
}
