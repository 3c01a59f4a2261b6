import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";

const ENOUGH = "#FFF263";
const SHORT = "#e54121";

/** The button for one draw or for ten, with its price and a line below. */
export class RecruitBtn extends BaseComponent {
  @BindView(Label) private label!: Label;
  @BindView() private nodeCost!: Node;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblPrice!: Label;
  @BindView() private lblFree!: Node;
  @BindView(RichText) private lblDesc!: RichText;
  @BindView() private red!: Node;

  private onPress: (() => void) | undefined;

  override onLoad() {
    this.getComponent(Button)?.onClick(() => {
      playClick();
      this.onPress?.();
    });
  }

  /** Says how many draws it stands for. */
  updateData(count: number) {
    this.label.text = `点将${count}次`;
  }

  /** What a press does. */
  bindCallBack<Args extends unknown[]>(handler: (...args: Args) => void, target: object, ...args: Args) {
    this.onPress = () => handler.apply(target, args);
  }

  /** Lets its red mark show this path. */
  bindRed(path: string) {
    followDot(this, path, this.red);
  }

  /** Shows what so many draws cost, in red when the player holds less. */
  showCost({ id, amount }: ItemAmount, count: number) {
    this.updateIcon(id);
    this.updatePriceString(String(amount * count));
    this.updatePriceColor(ItemPto.getItemCounts(id) >= amount * count ? ENOUGH : SHORT);
  }

  /** Writes the price. */
  updatePriceString(price: string) {
    this.lblPrice.text = price;
  }

  /** Colours the price. */
  updatePriceColor(color: string) {
    this.lblPrice.color = color;
  }

  /** Shows the item that is paid with. */
  updateIcon(itemId: number) {
    this.icon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(itemId));
  }

  /** Whether the price is shown. */
  nodeCostActive() {
    return this.nodeCost.active;
  }

  /** Writes the line below the button, as rich text. */
  updateLblDesc(words: string) {
    this.lblDesc.text = words;
  }

  /** Shows the draw as free, or with its price. */
  setFreeState(isFree: boolean) {
    this.nodeCost.active = !isFree;
    this.lblFree.active = isFree;
  }
}
