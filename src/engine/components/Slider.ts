import { Component } from "../Component";
import { Signal } from "../Signal";
import type { Touch } from "../touch/Touch";

/** A share that a finger chooses along the node's width; its children "handle" and "fill" follow. */
export class Slider extends Component {
  /** At each movement of the finger, after `value` changed; a handler may write a better value back. */
  readonly slide = new Signal<[Slider]>(this, "slide");
  /** When the finger lets go, or something took it away. */
  readonly release = new Signal<[Slider]>(this, "release");

  /** Units of the node beyond either end of the handle's way: there its outer half can be taken, too. */
  margin = 0;

  private share = 0;

  /** 0 to 1 from left to right. Setting it moves the handle and tells nobody. */
  get value() {
    return this.share;
  }
  set value(value: number) {
    this.share = Math.max(0, Math.min(1, value || 0));
    this.place();
  }

  override onEnable() {
    const { touch } = this.node;
    touch.on("start", this.follow, this);
    touch.on("move", this.drag, this, true);
    touch.on("end", this.letGo, this);
    touch.on("cancel", this.letGo, this);
    this.place();
  }

  override onDisable() {
    this.node.touch.offOwner(this);
  }

  override onResize() {
    this.place();
  }

  private get way() {
    const { x, width } = this.node.box;
    return { x: x + this.margin, width: width - 2 * this.margin };
  }

  private place() {
    if (!this.node) return;
    const { x, width } = this.way;
    const [handle, fill] = [this.node.find("handle"), this.node.find("fill")];
    if (handle) handle.x = x + this.share * width;
    if (fill) fill.width = x + this.share * width - fill.x;
  }

  private follow(touch: Touch) {
    const { x, width } = this.way;
    this.value = (this.node.toLocal(touch.point).x - x) / width;
    this.slide.tell(this);
  }

  /** Whoever takes hold of it as soon as it comes means it, but a tap that came too early does not. */
  private drag(touch: Touch) {
    if (!touch.isBlind || !touch.isTap) this.follow(touch);
  }

  private letGo() {
    this.release.tell(this);
  }
}
