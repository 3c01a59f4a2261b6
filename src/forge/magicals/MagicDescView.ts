/*
 * Spreads the up to three magicals of one general over the cards of a popup, matching them by
 * position alone.
 */
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { MAGICAL_KINDS } from "../BoxItemType";
import type { MagicalInfo } from "../protocol";
import { MagicalCard } from "./MagicalCard";

/** What one general wears. */
export interface MagicDescParams {
  ackInfo?: MagicalInfo;
  defInfo?: MagicalInfo;
  decInfo?: MagicalInfo;
}

/** Weapon, armour and rune of another player's general. */
export class MagicDescView extends Popup {
  @BindView() private cards!: Node;

  /**
   * Opened without params, it still tells each card its kind, with no magical.
   */
  override initView(entry?: ViewInfo, params: MagicDescParams = {}) {
    super.initView(entry, params);
    // The order must agree with `MAGICAL_KINDS` and with the children of `cards`. A missing piece
    // keeps its place as undefined, so the others do not move up.
    const worn = [params.ackInfo, params.defInfo, params.decInfo];
    for (const [i, card] of this.cards.children.entries())
      card.getComponent(MagicalCard)?.show(worn[i], MAGICAL_KINDS[i]);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MAGIC_DESC: MagicDescView;
  }
}
