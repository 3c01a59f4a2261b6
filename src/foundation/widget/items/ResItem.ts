import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerBag } from "./PlayerBag";

/** The currency that is bought with money. */
const YUANBAO = 101000;

/** Counter of a currency, with a way to get more. */
export class ResItem extends ListItem {
  @BindView(Button) private btnIcon!: Button;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Label) private count!: Label;
  @BindView(SpriteExtends) private rIcon!: SpriteExtends;

  private itemId = 0;
  private amount = 0;
  private max = -1;
  /** Whether another amount than the one held was given. */
  private isForeign = false;
  private onPlus: (() => void) | undefined;

  override onEnable() {
    hear(this, this.refresh, EventConfig.ITEM_COUNTS_UPDATE);
  }

  /** A hidden counter keeps listening, so that it is right when it shows again. */
  override onDisable() {}

  override onDestroy() {
    super.onDestroy();
    this.removeEvent();
  }

  override onClickHandler(button: Button) {
    if (button === this.btnIcon) this.showDetails();
    else if (this.onPlus) this.onPlus();
    else if (this.itemId === YUANBAO) JumpViewUtils.gotoRecharge();
    else JumpViewUtils.gotoResShop();
    playClick();
  }

  /** Shows how much of a currency the player holds, followed by a maximum if there is one. */
  setResType(itemId: number, max?: number) {
    this.setIcon(itemId);
    if (max !== undefined) this.max = max;
    this.isForeign = false;
    this.refresh(itemId);
  }

  /** Shows the currency without an amount of its own. */
  setIcon(itemId: number) {
    this.itemId = itemId;
    this.rIcon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(itemId));
  }

  setMax(max: number) {
    this.max = max;
  }

  /** Shows another amount than the one held, until `setResType`; `text` replaces its short form. */
  setCounts(amount: number, text?: string) {
    this.isForeign = true;
    this.write(amount, text);
  }

  /** What the plus does instead of leading to the shop. */
  bindCallBack<Args extends unknown[]>(handler: (...args: Args) => void, target: object, ...args: Args) {
    this.onPlus = () => handler.apply(target, args);
  }

  /** Takes the plus away, or brings it back. */
  hidePlusBtn(hide = true) {
    this.btnAdd.node.active = !hide;
    this.count.node.x = hide ? 13 : 0;
  }

  /** From now on the amount stays as it is. */
  removeEvent() {
    EventManager.Instance.off(EventConfig.ITEM_COUNTS_UPDATE, this.refresh, this);
  }

  private refresh(itemId: number) {
    if (itemId === this.itemId && !this.isForeign) this.write(PlayerBag.count(itemId));
  }

  private write(amount: number, text?: string) {
    const max = this.max > 0 ? `/${getNumberSimplify(this.max)}` : "";
    this.amount = amount;
    this.count.text = text ?? getNumberSimplify(amount) + max;
  }

  private showDetails() {
    const { node, itemId, amount } = this;
    openView(ViewConfig.ITEM_COMMON_TIPS, {
      id: itemId,
      counts: amount,
      pos: node.parent?.toWorld(node.position),
      itemH: node.height * node.scaleY,
    });
  }
}
