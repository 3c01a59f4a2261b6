import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick } from "@/foundation/view/habits";
import { BoxPrintItem } from "@/horses/cells/BoxPrintItem";
import { HorseFormationPto } from "@/horses/HorseFormationPto";
import { slotPath } from "@/horses/horseDots";

/** The horses of the four generals; a touch leads to the stable. */
export class MainHorse extends BaseComponent {
  /** Shows who rides what, and where a horse can be mounted, fed or fused. */
  init() {
    const hids = HorseFormationPto.getFormation() ?? [];
    for (const [i, node] of this.node.children.entries()) {
      const cell = node.getComponent(BoxPrintItem);
      const path = slotPath(i + 1);
      cell?.updateData(hids[i]);
      this.setRedCb(path, "MainHorse", () => cell?.setRed(path));
    }
  }

  override onLoad() {
    for (const cell of this.node.children) cell.getComponent(Button)?.onClick(openStable);
  }

  override onEnable() {
    hear(this, this.init, EventConfig.HORSE_MAINVIEW_UPDATE);
  }
}

function openStable() {
  playClick();
  JumpViewUtils.gotoHorseStrength();
}
