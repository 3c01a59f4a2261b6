import { Component } from "../Component";
import { Signal } from "../Signal";
import { shown } from "../shown";
import type { Touch } from "../touch/Touch";

/** A choice that each tap turns round; its child "tick" shows while it is on. */
export class Toggle extends Component {
  /** Whether it is on. Setting it tells nobody, so that a handler may take a tap back. */
  @shown accessor checked = false;
  /** After a tap. */
  readonly change = new Signal<[Toggle]>(this, "change");

  changed() {
    const tick = this.node?.find("tick");
    if (tick) tick.active = this.checked;
  }

  override onLoad() {
    this.changed();
  }

  override onEnable() {
    const { touch } = this.node;
    touch.on("end", this.tap, this);
  }

  override onDisable() {
    this.node.touch.offOwner(this);
  }

  private tap(touch: Touch) {
    // The thumb that holds the phone may lie on its words.
    if (!touch.inside || !touch.isTap) return;
    this.checked = !this.checked;
    this.change.tell(this);
  }
}
