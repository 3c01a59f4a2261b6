import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import type { MagicalInfo } from "../protocol";
import { KINDS, MagicalCard } from "./MagicalCard";

/** What one general wears. */
export interface MagicDescParams {
  ackInfo?: MagicalInfo;
  defInfo?: MagicalInfo;
  decInfo?: MagicalInfo;
}

/** Weapon, armour and rune of another player's general. */
export class MagicDescView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView() private cards!: Node;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry?: ViewInfo, params: MagicDescParams = {}) {
    super.initView(entry, params);
    const worn = [params.ackInfo, params.defInfo, params.decInfo];
    for (const [i, card] of this.cards.children.entries())
      card.getComponent(MagicalCard)?.show(worn[i], KINDS[i]);
  }
}
