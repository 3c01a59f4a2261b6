import { Edges } from "@/engine/components/Edges";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { VIEW_LAYER } from "@/foundation/config/ViewConfig";

/** The nodes that views lie on; each covers those made before it. */
export class ViewLayers {
  /** The scene's node that holds everything of the game. */
  readonly canvas = engine.scene.find("Canvas") ?? fill(engine.scene, "Canvas");
  readonly content = fill(this.canvas, "content");
  readonly dialog = fill(this.canvas, "dialog");
  readonly boxVs = fill(this.canvas, "boxVs");
  readonly guide = fill(this.canvas, "guide");
  readonly loading = fill(this.canvas, "loading");
  readonly tips = fill(this.canvas, "tips");
  readonly force = fill(this.canvas, "force");

  /** The node for a layer of the registry; the content layer for everything else. */
  get(layer = VIEW_LAYER.CONTENT): Node {
    const nodes: Partial<Record<VIEW_LAYER, Node>> = {
      [VIEW_LAYER.DIALOG]: this.dialog,
      [VIEW_LAYER.LOADING]: this.loading,
      [VIEW_LAYER.TIPS]: this.tips,
      [VIEW_LAYER.BOX_VS]: this.boxVs,
    };
    return nodes[layer] ?? this.content;
  }
}

/** A new node that is always as large as its parent. */
export function fill(parent: Node, name: string, index?: number): Node {
  const node = new Node(name);
  node.addComponent(Edges, { left: 0, right: 0, top: 0, bottom: 0 });
  return parent.addChild(node, index);
}
