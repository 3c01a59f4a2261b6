import { Button } from "@/engine/components/Button";
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { ItemPto } from "@/home/items/ItemPto";
import { PickMode } from "../PickMode";
import { lastEntry, type Weighted } from "../rules";

/** What tells one draw from the others. */
export interface Draw {
  /** Price of one draw. */
  price: ItemAmount;
  /** Draws that the second button makes. */
  multiTimes: number;
  /** The device's key that holds "1" while the show is skipped. */
  skipKey: string;
  /** Red dots of the two buttons. */
  dots: [one: string, multi: string];
}

/** The page of a draw: two priced buttons, the switch that skips the show, the chances and the time left. */
export abstract class DrawPage extends BaseView {
  @BindView(Button) private btnCommon!: Button;
  @BindView(Button) private btnAdvance!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnTips1!: Button;
  @BindView(PriceLabel) private nodeCommon!: PriceLabel;
  @BindView(PriceLabel) private nodeAdvance!: PriceLabel;
  @BindView() private redCommon!: Node;
  @BindView() private redAdvance!: Node;
  @BindView(Toggle) private btnTick!: Toggle;
  @BindView(CountdownLabel) protected lblTime!: CountdownLabel;

  protected abstract readonly draw: Draw;

  /** Whether the player wants the items without the show. */
  protected get isSkipping() {
    return DeviceStore.get(this.draw.skipKey) === "1";
  }

  override onLoad() {
    super.onLoad();
    this.btnTick.change.on(({ checked }) => {
      playClick();
      DeviceStore.set(this.draw.skipKey, checked ? "1" : "0");
    });
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    const { price, multiTimes, dots } = this.draw;
    this.nodeCommon.show(price.id, price.amount);
    this.nodeAdvance.show(price.id, price.amount * multiTimes);
    followDot(this, dots[0], this.redCommon);
    followDot(this, dots[1], this.redAdvance);
    this.btnTick.checked = this.isSkipping;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnCommon) this.pick(PickMode.ONE);
    else if (button === this.btnAdvance) this.pick(PickMode.MULTI);
    else if (button === this.btnTips || button === this.btnTips1) this.showChances();
  }

  /** Whether a draw may begin now. */
  protected abstract canDraw(): boolean;

  /** Asks for a draw that the player can pay. */
  protected abstract send(mode: PickMode): void;

  /** Opens the list of what may be won. */
  protected abstract showChances(): void;

  private pick(mode: PickMode) {
    const { price, multiTimes } = this.draw;
    const draws = mode === PickMode.MULTI ? multiTimes : 1;
    if (this.canDraw() && ItemPto.checkItemEnough(price.id, price.amount * draws)) this.send(mode);
  }
}

/** The items that a draw may bring, each once, the best first. */
export function prizesOf(lots: Weighted[]): ItemAmount[] {
  const byItem = new Map(lots.map(([, reward]) => [lastEntry(reward).id, lastEntry(reward)]));
  return sortByQuality([...byItem.values()]);
}
