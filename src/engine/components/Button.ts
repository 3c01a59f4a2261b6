import { Component } from "../Component";
import type { Touch } from "../touch/Touch";
import { type Ease, ease, stopTweens, tween } from "../tween";
import { Sprite } from "./Sprite";

/** Share of its size that a pressed button gives way. */
const GIVE = 0.06;

type ClickHandler = (button: Button) => void;

/** Something to press: its touch begins and ends on the node. A button that cannot be pressed lets touches through. */
export class Button extends Component {
  /** Whether it can be pressed; looking grey is a matter of its pictures. */
  interactable = true;
  /** Picture while pressed; without one the whole node gives way a little. */
  pressedPicture = "";

  private listeners: { handler: ClickHandler; owner: object | undefined }[] = [];
  private restPicture = "";

  /** Hears presses. `first` puts the handler in front of those already there. */
  onClick(handler: ClickHandler, owner?: object, first = false) {
    this.listeners.splice(first ? 0 : this.listeners.length, 0, { handler, owner });
  }

  offClick(handler: ClickHandler, owner?: object) {
    this.listeners = this.listeners.filter((one) => one.handler !== handler || one.owner !== owner);
  }

  override onEnable() {
    const { touch } = this.node;
    touch.on("start", this.press, this);
    touch.on("end", this.release, this);
    touch.on("cancel", this.rise, this);
  }

  override onDisable() {
    this.node.touch.offOwner(this);
    this.rise();
  }

  /** Presses the button as a finger would. */
  click() {
    for (const { handler, owner } of [...this.listeners]) {
      try {
        handler.call(owner, this);
      } catch (error) {
        console.error(`[engine] click at ${this.node.path}:`, error);
      }
    }
  }

  /** @internal How far it gives way under the finger, 0 to 1. */
  get depth() {
    return this._depth;
  }
  set depth(value: number) {
    const { node } = this;
    const before = 1 - this._depth * GIVE;
    this._depth = value;
    const after = 1 - value * GIVE;
    node.scaleX *= after / before;
    node.scaleY *= after / before;
  }

  private _depth = 0;

  private press(touch: Touch) {
    if (!this.interactable) {
      touch.pass();
      return;
    }
    const sprite = this.getComponent(Sprite);
    if (this.pressedPicture && sprite) {
      this.restPicture = sprite.picture;
      sprite.picture = this.pressedPicture;
    } else this.sink(1, 0.06, ease.quadOut);
  }

  private release(touch: Touch) {
    this.rise();
    if (touch.inside && this.interactable) this.click();
  }

  private rise() {
    const sprite = this.getComponent(Sprite);
    if (this.restPicture && sprite?.picture === this.pressedPicture) sprite.picture = this.restPicture;
    this.restPicture = "";
    if (this._depth > 0) this.sink(0, 0.12, ease.backOut);
  }

  private sink(depth: number, seconds: number, easing: Ease) {
    stopTweens(this);
    if (this.stage.running) tween<Button>(this).to(seconds, { depth }, easing).start();
    else this.depth = depth;
  }
}
