import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount, Rewards } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { dressButton } from "@/foundation/widget/buttonLook";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RewardStrip } from "./RewardStrip";

/** A gift pack, as its row shows it. */
export interface Gift {
  title: string;
  rewards: Rewards | ItemAmount[];
  /** The words on the button ("免费", "￥6"), or a price in an item. */
  price: string | ItemAmount;
  /** "每日限购0/1". */
  limit: string;
  /** A free gift has the gold button and the red mark. */
  isFree: boolean;
  isSoldOut: boolean;
  /** What the button does. */
  buy(): void;
}

/** The row of a gift pack; each kind of pack has a class of its own that turns its record into a `Gift`. */
export class GiftRow extends ListItem {
  @BindView(Sprite) private card!: Sprite;
  @BindView(Label) private desc!: Label;
  @BindView(Label) private limit!: Label;
  @BindView(RewardStrip) private itemList!: RewardStrip;
  @BindView(Button) private btnClick!: Button;
  @BindView(Label) private moneyLabel!: Label;
  @BindView(SpriteExtends) private imgCost!: SpriteExtends;
  @BindView(Sprite) private getImg!: Sprite;
  @BindView() private red!: Node;

  private gift: Gift | undefined;

  /** Shows a pack. */
  show(gift: Gift) {
    const { price, isSoldOut, isFree } = gift;
    const isInItems = typeof price !== "string";
    this.gift = gift;
    this.card.picture = `common/atlas/kit/${isSoldOut ? "card_dull" : "card"}`;
    this.desc.text = gift.title;
    this.itemList.show(gift.rewards);
    this.limit.text = gift.limit;
    this.limit.node.active = !isSoldOut;
    this.btnClick.node.active = !isSoldOut;
    this.getImg.node.active = isSoldOut;
    this.getImg.picture = `common/atlas/kit/stamp_${isFree ? "taken" : "sold_out"}`;
    this.red.active = isFree;
    dressButton(this.btnClick, this.moneyLabel, isFree ? "gold" : "jade");
    this.moneyLabel.text = isInItems ? String(price.amount) : price;
    this.moneyLabel.node.x = isInItems ? 16 : 0;
    this.imgCost.node.active = isInItems;
    if (isInItems) this.imgCost.loadSpriteFrame(...UrlConfig.getItemSmallIconById(price.id));
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnClick) return;
    playClick();
    if (this.gift && !this.gift.isSoldOut) this.gift.buy();
  }
}
