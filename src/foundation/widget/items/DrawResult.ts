import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { tintOf } from "@/foundation/kit/colors";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ItemBase } from "./ItemBase";

/** The room of one cell with its name. */
const PLACE = { width: 150, height: 176 };
/** Quality from which a cell has rays. */
const SHINING = 5;
/** Seconds in which a cell pops in. */
const POP = 0.2;

/** What a draw has brought: cells that come one after another, in lines whose short last one stands in the middle. */
export class DrawResult extends BaseComponent {
  @BindView(CellRack) private cells!: CellRack;

  /** Cells in a line; more of them, and smaller ones, when the node cannot hold all lines. */
  columns = 4;
  /** Seconds between two cells. */
  pace = 0.08;

  private onShown: (() => void) | undefined;

  /** Whether cells are still to come. */
  get isRevealing() {
    return this.onShown !== undefined;
  }

  /** Shows these items in place of those before; `onShown` is called once, when the last one stands. */
  show(items: readonly ItemAmount[], onShown = () => {}) {
    const { columns, scale } = this.fit(items.length);
    const lines = Math.ceil(items.length / columns);
    this.cells.node.scale = scale;
    this.cells.show(items, (cell, item, i) => {
      const line = Math.floor(i / columns);
      const inLine = Math.min(columns, items.length - line * columns);
      cell.x = ((i % columns) - (inLine - 1) / 2) * PLACE.width;
      cell.y = ((lines - 1) / 2 - line) * PLACE.height;
      fill(cell, item);
      popIn(cell, i * this.pace);
    });
    this.onShown = onShown;
    this.unschedule(this.finish);
    this.scheduleOnce(this.finish, items.length * this.pace + POP);
  }

  /** Lets all cells stand at once, for a player who will not wait. */
  readonly finish = () => {
    const { onShown } = this;
    this.onShown = undefined;
    this.unschedule(this.finish);
    this.cells.node.children.forEach(standStill);
    engine.touches.ground.reveal();
    onShown?.();
  };

  private fit(count: number) {
    const { width, height } = this.node;
    for (let { columns } = this; ; columns++) {
      const scale = Math.min(1, width / (columns * PLACE.width));
      if (columns >= count || Math.ceil(count / columns) * PLACE.height * scale <= height)
        return { columns, scale };
    }
  }
}

function fill(cell: Node, { id, amount }: ItemAmount) {
  const item = cell.getComponentInChildren(ItemBase)!;
  item.updateData(id, amount, true, false, true, false, true);
  const quality = item.item?.quality ?? 0;
  const rays = cell.find("rays")!;
  rays.active = quality >= SHINING;
  if (rays.active) rays.tint = tintOf(getQualityColor(quality));
}

/** Ends the appearing of a gained thing. */
export function standStill(cell: Node) {
  stopTweens(cell);
  Object.assign(cell, { scale: 1, opacity: 255 });
}

/** Lets a gained thing appear after so many seconds. */
export function popIn(cell: Node, delay: number) {
  stopTweens(cell);
  Object.assign(cell, { scale: 0.6, opacity: 0 });
  tween(cell)
    .delay(delay)
    .to(POP, { scale: 1 }, ease.backOut, (share) => {
      cell.opacity = 255 * Math.min(1, share * 3);
    })
    .start();
}
