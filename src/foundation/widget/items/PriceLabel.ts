import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PlayerBag } from "./PlayerBag";

/** What something costs: the item's icon and the amount, in red as long as the player holds less. */
export class PriceLabel extends BaseComponent {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private price!: Label;

  /** Colour of a price that the player can pay, and of one that is too high. */
  color = "#FFF263";
  shortColor = "#FF4D37";
  /** Writes the amount held before the price: 12/50. */
  showHeld = false;
  /** Whether it rises with a level, so that whoever taps on wants the higher one, too. */
  ofLevel = false;

  private itemId = 0;
  private amount = 0;

  /** Whether the player holds enough. */
  get enough() {
    return PlayerBag.count(this.itemId) >= this.amount;
  }

  /** Shows a price; it follows the amount held by itself. */
  show(itemId: number, amount: number) {
    if (itemId === this.itemId && amount > this.amount && !this.ofLevel) this.raise();
    this.itemId = itemId;
    this.amount = amount;
    this.icon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(itemId));
    this.write();
  }

  override onEnable() {
    hear(this, this.refresh, EventConfig.ITEM_COUNTS_UPDATE);
    if (this.itemId) this.write();
  }

  /** Whoever presses the price's button within a moment has meant the lower one. */
  private raise() {
    let { parent } = this.node;
    while (parent && !parent.getComponent(Button)) parent = parent.parent;
    if (parent) engine.touches.ground.renew(parent);
  }

  private refresh(itemId: number) {
    if (itemId === this.itemId) this.write();
  }

  private write() {
    const { price, itemId, amount } = this;
    const held = this.showHeld ? `${getNumberSimplify(PlayerBag.count(itemId))}/` : "";
    price.text = held + getNumberSimplify(amount);
    price.color = this.enough ? this.color : this.shortColor;
  }
}
