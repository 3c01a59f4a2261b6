/*
 * Shows the value gifts of one type at a time, taken from `GiftChaozhiPto`. The two tabs are
 * filled once, while the gifts, painting and countdown are drawn anew on each update, tab change
 * or end of the countdown.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { fillList, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { List } from "@/foundation/widget/list/List";
import { OfferView } from "../common/OfferView";
import { CzItem } from "./CzItem";
import { CzTapItem } from "./CzTapItem";
import { GiftChaozhiPto, VALUE_DOTS } from "./GiftChaozhiPto";

/** The gifts of the day, then those of the week. */
const GIFT_TYPES = [1, 2];

/** The value gifts: a tab for the day and one for the week, each with the time until it is stocked anew. */
export class ActivityCzView extends OfferView {
  @BindView(List) private tabs!: List;
  @BindView(List) private list!: List;
  @BindView() private timeBand!: Node;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;

  protected readonly events = [EventConfig.CZ_GIFT_UPDATE];

  override initView(entry?: ViewInfo) {
    fillList(this.tabs, CzTapItem, GIFT_TYPES, (tab, type) =>
      tab.updateDate(isRedDot(VALUE_DOTS[type]), type),
    );
    // Must come before `super.initView`, which calls `show`, and that needs a valid index into
    // `GIFT_TYPES`.
    this.tabs.selectedIdNoCallBack = 0;
    whenChosen(this.tabs, () => {
      this.show();
      this.list.scrollTo(0);
    });
    super.initView(entry);
  }

  override updateARedPointNum() {
    // `show` leaves the tabs alone, so their dots are refreshed here.
    this.tabs.updateAll();
  }

  protected show() {
    const type = GIFT_TYPES[this.tabs.selectedId];
    // `toSorted` makes a copy, so the array kept by `GiftChaozhiPto` retains the server's order.
    const gifts = GiftChaozhiPto.getGiftInfos(type).toSorted((a, b) => a.giftId - b.giftId);
    const resetTime = GiftChaozhiPto.getGiftTime(type);
    this.paint(`img_value_0${type}`);
    fillList(this.list, CzItem, knownBy(gifts, "giftId"), (row, gift) => row.updateDate(gift));
    // The time is 0 until the server has sent this type, which hides the band as a past time does.
    this.timeBand.active = resetTime > ServerTime.now();
    this.lblTime.countTo(resetTime, () => this.show());
  }
}
