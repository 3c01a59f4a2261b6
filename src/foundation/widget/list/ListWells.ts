import { Component } from "@/engine/Component";
import { Sprite } from "@/engine/components/Sprite";
import { build, node, use } from "@/engine/layout";
import { List } from "./List";
import { ListLayout } from "./ListLayout";
import { sizeOf } from "./ListRows";

/** Empty wells in the places of a list that no row takes: to the end of its last line, and of its window. */
export class ListWells extends Component {
  /** Path of a well's picture. */
  picture = "";

  /** What the wells were laid out for. */
  private laid = "";

  override update() {
    const view = this.node.parent!;
    const list = view.parent!.getComponent(List)!;
    this.node.position = list.content.position;
    const state = `${list.numItems} ${view.width} ${view.height}`;
    if (state !== this.laid) this.lay(list, view.width, view.height);
    this.laid = state;
  }

  private lay(list: List, width: number, height: number) {
    this.node.destroyChildren();
    const { numItems, columnGap, lineGap, leftGap, topGap, lackCenter } = list;
    // An empty list says in words that it is empty.
    if (!numItems) return;
    const size = sizeOf((list.itemRender ?? list.tmpPrefab).root.settings);
    const fitting = (room: number, length: number, gap: number) =>
      Math.floor((room + gap + 0.01) / (length + gap));
    const columns = Math.max(1, fitting(width - leftGap, size.width, columnGap));
    const lines = Math.max(Math.ceil(numItems / columns), fitting(height - topGap, size.height, lineGap));
    const rules = {
      horizontal: false,
      window: { width, height },
      columnGap,
      lineGap,
      leftGap,
      topGap,
      lackCenter,
    };
    const layout = new ListLayout(Array(columns * lines).fill(size), rules);
    for (let i = numItems; i < columns * lines; i++) {
      const { x, y } = layout.place(i);
      const place = { x, y: -y, anchorX: 0, anchorY: 1, ...size };
      this.node.addChild(build(node("well", place, use(Sprite, { picture: this.picture }))));
    }
  }
}
