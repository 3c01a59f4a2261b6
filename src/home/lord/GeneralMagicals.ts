import { Button } from "@/engine/components/Button";
import { BoxItemType } from "@/forge/BoxItemType";
import { BoxEquipItem } from "@/forge/cells/BoxEquipItem";
import type { MagicalInfo } from "@/forge/protocol";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { ViewManager } from "@/foundation/view/ViewManager";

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
    const { ACK, DEF, DEC } = BoxItemType;
    this.node.children.forEach((cell, place) => {
      cell.getComponent(BoxEquipItem)?.updateData(magicals[place], [ACK, DEF, DEC][place]);
    });
  }

  private explain() {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    const [ackInfo, defInfo, decInfo] = this.magicals;
    if (ackInfo || defInfo || decInfo)
      ViewManager.Instance.showView(ViewConfig.MAGIC_DESC, { ackInfo, defInfo, decInfo });
  }
}
