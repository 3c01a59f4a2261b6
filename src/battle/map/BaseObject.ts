import { Component, type ComponentClass } from "@/engine/Component";
import type { Point, Size } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { ease, type Tween, tween } from "@/engine/tween";
import { EditorObjectType } from "./GameObjConst";
import { MapConst } from "./MapConst";

/** Something that stands on the tile map, in a fight or in the defence editor. */
export class BaseObject extends Component {
  protected _initPos: Point = { x: 0, y: 0 };
  protected _name = "";
  protected _tileSize: Size = { width: 1, height: 1 };
  protected _size: Size = { width: MapConst.GRID_WIDTH, height: MapConst.GRID_HEIGHT };
  protected _editorObjType = EditorObjectType.Building;

  private _actionNode: Node | undefined;
  private _editorFit = true;
  private bobbing: Tween<Node> | undefined;

  /** The child that carries the visible parts and makes the motions. */
  get actionNode(): Node {
    this._actionNode ??= this.child("nodeVisible");
    return this._actionNode;
  }

  /** Where it was made. */
  get initPos(): Point {
    return { ...this._initPos };
  }

  /** Its footprint in tiles. */
  get tileSize(): Size {
    return this._tileSize;
  }

  /** What it is in the editor. */
  get editorObjType() {
    return this._editorObjType;
  }

  /** Whether it stands on a legal place in the editor; a lifted one shows that by the colour of its footprint. */
  get editorFit() {
    return this._editorFit;
  }
  set editorFit(fit: boolean) {
    this._editorFit = fit;
    for (const [name, shows] of [
      ["spEditorFit", fit],
      ["spEditorUnFit", !fit],
    ] as const) {
      const marker = this.child(name);
      marker.resize(this._size.width, this._size.height);
      marker.active = shows && !!this.bobbing;
    }
  }

  /** The node that effects hang on. */
  getActionNode(): Node {
    return this.actionNode;
  }

  /** Sets the footprint, in tiles. */
  setObjectSize(width: number, height: number) {
    this._tileSize = { width, height };
    this._size = { width: width * MapConst.GRID_WIDTH, height: height * MapConst.GRID_HEIGHT };
    this.node.resize(this._size.width, this._size.height);
  }

  /** The editor lifts it, so that it bobs over its footprint, or puts it down. */
  editorSelected(selected: boolean, fit: boolean) {
    this.bobbing?.stop();
    this.actionNode.y = selected ? 8 : 0;
    this.bobbing = selected
      ? tween(this.actionNode)
          .to(0.45, { y: 16 }, ease.sineInOut)
          .to(0.45, { y: 8 }, ease.sineInOut)
          .forever()
          .start()
      : undefined;
    this.editorFit = fit;
  }

  /** Puts it where it begins. */
  protected placeAt(position: Point) {
    this._initPos = position;
    this.node.position = position;
  }

  /** A node of its layout. */
  protected child(name: string): Node {
    const found = this.node.seek(name);
    if (!found) throw new Error(`${this.node.name} has no node ${name}`);
    return found;
  }

  /** The component of a node of its layout; there before the fighter is shown. */
  protected part<T extends Component>(name: string, type: ComponentClass<T>): T {
    const found = this.child(name).getComponent(type);
    if (!found) throw new Error(`${name} of ${this.node.name} has no ${type.name}`);
    return found;
  }
}
