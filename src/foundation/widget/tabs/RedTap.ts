import type { Node } from "@/engine/Node";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** Base of the tabs whose red dot follows a path of the red-dot tree. */
export abstract class RedTap extends ListItem {
  @BindView() protected red!: Node;

  private redPath = "";

  /** Lets the red dot show this path from now on; an empty one changes nothing. */
  bindRed(path: string) {
    if (!path) return;
    if (path === this.redPath) {
      this.paintRed();
      return;
    }
    const key = this.constructor.name;
    if (this.redPath) this.deleteCb(this.redPath, key);
    this.redPath = path;
    this.setRedCb(path, key, this.paintRed);
  }

  private paintRed() {
    this.red.active = RedDotManager.Instance.isRedDot(this.redPath);
  }
}
