import type { Node } from "@/engine/Node";
import { persist } from "@/engine/persist";
import { ResLoader } from "@/foundation/service/ResLoader";
import { ViewManager } from "@/foundation/view/ViewManager";

/** Takes all touches while a guide has nothing to press. */
export class GuideCover {
  private isWanted = false;
  private node: Node | undefined;

  /** Covers the screen as soon as the cover has loaded. */
  put() {
    if (this.isWanted) return;
    this.isWanted = true;
    console.log("---------initMask----mask----");
    persist(() => ResLoader.fetch(null, "guide/guide_mask_view", "prefab")).then((layout) => {
      if (this.isWanted) this.node ??= ViewManager.Instance.guideNode.addChild(layout.create(), 0);
    });
  }

  /** Takes it away. */
  lift() {
    if (!this.isWanted) return;
    this.isWanted = false;
    console.log("---------removeMask----mask----");
    this.node?.destroy();
    this.node = undefined;
  }
}
