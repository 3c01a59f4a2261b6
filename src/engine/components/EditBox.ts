import { Component } from "../Component";
import { engine } from "../Engine";
import { Node } from "../Node";
import { Signal } from "../Signal";
import { shown } from "../shown";
import type { Touch } from "../touch/Touch";
import { fonts } from "./fonts";
import { Label } from "./Label";
import { type Measure, withinLimit } from "./lengthLimit";
import { Mask } from "./Mask";

type Field = HTMLInputElement | HTMLTextAreaElement;

/**
 * A text that the player writes. While it is written, a field of the page lies over the box, since only that brings up
 * keyboards and the input methods for Chinese; otherwise the text is drawn like any other.
 */
export class EditBox extends Component {
  /** Those in which the player writes, or has written something that he may still want to send. */
  static readonly drafts = new Set<EditBox>();

  /** The one in which the player writes now. */
  static get written() {
    return [...EditBox.drafts].find(({ field }) => field);
  }

  @shown accessor text = "";
  /** Shown in place of no text. */
  @shown accessor placeholder = "";
  /** How long the text may become; 0 allows any length. */
  limit = 0;
  /** What a character counts towards the limit. */
  measure: Measure = () => 1;
  /** Whether the text may have several lines. */
  multiline = false;
  /** Whether it only says what the player looks for: that is no draft. */
  isSearch = false;
  /** Height of the letters. */
  @shown accessor size = 26;
  @shown accessor color = "#3A2918";
  @shown accessor placeholderColor = "#8C7B62";
  /** Behind the text while a keyboard pushes the field away from its box. */
  paper = "#F4E9CF";
  /** Units between the box and its text. */
  padding = 14;
  /** What may stand here of a text: the player sees it while he writes. */
  clean = (text: string) => text;
  /** When the player has finished writing. */
  readonly ended = new Signal<[EditBox]>(this, "end of editing");

  private field: Field | undefined;
  private label!: Label;

  /** Begins to write, as after a tap. */
  focus() {
    if (this.field || typeof document === "undefined") return;
    const field = document.createElement(this.multiline ? "textarea" : "input");
    this.field = field;
    EditBox.drafts.add(this);
    field.value = this.text;
    field.placeholder = this.placeholder;
    field.enterKeyHint = this.multiline ? "enter" : "done";
    // A telephone would begin accounts and gift codes with a capital letter.
    field.autocapitalize = "none";
    field.addEventListener("input", (event) => {
      // What an input method composes is no text yet: cutting it would confuse the method.
      if (!(event instanceof InputEvent && event.isComposing)) this.take(field);
    });
    field.addEventListener("compositionend", () => this.takeAll(field));
    field.addEventListener("blur", () => this.finish());
    addEventListener("pointerup", this.leave, true);
    field.addEventListener("keydown", (event) => {
      if (event instanceof KeyboardEvent && event.key === "Enter" && !event.isComposing && !this.multiline)
        this.blur();
    });
    this.cover();
    document.body.append(field);
    field.focus();
    this.label.node.active = false;
  }

  /** Ends the writing and takes the keyboard away. */
  blur() {
    this.field?.blur();
  }

  changed() {
    if (this.field) this.correct(this.field);
    else if (!this.text) EditBox.drafts.delete(this);
    if (this.stage.loaded) this.draw();
  }

  override onLoad() {
    const words = this.node.addChild(new Node("words"));
    words.addComponent(Mask);
    this.label = words.addChild(new Node("label")).addComponent(Label, { align: "left" });
    this.draw();
  }

  override onEnable() {
    this.node.touch.on("end", this.tap, this);
  }

  override onDisable() {
    this.node.touch.offOwner(this);
    this.blur();
    EditBox.drafts.delete(this);
  }

  override onResize() {
    if (this.stage.loaded) this.draw();
  }

  override update() {
    if (this.field) this.cover();
  }

  private tap(touch: Touch) {
    if (touch.inside) this.focus();
  }

  /**
   * A finger lifts, and the game has yet to hear of it: whoever presses something means the words that he sees, but the page
   * itself ends the writing only after that. Who swipes over a list presses nothing and writes on.
   */
  private leave = ({ pointerId }: PointerEvent) => {
    const finger = engine.touches.down.find(({ id }) => id === pointerId);
    if (finger?.target?.touch.hears("end")) this.blur();
  };

  /** Takes also what was still being composed. Who has yet to see what the limit leaves of it presses nothing before. */
  private takeAll(field: Field) {
    const { value } = field;
    this.take(field);
    if (this.text !== value) engine.touches.ground.change();
  }

  private take(field: Field) {
    const { value, selectionEnd } = field;
    const caret = selectionEnd ?? value.length;
    const { text, limit, measure } = this;
    this.text = this.clean(limit ? withinLimit(value, caret, text, limit, measure) : value);
    this.correct(field);
  }

  /** Shows in the field what the text is; whoever writes in its middle goes on there. */
  private correct(field: Field) {
    if (field.value === this.text) return;
    const behind = field.value.length - (field.selectionEnd ?? 0);
    field.value = this.text;
    const caret = Math.max(0, this.text.length - behind);
    field.setSelectionRange(caret, caret);
  }

  private finish() {
    const { field } = this;
    if (!field) return;
    this.takeAll(field);
    this.field = undefined;
    removeEventListener("pointerup", this.leave, true);
    if (!this.text || this.isSearch) EditBox.drafts.delete(this);
    field.remove();
    this.label.node.active = true;
    this.ended.tell(this);
  }

  private draw() {
    const { label, node, padding, multiline } = this;
    const { x, y, width, height } = node.box;
    const inner = { width: width - 2 * padding, height: height - (multiline ? 2 * padding : 0) };
    const words = label.node.parent!;
    words.resize(inner.width, inner.height);
    words.position = { x: x + width / 2, y: y + height / 2 };
    label.text = this.text || this.placeholder;
    label.color = this.text ? this.color : this.placeholderColor;
    label.size = this.size;
    label.wrap = multiline ? inner.width : 0;
    label.node.setAnchor(0, multiline ? 1 : 0.5);
    label.node.position = { x: -inner.width / 2, y: multiline ? inner.height / 2 : 0 };
  }

  /** Lays the field over the box, or above the keyboard if that hides the box. */
  private cover() {
    const { field, node, padding } = this;
    const box = node.worldBox;
    const [left, top, width, height] = engine.screen.toPage(box);
    const view = window.visualViewport;
    const lowest = (view ? view.offsetTop + view.height : window.innerHeight) - height;
    const lifted = top > lowest;
    // Letters in design units, scaled as a whole: telephones zoom into fields with small letters.
    const scale = width / node.width;
    Object.assign(field!.style, {
      position: "fixed",
      left: `${left}px`,
      top: `${Math.min(top, lowest)}px`,
      width: `${node.width}px`,
      height: `${height / scale}px`,
      transform: `scale(${scale})`,
      transformOrigin: "0 0",
      boxSizing: "border-box",
      margin: "0",
      border: "0",
      outline: "0",
      resize: "none",
      borderRadius: "0",
      padding: this.multiline ? `${padding}px` : `0 ${padding}px`,
      background: lifted ? this.paper : "transparent",
      color: this.color,
      font: `500 ${this.size}px/1.35 ${fonts.body.join()}`,
    });
  }
}
