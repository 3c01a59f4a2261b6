/*
 * Shows one general's three magicals in the cells below this node and opens their explanation on a
 * click. The parent view hands the triple to `show`, which keeps it for the later click and passes
 * each entry to the cell at the same place.
 */
import { Button } from "@/engine/components/Button";
import { MAGICAL_KINDS } from "@/forge/BoxItemType";
import { BoxEquipItem } from "@/forge/cells/BoxEquipItem";
import type { MagicalInfo } from "@/forge/protocol";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";

/** What a general carries: weapon, armour, rune. */
export type Magicals = [ack?: MagicalInfo, def?: MagicalInfo, dec?: MagicalInfo];

/** The three magicals of a general; a touch explains them. */
export class GeneralMagicals extends BaseComponent {
  private magicals: Magicals = [];

  override onLoad() {
    this.getComponent(Button)?.onClick(() => this.explain());
  }

  show(magicals: Magicals) {
    this.magicals = magicals;
    // Children, `magicals` and `MAGICAL_KINDS` share one order. A missing magical still reaches
    // its cell, as undefined with its kind.
    this.node.children.forEach((cell, place) => {
      cell.getComponent(BoxEquipItem)?.updateData(magicals[place], MAGICAL_KINDS[place]);
    });
  }

  private explain() {
    playClick();
    const [ackInfo, defInfo, decInfo] = this.magicals;
    // One magical is enough to open the window.
    if (ackInfo || defInfo || decInfo) openView(ViewConfig.MAGIC_DESC, { ackInfo, defInfo, decInfo });
  }
}
