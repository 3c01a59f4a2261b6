/*
 * Sells the fund and lists a row for each of its days, all read afresh from the static state of
 * GiftFeedbackPto. Buying creates a pay order and claiming sends a draw request, and neither
 * touches that state here. The screen moves on once the server's info call has stored a new day
 * and drawn list and emitted the event named in `events`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { List } from "@/foundation/widget/list/List";
import { PayPto } from "@/startup/pay/PayPto";
import { clearNews } from "../common/news";
import { OfferView } from "../common/OfferView";
import { priceOf } from "../common/rows";
import { GiftFeedbackPto } from "./GiftFeedbackPto";

/** The fund that pays back day by day: its price, and a row for each day. */
export class GiftFeedbackView extends OfferView {
  @BindView(Label) private lblSlogan!: Label;
  @BindView(Button) private btnBuy!: Button;
  @BindView(Label) private lblPrice!: Label;
  @BindView(List) private list!: List;

  protected readonly events = [EventConfig.GIFT_FEEDBACK_UPDATE];

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    clearNews(RedDotConfig.ACTIVITY_FLJJ_TIP, CommonTipsConfig.FLJJ_RED);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy) return;
    playClick();
    PayPto.createOrder(GiftFeedbackPto.payId);
  }

  protected show() {
    const { day: today, days, drawn, payId } = GiftFeedbackPto;
    // The day is 0 until the fund is bought, so any other value hides the button.
    this.btnBuy.node.active = !today;
    this.lblPrice.text = priceOf(payId);
    this.lblSlogan.text = today ? restOf(days.length - drawn.length) : `购买后连领${days.length}天`;
    // The sort is stable and works on a copy: claimed days sink to the end and both groups keep
    // their order. With days 1 to 4 and 1 and 2 drawn, the rows run 3, 4, 1, 2.
    const rows = days.toSorted((a, b) => Number(drawn.includes(a.day)) - Number(drawn.includes(b.day)));
    // Progress is capped at the row's own day: on day 3, row 5 shows 3 of 5 and row 2 shows 2 of
    // 2.
    fillList(this.list, ThresholdRow, knownBy(rows, "day"), (row, { day, reward }) =>
      row.show({
        title: `第${day}天`,
        rewards: reward,
        progress: Math.min(today, day),
        goal: day,
        isClaimed: drawn.includes(day),
        claim: () => GiftFeedbackPto.rpc_server_gift_feedback_draw(day),
      }),
    );
  }
}

const restOf = (days: number) => (days > 0 ? `已购买，还有${days}天奖励` : "奖励已全部领取");
