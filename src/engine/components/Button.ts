import { Component } from "../Component";
import { engine } from "../Engine";
import { Signal } from "../Signal";
import type { Touch } from "../touch/Touch";
import { type Ease, ease, stopTweens, tween } from "../tween";
import { Label } from "./Label";
import { Sprite } from "./Sprite";

/** Share of its size that a pressed button gives way. */
const GIVE = 0.06;
/** What may run on a button while the finger comes: counts, gains and clocks, and prices unless they rise. */
const NUMBERS = /[\d.,:/%+万亿]+/g;

/**
 * Something to press: its touch begins and ends on the node. A button that cannot be pressed lets touches through. One
 * that has just come, or says something else than before, takes a moment until it can be pressed; so does what lay below
 * one that has gone.
 */
export class Button extends Component {
  /** Whether it can be pressed; looking grey is a matter of its pictures. */
  interactable = true;
  /** Whether it lies round or behind something else: no scroll that begins on it presses it, nor a thumb that rests there. */
  isVeil = false;
  /** Picture while pressed; without one the whole node gives way a little. */
  pressedPicture = "";

  private readonly clicked = new Signal<[Button]>(this, "click");
  private finger: Touch | undefined;
  private restPicture = "";
  /** What is written on it, what was before this moment, and when that changed. */
  private words = "";
  private seen = "";
  private readAt = Number.NEGATIVE_INFINITY;
  /** When it was hidden. */
  private leftAt = Number.NEGATIVE_INFINITY;

  /** Hears presses. `first` puts the handler in front of those already there. */
  onClick(handler: (button: Button) => void, owner?: object, first = false) {
    this.clicked.on(handler, owner, first);
  }

  offClick(handler: (button: Button) => void, owner?: object) {
    this.clicked.off(handler, owner);
  }

  override onEnable() {
    const { touch } = this.node;
    touch.on("start", this.press, this);
    touch.on("end", this.release, this);
    touch.on("cancel", this.rise, this);
    this.read();
    // Whoever fills a screen anew hides and shows its buttons at once, which nobody sees.
    if (engine.touches.ground.time !== this.leftAt) engine.touches.ground.renew(this.node);
  }

  override onDisable() {
    this.node.touch.offOwner(this);
    this.rise();
    this.leftAt = engine.touches.ground.time;
    engine.touches.ground.leave(this.node);
  }

  override onChildren() {
    if (this.stage.running) this.read();
  }

  /** Presses the button as a finger would. */
  click() {
    if (this.interactable) this.clicked.tell(this);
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
    node.touch.pressedSize = after;
  }

  private _depth = 0;

  private read() {
    const labels = this.node.getComponentsInChildren(Label).filter(({ node }) => node.activeInHierarchy);
    const words = labels.map(({ text }) => text.replace(NUMBERS, "")).join();
    if (words === this.words) return;
    const { ground } = engine.touches;
    // Whoever fills it anew may take away a word and bring it back at once, which nobody sees.
    if (ground.time !== this.readAt) this.seen = this.words;
    this.readAt = ground.time;
    this.words = words;
    const { seen } = this;
    ground.renew(this.node, () => this.words !== seen);
  }

  private press(touch: Touch) {
    if (!this.interactable) {
      touch.pass();
      return;
    }
    // A second finger on the same button presses nothing more.
    if (this.finger && !this.finger.over) return;
    this.finger = touch;
    const sprite = this.getComponent(Sprite);
    if (this.pressedPicture && sprite) {
      this.restPicture = sprite.picture;
      sprite.picture = this.pressedPicture;
    } else this.sink(1, 0.06, ease.quadOut);
  }

  private release(touch: Touch) {
    if (touch !== this.finger) return;
    const isMeant = touch.inside && (touch.isTap || !this.isVeil);
    this.rise();
    if (isMeant) this.click();
  }

  private rise() {
    const sprite = this.getComponent(Sprite);
    if (this.restPicture && sprite?.picture === this.pressedPicture) sprite.picture = this.restPicture;
    this.restPicture = "";
    // Also after a tap so short that it has not yet given way: it has begun to.
    if (this.finger) this.sink(0, 0.12, ease.backOut);
  }

  private sink(depth: number, seconds: number, easing: Ease) {
    stopTweens(this);
    if (this.stage.running) tween<Button>(this).to(seconds, { depth }, easing).start();
    else this.depth = depth;
  }
}
