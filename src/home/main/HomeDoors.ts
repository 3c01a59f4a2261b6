import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Lock } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, openView, playClick, saysLocked, showDot } from "@/foundation/view/habits";

/** A button that leads to a feature, by its node's name. */
interface Door {
  view?: ViewInfo<[]>;
  /** Unlock id without which it is grey and tells why. */
  lock?: string;
  /** Its red mark, and the dots that light it while the door is open. */
  red: [mark: string, ...paths: string[]];
}

const DOORS: Record<string, Door> = {
  btnMail: { view: ViewConfig.MAIL, lock: Lock.YJ, red: ["mailRed", Dot.MAIL] },
  btnGameDesc: { view: ViewConfig.GAME_DESC, red: ["gameDescRed", Dot.GAME_DESC] },
  btnLvUp: { view: ViewConfig.BOX_LV, lock: Lock.DZT, red: ["lvRed", Dot.BOX] },
  btnLv: { view: ViewConfig.PLAYER_UP, red: ["zhugongRed", Dot.ZHUGONG] },
  btnChat: { view: ViewConfig.CHAT, red: ["chatRed", Dot.CHAT] },
  btnBag: { view: ViewConfig.BAG, red: ["bagRed", Dot.BAG] },
  // Leads to the player's legion or to all others, and refuses by itself.
  btnLegion: { lock: Lock.LEGION, red: ["legionRed", Dot.LEGION] },
  btnCulture: { view: ViewConfig.LINGDI, lock: Lock.LD, red: ["cultureRed", Dot.MAIN_LIST] },
  btnCopy: { view: ViewConfig.COPY, lock: Lock.ZZ, red: ["copyRed", Dot.COPY] },
  btnPlay: { view: ViewConfig.LILIAN, lock: Lock.LL, red: ["playRed", Dot.MAIN_LIST_PLAY, Dot.TASK] },
  btnPass: { view: ViewConfig.PASS, lock: Lock.YTTX, red: ["passRed", Dot.PASS] },
};

/** The home screen's own buttons: what they open, whether they are grey, and their red marks. */
export class HomeDoors extends BaseComponent {
  private buttons = new Map<string, Node>();
  private marks = new Map<string, Node>();

  override onLoad() {
    for (const [name, door] of Object.entries(DOORS)) {
      const button = this.node.seek(name)!;
      this.buttons.set(name, button);
      this.marks.set(name, this.node.seek(door.red[0])!);
      button.getComponent(Button)?.onClick(() => open(door));
    }
  }

  override onEnable() {
    hear(this, this.redraw, EventConfig.FUNC_OPEN);
  }

  /** Greys what is still locked. The chat is not there at all before it is open. */
  redraw() {
    for (const [name, door] of Object.entries(DOORS)) {
      if (!door.lock) continue;
      const button = this.buttons.get(name)!;
      NodeUtils.setGray(button, isLocked(door));
      const padlock = button.find("padlock");
      if (padlock) padlock.active = isLocked(door);
      showDot(this.marks.get(name)!, ...dotsOf(door));
    }
    this.buttons.get("btnChat")!.active = !openLock(Lock.LT);
  }

  /** Shows or hides the red mark that belongs to this dot, if one does. */
  updateRed(path: string) {
    for (const [name, door] of Object.entries(DOORS))
      if (door.red.includes(path)) showDot(this.marks.get(name)!, ...dotsOf(door));
  }
}

const isLocked = ({ lock }: Door) => lock !== undefined && openLock(lock) !== "";

const dotsOf = (door: Door) => (isLocked(door) ? [] : door.red.slice(1));

function open({ view, lock }: Door) {
  playClick();
  if (!view) JumpViewUtils.gotoLegion();
  else if (!lock || !saysLocked(lock)) openView(view);
}
