import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick } from "@/foundation/view/habits";
import { BoxPrintItem } from "@/horses/cells/BoxPrintItem";
import { HorseFormationPto } from "@/horses/HorseFormationPto";
import { slotPath } from "@/horses/horseDots";

/** What asks for the player in the stable, besides the horses that are ridden. */
const COMMON_DOTS = [RedDotConfig.HORSE_ONHOOK, RedDotConfig.HORSE_CATCH, RedDotConfig.HORSE_COLLECT];

/** The horses of the four generals; a touch leads to the stable. */
export class MainHorse extends BaseComponent {
  /** Shows who rides what, and where a horse can be mounted, fed or fused; the first one also speaks for the stable. */
  init() {
    const hids = HorseFormationPto.getFormation() ?? [];
    for (const [i, node] of this.node.children.entries()) {
      const cell = node.getComponent(BoxPrintItem);
      const paths = i ? [slotPath(i + 1)] : [slotPath(1), ...COMMON_DOTS];
      cell?.updateData(hids[i]);
      for (const path of paths) this.setRedCb(path, "MainHorse", () => cell?.setRed(...paths));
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
