import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** A value with its name. */
export interface LabelLine {
  name: string;
  num: string;
  /** Of both; white without. */
  color?: string;
  /** The difference to another value: an arrow points up above 0 and down below. */
  arrawNum?: number;
  /** Letters without outline. */
  isUnLine?: boolean;
  /** Larger letters. */
  isMa?: boolean;
}

/** Shows a value with its name, and an arrow when it is another one than before. */
export class BoxLabelItem extends ListItem {
  @BindView(Label) private aName!: Label;
  @BindView(Label) private aNum!: Label;
  @BindView(SpriteExtends) private arraw!: SpriteExtends;

  /** Fills the line. */
  updateDate({ name, num, color = "#FFFFFF", arrawNum = 0, isUnLine, isMa }: LabelLine) {
    const letters = { color, outline: isUnLine ? 0 : 3, size: isMa ? 30 : 24 };
    Object.assign(this.aName, letters, { text: name });
    Object.assign(this.aNum, letters, { text: num });
    this.arraw.node.active = arrawNum !== 0;
    this.arraw.loadSpriteFrame(arrawNum > 0 ? "icon_sign_up02" : "icon_sign_down02", UrlConfig.COMMON_ATLAS);
  }
}

/** Fills the `BoxLabelItem`s below a node, in their order. */
export function showLines(holder: Node, lines: LabelLine[]): void {
  for (const [i, line] of lines.entries()) holder.children[i].getComponent(BoxLabelItem)?.updateDate(line);
}
