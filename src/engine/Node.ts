import { type ContainerChild, ViewContainer } from "pixi.js";
import type { Component, ComponentClass } from "./Component";
import { Body } from "./drawing/Body";
import { type Shade, shade } from "./drawing/shading";
import { engine } from "./Engine";
import type { Point, Rect } from "./geometry";
import { Touchable } from "./touch/Touchable";

const DEGREES = 180 / Math.PI;

/**
 * One thing on the screen: a place, a size, what it can do (components) and what hangs on it (children). The only way
 * to the drawing library: positions count from the parent's anchor point with y up, and turn into the library's
 * y-down here and nowhere else.
 */
export class Node {
  /** Nodes created and not destroyed. */
  static count = 0;

  /** @internal What is drawn: first the pictures of this node's components, then its children. */
  readonly container = new Body();
  /** @internal In the order in which they were added. */
  readonly components: Component[] = [];
  /** What hears touches on this node. */
  readonly touch = new Touchable(this);

  /** Whether touches outside its box miss everything below it, as on a masked list. */
  clips = false;

  /** @internal Whether this node and all above it are active and part of the scene; written by the life cycle. */
  activeInHierarchy = false;

  private _parent: Node | undefined;
  private _children: Node[] = [];
  private _active = true;
  private _renderable = true;
  private valid = true;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private skins = 0;

  constructor(public name = "") {
    Node.count++;
  }

  // ---- where it is -------------------------------------------------------------------------------------------------

  get x() {
    return this.container.position.x;
  }
  set x(value: number) {
    this.container.position.x = value;
  }

  get y() {
    return -this.container.position.y;
  }
  set y(value: number) {
    this.container.position.y = -value;
  }

  /** A copy: writing to it moves nothing. */
  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position({ x, y }: Point) {
    this.container.position.set(x, -y);
  }

  /** Degrees, counter-clockwise. */
  get angle() {
    return -this.container.rotation * DEGREES;
  }
  set angle(value: number) {
    this.container.rotation = -value / DEGREES;
  }

  /** Negative values mirror. */
  get scaleX() {
    return this.container.scale.x;
  }
  set scaleX(value: number) {
    this.container.scale.x = value;
  }

  get scaleY() {
    return this.container.scale.y;
  }
  set scaleY(value: number) {
    this.container.scale.y = value;
  }

  /** Both scales at once; reads the horizontal one. */
  get scale() {
    return this.container.scale.x;
  }
  set scale(value: number) {
    this.container.scale.set(value);
  }

  // ---- how large it is ---------------------------------------------------------------------------------------------

  get width() {
    return this._width;
  }
  set width(value: number) {
    this.resize(value, this._height);
  }

  get height() {
    return this._height;
  }
  set height(value: number) {
    this.resize(this._width, value);
  }

  /** 0 at the left edge, 1 at the right one. */
  get anchorX() {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }

  /** 0 at the lower edge, 1 at the upper one. */
  get anchorY() {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }

  /** Sets both sizes and lets the components follow. */
  resize(width: number, height: number) {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.tellSize();
  }

  /** Moves the point that the position means; the node's box moves, its children do not. */
  setAnchor(x: number, y: number) {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this.tellSize();
  }

  /** The node's box in its own space. */
  get box(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  private tellSize() {
    for (const component of this.components) component.onResize?.();
    for (const child of this._children)
      for (const component of child.components) component.onParentResize?.();
    this._parent?.tellChildren();
  }

  /** @internal Lets the components that arrange the children look at them again. */
  tellChildren() {
    for (const component of this.components) component.onChildren?.();
  }

  // ---- how it looks ------------------------------------------------------------------------------------------------

  /** 0 to 255. */
  get opacity() {
    return this.container.alpha * 255;
  }
  set opacity(value: number) {
    this.container.alpha = value / 255;
  }

  /** Colour that everything here is multiplied with; white changes nothing. */
  get tint() {
    return Number(this.container.tint);
  }
  set tint(value: number) {
    this.container.tint = value;
  }

  /** Shades the pictures that the node shows now, not those of its children: 0 not at all, 1 fully. */
  shade(kind: Shade, share: number) {
    shade(this.container, kind, share);
    for (let i = 0; i < this.skins; i++) {
      const skin = this.container.children[i];
      if (skin instanceof ViewContainer) shade(skin, kind, share);
    }
  }

  /** From now on what comes and goes elsewhere does not have all below it listed anew; it costs two draw calls. */
  drawApart() {
    this.container.enableRenderGroup();
  }

  /** Whether it is drawn; switched off it still runs and listens. */
  get renderable() {
    return this._renderable;
  }
  set renderable(value: boolean) {
    this._renderable = value;
    this.container.renderable = value;
  }

  /** Whether it takes part at all: drawn, touched, updated. */
  get active() {
    return this._active;
  }
  set active(value: boolean) {
    if (this._active === value || !this.valid) return;
    this._active = value;
    this.container.visible = value;
    if (!this._parent?.activeInHierarchy) return;
    if (value) engine.life.activate(this);
    else engine.life.deactivate(this);
    this._parent?.tellChildren();
  }

  /** False from the moment when it was destroyed. */
  get isValid() {
    return this.valid;
  }

  // ---- the tree ----------------------------------------------------------------------------------------------------

  get parent(): Node | undefined {
    return this._parent;
  }

  /** In drawing order: the last one lies on top. */
  get children(): readonly Node[] {
    return this._children;
  }

  /** Hangs the node below this one, on top of its siblings or at the given place among them. */
  addChild(child: Node, index = this._children.length) {
    if (child._parent === this) {
      child.siblingIndex = index;
      return child;
    }
    child.detach();
    child._parent = this;
    this._children.splice(index, 0, child);
    this.container.addChildAt(child.container, this.skins + this._children.indexOf(child));
    if (this.activeInHierarchy && child._active) engine.life.activate(child);
    this.tellChildren();
    return child;
  }

  /** Takes the node out of the tree without destroying it. */
  detach() {
    const parent = this._parent;
    if (!parent) return;
    parent._children.splice(parent._children.indexOf(this), 1);
    parent.container.removeChild(this.container);
    this._parent = undefined;
    if (this.activeInHierarchy) engine.life.deactivate(this);
    parent.tellChildren();
  }

  /** Destroys all children. */
  destroyChildren() {
    for (const child of [...this._children]) child.destroy();
  }

  /** Place among the siblings: 0 lies lowest. */
  get siblingIndex() {
    return this._parent?._children.indexOf(this) ?? 0;
  }
  set siblingIndex(index: number) {
    const parent = this._parent;
    if (!parent) return;
    const siblings = parent._children;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(Math.max(0, index), 0, this);
    parent.container.setChildIndex(this.container, parent.skins + siblings.indexOf(this));
    parent.tellChildren();
  }

  /** The child at the end of a path like "soldierList/view/content". */
  find(path: string): Node | undefined {
    let node: Node | undefined = this;
    for (const name of path.split("/")) node = node?._children.find((child) => child.name === name);
    return node;
  }

  /** The nearest node of this name anywhere below, searched level by level. */
  seek(name: string): Node | undefined {
    let level = this._children;
    while (level.length) {
      const found = level.find((child) => child.name === name);
      if (found) return found;
      level = level.flatMap((child) => child._children);
    }
    return undefined;
  }

  /** All nodes from the scene's root to here. */
  get line(): Node[] {
    return [...(this._parent?.line ?? []), this];
  }

  /** Their names, joined by "/". */
  get path(): string {
    return this.line.map(({ name }) => name).join("/");
  }

  /** Removes the node, all below it and what they started; their destroy hooks run at the end of the step. */
  destroy() {
    if (!this.valid) return;
    this.detach();
    if (this.activeInHierarchy) engine.life.deactivate(this);
    this.kill();
    engine.life.later(() => this.container.destroy({ children: true }));
  }

  private kill() {
    this.valid = false;
    Node.count--;
    this.touch.clear();
    for (const component of this.components) engine.life.kill(component);
    for (const child of this._children) child.kill();
  }

  // ---- components --------------------------------------------------------------------------------------------------

  /** Gives the node a new component, with these properties set before its first hook. */
  addComponent<T extends Component>(type: ComponentClass<T>, settings?: Partial<T>): T {
    const component = new type();
    component.node = this;
    if (settings) Object.assign(component, settings);
    this.components.push(component);
    if (this.activeInHierarchy) engine.life.wake([component]);
    return component;
  }

  /** The first component of this class or of one derived from it. */
  getComponent<T extends Component>(type: abstract new () => T): T | undefined {
    return this.components.find((component): component is T => component instanceof type);
  }

  /** The component whose class bears this name. */
  getComponentByName(name: string): Component | undefined {
    return this.components.find((component) => component.constructor.name === name);
  }

  /** The first component of this class here or anywhere below. */
  getComponentInChildren<T extends Component>(type: abstract new () => T): T | undefined {
    return this.getComponentsInChildren(type)[0];
  }

  /** All components of this class here and below, parents first. */
  getComponentsInChildren<T extends Component>(type: abstract new () => T): T[] {
    const own = this.components.filter((component): component is T => component instanceof type);
    return own.concat(this._children.flatMap((child) => child.getComponentsInChildren(type)));
  }

  /** @internal Shows a picture of one of the components, above earlier ones and below all children. */
  addSkin(skin: ContainerChild) {
    this.container.addChildAt(skin, this.skins++);
  }

  /** @internal Takes back `addSkin`. */
  removeSkin(skin: ContainerChild) {
    if (skin.parent !== this.container) return;
    this.container.removeChild(skin);
    this.skins--;
  }

  // ---- spaces ------------------------------------------------------------------------------------------------------

  /** A point of this node's space in the scene's, whose origin is the centre of the screen. */
  toWorld(point: Point = { x: 0, y: 0 }): Point {
    const global = this.container.toGlobal({ x: point.x, y: -point.y });
    return engine.fromStage(global);
  }

  /** A point of the scene in this node's space. */
  toLocal(world: Point): Point {
    const local = this.container.toLocal(engine.toStage(world));
    return { x: local.x, y: -local.y };
  }

  /** A point of this node's space in that of another one. */
  toNode(other: Node, point?: Point): Point {
    return other.toLocal(this.toWorld(point));
  }

  /** The smallest upright box around the node's own box, in the scene's space. */
  get worldBox(): Rect {
    return this.boxToWorld(this.box);
  }

  /** The smallest upright box around any box of this node's space, in the scene's space. */
  boxToWorld({ x, y, width, height }: Rect): Rect {
    const corners = [
      { x, y },
      { x: x + width, y },
      { x, y: y + height },
      { x: x + width, y: y + height },
    ].map((corner) => this.toWorld(corner));
    const left = Math.min(...corners.map((corner) => corner.x));
    const low = Math.min(...corners.map((corner) => corner.y));
    return {
      x: left,
      y: low,
      width: Math.max(...corners.map((corner) => corner.x)) - left,
      height: Math.max(...corners.map((corner) => corner.y)) - low,
    };
  }
}
