import { Component } from "@/engine/Component";

/** Keeps a popup as high as its child "body" and what lies above and below that. */
export class FitToBody extends Component {
  /** Units of the popup that are not its body. */
  around = 0;

  override onEnable() {
    this.onChildren();
  }

  override onChildren() {
    const body = this.node.find("body");
    if (body) this.node.height = body.height + this.around;
  }
}
