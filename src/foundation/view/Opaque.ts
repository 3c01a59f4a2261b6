import { Component } from "@/engine/Component";
import type { Node } from "@/engine/Node";

/** For a full screen through which nothing shows: the screens below it are not drawn while it is there. */
export class Opaque extends Component {
  private hidden: readonly Node[] = [];

  /** On each frame, since a screen from below may be shown again and so come to the top. */
  override update() {
    const { parent, siblingIndex } = this.node;
    if (siblingIndex !== this.hidden.length) this.hide(parent?.children.slice(0, siblingIndex) ?? []);
  }

  override onDisable() {
    this.hide([]);
  }

  private hide(screens: readonly Node[]) {
    for (const screen of this.hidden) if (screen.isValid) screen.renderable = true;
    for (const screen of screens) screen.renderable = false;
    this.hidden = screens;
  }
}
