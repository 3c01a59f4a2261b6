import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { LegionExaminItem } from "./LegionExaminItem";
import { List } from "./List";

/** Something to choose from a selector. */
export interface SelectOption {
  str: string;
  color?: string;
  /** What opens the option: 1 the forge's level, 2 the layer of talents. */
  lockType?: number;
  /** The level or layer that is needed. */
  lock?: number;
}

/** How far the player has come in one kind of lock, and what is said when that is not far enough. */
interface SelectLock {
  reached: () => number;
  refusal: (needed: number) => string;
}

/** Most options that show without scrolling. */
const MOST = 9;
/** Room between the list and the edge of its panel, and between that and the edge of the screen. */
const PADDING = 10;

/** Shows the choice made, and unfolds a list of all choices when it is touched. */
export class PageSelectView extends BaseComponent {
  /** By `lockType`; the features that keep the levels put them in. */
  static readonly locks: Record<number, SelectLock> = {};

  @BindView(Button) private btnSelect!: Button;
  @BindView(Label) private lblSelect!: Label;
  @BindView() private arrow!: Node;
  @BindView() private panel!: Node;
  @BindView(List) private listOptions!: List;

  private options: SelectOption[] = [];
  private select: (index: number) => void = () => {};
  private page: Node | undefined;

  override onLoad() {
    const { listOptions } = this;
    listOptions.repeatEventSingle = true;
    listOptions.setRenderHandler(this, (row, index) => {
      const { str, color } = this.options[index];
      row.getComponent(LegionExaminItem)?.updateData({ name: str, color });
    });
    listOptions.setSelectHandler(this, (_, index) => this.choose(index));
    this.setArrow(false);
  }

  /** Sets what hears of a choice. The page is a node behind all selectors, which folds them when it is touched. */
  setSelectHandler(target: object, handler: (index: number) => void, page?: Node) {
    this.select = handler.bind(target);
    this.page = page;
  }

  /** Shows these options with one of them chosen; nobody is told. */
  setInfos(options: SelectOption[], selected: number) {
    this.options = options;
    this.show(selected);
    this.listOptions.numItems = options.length;
  }

  /** Unfolds the list, or folds it. */
  setArrow(open: boolean) {
    const { node, page, panel, listOptions } = this;
    const { height = 0 } = listOptions.tmpPrefab.root.settings;
    panel.height = height * Math.min(MOST, this.options.length) + 2 * PADDING;
    this.arrow.angle = open ? 180 : 0;
    panel.active = open;
    if (page) page.active = open;
    // On the page it covers the selectors below its own.
    const ground = open && page ? page : node;
    const half = node.height / 2;
    // Near the lower end of the screen it unfolds upwards.
    const { y: foot } = node.toWorld({ x: 0, y: -half - panel.height });
    const hasRoom = foot > engine.scene.worldBox.y + PADDING;
    const place = node.toNode(ground, { x: 0, y: hasRoom ? -half : half + panel.height });
    ground.addChild(panel);
    panel.position = place;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnSelect) return;
    playClick();
    this.setArrow(!this.panel.active);
  }

  private choose(index: number) {
    const { lockType = 0, lock = 0 } = this.options[index];
    const kind = PageSelectView.locks[lockType];
    if (kind && kind.reached() < lock) {
      showTips(kind.refusal(lock));
      return;
    }
    this.show(index);
    this.setArrow(false);
    this.select(index);
  }

  private show(index: number) {
    const { str = "", color = "#FFFFFF" } = this.options[index] ?? {};
    this.lblSelect.text = str;
    this.lblSelect.color = color;
  }
}
