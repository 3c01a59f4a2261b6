import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { tapLetters } from "./tapLetters";

/** A tab with a caption. */
export class CommonGameTap extends ListItem {
  @BindView(Label) private caption!: Label;
  @BindView() private plate!: Node;
  @BindView() private line!: Node;
  /** The red dot; owners show and hide it. */
  @BindView() red!: Node;

  /** Shrinks a caption that is wider than the tab; switched off, it keeps its size. */
  adaptiveSize = true;

  /** Fills the tab; `separator` draws the line to the next one, `width` is the tab's own. */
  updateData(caption: string, separator: boolean, width: number, dot?: string) {
    this.node.width = width;
    this.line.active = separator;
    showDot(this.red, dot);
    this.caption.fit = this.adaptiveSize ? width - 16 : 0;
    this.caption.text = caption;
  }

  /** Shows the tab as the chosen one, or as one of the others. */
  override itemChoose(chosen: boolean) {
    this.plate.active = chosen;
    Object.assign(this.caption, tapLetters(chosen));
  }
}
