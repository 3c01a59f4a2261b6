import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { placeBeside } from "./placeBeside";

/** An explanation, and what it stands beside: a node, or a point in the space of the tips layer. */
export interface BuffTipParams {
  /** Rich text. */
  desc: string;
  /** The explanation as plain text. */
  tempDesc?: string;
  clickNode?: Node;
  pos?: Point;
  /** How far it is moved away from there. */
  x?: number;
  y?: number;
}

/** Room between the text and the panel's edge. */
const PADDING = 24;

/** Explains a term or an attribute beside the place that was touched; the next touch takes it away. */
export class BuffTipView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView() private panel!: Node;
  @BindView(RichText) private desc!: RichText;

  override initView(entry: ViewInfo, params: BuffTipParams) {
    super.initView(entry, params);
    const { desc, clickNode, pos = clickNode?.toNode(this.node), x = 0, y = 0 } = params;
    this.desc.text = desc;
    const { textWidth, textHeight } = this.desc;
    this.panel.resize(textWidth + 2 * PADDING, textHeight + 2 * PADDING);
    const { x: left = 0, y: low = 0 } = pos ?? {};
    placeBeside(this.panel, { x: left + x, y: low + y }, 0);
  }

  override onClickHandler(button: Button) {
    if (button === this.btnClose) this.closeView();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    BUFF_TIP: BuffTipView;
  }
}
