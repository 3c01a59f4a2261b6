import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { MineCategory, type MineType } from "@/pve/mine/MineConst";
import type { MineInfo } from "@/pve/mine/protocol";
import { MineItem1 } from "./MineItem1";

/** The six lanes of an area, each with its tunnel and its cart. */
export class MineLanes extends BaseComponent {
  @BindView() private tunnels!: Node;
  @BindView() private lineArea!: Node;
  @BindView() private ownerArea!: Node;
  @BindView() private robberArea!: Node;
  @BindView() private publicNode!: Node;

  /** Layout of a group of miners. */
  actor!: Prefab;

  private get points() {
    return this.publicNode.getComponentsInChildren(MineItem1);
  }

  /** Shows the public points of an area. */
  show({ publicMines, ownerOneId: ownId }: MineInfo, type: MineType) {
    const { lineArea, ownerArea, robberArea, actor } = this;
    this.points.forEach((point, idx) => {
      const info = publicMines[idx];
      if (!info) return;
      // A cart finds its parts when it first shows.
      point.node.active = true;
      point.updateData(
        { type, category: MineCategory.PUBLIC, ownId, idx, info },
        { lineArea, ownerArea, robberArea, actor },
      );
      const tunnel = this.tunnels.children[idx].getComponent(SpriteExtends);
      tunnel?.loadSpriteFrame(info.robNum && !info.isEnd ? "tunnel_robbed" : "tunnel", UrlConfig.MINE_ATLAS);
    });
  }

  /** Takes all carts away, until an area is shown. */
  clear() {
    for (const point of this.points) if (point.info) point.clear();
  }

  /** Lets the new points flash. */
  playEft() {
    for (const point of this.points) point.playEft();
  }
}
