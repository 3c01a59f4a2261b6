import { Label } from "@/engine/components/Label";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { type Gift, GiftRow } from "@/foundation/widget/items/GiftRow";
import { List } from "@/foundation/widget/list/List";
import { askToPay } from "@/home/items/askToPay";
import { ItemId } from "@/home/items/ItemId";
import { PayPto } from "@/startup/pay/PayPto";
import { clearNews } from "../common/news";
import { OfferView } from "../common/OfferView";
import { priceOf } from "../common/rows";
import { GiftRcmdPto } from "./GiftRcmdPto";
import { GiftRecItem } from "./GiftRecItem";
import type { TimedOffer } from "./protocol";

/** The timed offers that stand: a tab for each, with the goods that are still to be had. */
export class GiftRecView extends OfferView {
  @BindView(List) private tabs!: List;
  @BindView(List) private list!: List;
  @BindView(Label) private lblSlogan!: Label;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;

  protected readonly events = [EventConfig.GIFT_REC_UPDATE];

  /** The offer behind each tab. */
  private offers: TimedOffer[] = [];

  override initView(entry?: ViewInfo) {
    this.offers = [];
    this.tabs.alwaysChosen = true;
    this.tabs.selectedIdNoCallBack = -1;
    whenChosen(this.tabs, () => this.show());
    super.initView(entry);
    clearNews(RedDotConfig.ACTIVITY_REC, CommonTipsConfig.REC_RED);
  }

  /** An offer may run out behind any of the tabs. */
  override update() {
    if (GiftRcmdPto.standing.length < this.offers.length) this.show();
  }

  protected show() {
    const { standing } = GiftRcmdPto;
    const shown: TimedOffer | undefined = this.offers[this.tabs.selectedId];
    this.offers = standing;
    if (!standing.length) return this.end();
    if (shown && !standing.some(({ rcmdId }) => rcmdId === shown.rcmdId)) this.closeDependents();
    fillList(this.tabs, GiftRecItem, knownBy(this.offers, "rcmdId"), (tab, offer) => {
      const [icon, atlas] = UrlConfig.getItemSmallIconById(emblemOf(offer));
      tab.updateData(nameOf(offer)[0], atlas, icon);
    });
    // An offer that is made again keeps its old place, so the latest one is known by its end.
    const latest = Math.max(...standing.map(({ expireTime }) => expireTime));
    if (!shown) {
      this.tabs.selectedIdNoCallBack = standing.findIndex(({ expireTime }) => expireTime === latest);
      this.tabs.scrollTo(this.tabs.selectedId);
    }
    this.showOffer();
  }

  private showOffer() {
    const offer = this.offers[this.tabs.selectedId];
    this.paint(GiftRcmdPto.getGiftRcmdTabel(offer.rcmdId)?.bgImg ?? "");
    this.lblSlogan.text = nameOf(offer).join(" · ");
    this.lblTime.countTo(offer.expireTime);
    fillList(this.list, GiftRow, offer.toBoughtList, (row, goodId) => row.show(giftOf(offer.rcmdId, goodId)));
  }
}

/** An offer's name, and the occasion behind it. */
const nameOf = ({ rcmdId }: TimedOffer) => (GiftRcmdPto.getGiftRcmdTabel(rcmdId)?.name ?? "").split(/[：_]/);

/** The item that an offer is about. */
function emblemOf({ toBoughtList }: TimedOffer) {
  return (
    rewardsToArray(GiftRcmdPto.getRcmdDescTabel(toBoughtList[0])?.reward ?? {}).at(-1)?.id ?? ItemId.yuanbao
  );
}

function giftOf(rcmdId: number, goodId: number): Gift {
  const { productId = "", cost = {}, reward = {}, desc = "" } = GiftRcmdPto.getRcmdDescTabel(goodId) ?? {};
  const price = rewardsToArray(cost).at(-1);
  return {
    title: `超值 ${desc}`,
    rewards: reward,
    price: price ?? priceOf(productId),
    limit: "限购0/1",
    isFree: false,
    isSoldOut: false,
    buy: () => (price ? askToBuy(rcmdId, goodId, price) : PayPto.createOrder(productId)),
  };
}

/** The offers open by themselves: a finger that was on its way to something else would pay. */
function askToBuy(rcmdId: number, goodId: number, price: ItemAmount) {
  const order = GiftRcmdPto.rpc_server_gift_rcmd_buy_with_rsrc;
  askToPay(
    () => ({ ...price, question: "是否花费%s购买此礼包?" }),
    () => order(rcmdId, goodId),
    EventConfig.GIFT_REC_UPDATE,
    order,
  );
}
