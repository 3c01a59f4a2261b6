/*
 * Shows one of two cards in a single view, with the opening argument choosing its texts, pictures
 * and product from a table. `initView` fills in what stays fixed for the card, while `show` sets
 * what depends on the player's state. One button serves for both buying and claiming, and `show`
 * and `onClickHandler` read the same state to decide which applies.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { CommonTipsConfig as Tips } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fullPath } from "@/foundation/picture/fullPath";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { PayPto } from "@/startup/pay/PayPto";
import { clearNews } from "../common/news";
import { OfferView } from "../common/OfferView";
import { priceOf } from "../common/rows";
import { CardType } from "./CardType";
import { YuekaPto } from "./YuekaPto";

// biome-ignore format: a table
const CARDS = {
  [CardType.MONTH]: { title: "月卡", painting: "bg_activities_03", hoard: "prize_month", words: "month", product: "yk_product_id", tipDot: Dot.ACTIVITY_MOUTH_TIP, seenFlag: Tips.MONTH_RED },
  [CardType.LIFETIME]: { title: "终身卡", painting: "bg_activities_04", hoard: "prize_forever", words: "forever", product: "zs_product_id", tipDot: Dot.ACTIVITY_FOREVER_TIP, seenFlag: Tips.FOREVER_RED },
} as const;

/** Sells the month card or the lifetime card, and hands its holder the reward of the day. */
export class MonthCardView extends OfferView {
  /** What the purchase brings at once, and the card's privileges. */
  @BindView(SpriteExtends) private hoard!: SpriteExtends;
  @BindView(RichText) private prize!: RichText;
  @BindView(CellRack) private desc!: CellRack;
  @BindView(Label) private lblDays!: Label;
  @BindView(Button) private btnBuy!: Button;
  @BindView(Label) private lblBuy!: Label;
  @BindView() private red!: Node;
  @BindView() private imgGot!: Node;

  protected readonly events = [EventConfig.MONTH_CARD_UPDATE];

  /**
   * `initView` overwrites this; the getters below read it on each use and so follow the chosen
   * card.
   */
  private type = CardType.MONTH;

  private get productId() {
    return YuekaPto.monthCardTabel[CARDS[this.type].product];
  }

  /**
   * 0 stands both for a card the server has not told of and for one that is not held.
   */
  private get days() {
    return YuekaPto.getMonthInfo(this.type)?.expireDay ?? 0;
  }

  override initView(entry?: ViewInfo, type = CardType.MONTH) {
    const { title, painting, hoard, words, tipDot, seenFlag } = CARDS[type];
    // Set before the base class starts up, so that whatever it calls from there already reads the
    // right card.
    this.type = type;
    super.initView(entry, type);
    clearNews(tipDot, seenFlag);
    this.bg.setTitle(title);
    this.paint(painting);
    this.hoard.loadSpriteFrame(hoard, UrlConfig.ACTIVITY_SHOP_ATLAS);
    // The first line of the text is the prize and each further line one privilege: "A\nB\nC" gives
    // the prize A and the rows B and C.
    const [prize, ...privileges] = YuekaPto.monthCardTabel[words].split("\n");
    write(this.prize, prize);
    this.desc.show(privileges, (row, line) => write(row.getComponentInChildren(RichText)!, line));
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy) return;
    playClick();
    // Claiming comes before buying. A holder who has drawn today's reward meets neither condition,
    // so no second order is made while days remain.
    if (YuekaPto.canDraw(this.type)) YuekaPto.rpc_server_yueka_draw_reward(this.type);
    else if (!this.days) PayPto.createOrder(this.productId);
  }

  protected show() {
    const { days, type } = this;
    const canDraw = YuekaPto.canDraw(type);
    this.lblDays.text = type === CardType.MONTH && days ? `月卡剩余${days}天` : "";
    this.lblBuy.text = days ? "领 取" : priceOf(this.productId);
    this.red.active = canDraw;
    // With 0 days the button shows the price; with 12 days and the reward waiting it offers the
    // claim, with the red mark; with 12 days and the reward drawn it gives way to `imgGot`.
    this.btnBuy.node.active = canDraw || !days;
    this.imgGot.active = !this.btnBuy.node.active;
  }
}

/**
 * Used for the prize and for the privilege rows, so both take their icons from the same atlas.
 */
function write(words: RichText, text: string) {
  words.atlas = fullPath(UrlConfig.SMALL_ICON_ATLAS);
  words.text = text;
}

/**
 * Adds the view's key to the shared interface for type checking; nothing of it exists at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MONTH_CARD: MonthCardView;
  }
}
