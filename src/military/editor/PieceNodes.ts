/*
 * Keeps one battle object under a parent node for each piece of a layout, and makes those objects
 * match it. `redraw` compares the objects with the pieces, then sorts, lifts and places them,
 * while `follow` alone only moves the lifted one. Nothing is drawn before the first `redraw`, and
 * `pieceAt` finds only what it has made.
 */
import type { BaseObject } from "@/battle/map/BaseObject";
import { Building } from "@/battle/map/Building";
import { BuildingFactor } from "@/battle/map/BuildingFactor";
import { General } from "@/battle/map/General";
import { buildingLayout, generalLayout } from "@/battle/map/layouts";
import { MapUtil } from "@/battle/map/MapUtil";
import { Wall } from "@/battle/map/Wall";
import type { Point } from "@/engine/geometry";
import { build } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { GeneralPto } from "@/generals/GeneralPto";
import { BuildingPto } from "../BuildingPto";
import { type DefenceLayout, isGeneral, isOuter, type Piece } from "./DefenceLayout";

/**
 * Generals have negative ids that count team slots: -1 is index 0, -4 is index 3. Callers here
 * destructure the result, so the slot must hold a general.
 */
const generalOf = ({ bid }: Piece) => GeneralPto.teamGenerals[-bid - 1];
const gradeOf = ({ tmpId }: Piece) => BuildingPto.getBuildingById(tmpId)?.grade ?? 1;

/** The picture of a `DefenceLayout`: one of the battle's own objects for each piece. */
export class PieceNodes {
  /**
   * Keyed by the piece itself, not by its `bid`, so a new piece under an old id gets a new object.
   * `buildingOf` relies on the order in which the objects were made.
   */
  private readonly objects = new Map<Piece, BaseObject>();
  /** The object that looks lifted. */
  private lifted: BaseObject | undefined;

  constructor(
    private readonly parent: Node,
    private readonly layout: DefenceLayout,
  ) {}

  /** The first building of a template. */
  buildingOf(tmpId: number): BaseObject | undefined {
    return [...this.objects].find(([piece]) => !isGeneral(piece) && piece.tmpId === tmpId)?.[1];
  }

  /** What a finger at this point takes: the lifted piece, else the newest building, else a general. */
  pieceAt({ x, y }: Point): Piece | undefined {
    const { selected, pieces } = this.layout;
    const movable = [...pieces.values()].filter((piece) => !isOuter(piece));
    const buildings = movable.filter((piece) => !isGeneral(piece)).reverse();
    return [...(selected ? [selected] : []), ...buildings, ...movable.filter(isGeneral)].find((piece) => {
      const node = this.objects.get(piece)?.node;
      // The edges count: a node 80 wide at x 100 takes 60 to 140. A piece without an object is
      // passed over.
      return node && Math.abs(x - node.x) <= node.width / 2 && Math.abs(y - node.y) <= node.height / 2;
    });
  }

  /** Makes, removes, joins and orders the objects until they show the layout as it is. */
  redraw() {
    const { pieces, grid, selected } = this.layout;
    for (const [piece, object] of this.objects) {
      if (pieces.get(piece.bid) === piece) continue;
      object.node.destroy();
      this.objects.delete(piece);
    }
    for (const piece of pieces.values()) {
      const object = this.objects.get(piece) ?? this.make(piece);
      // Done at each redraw, even for walls that stayed, since a neighbour may have come or gone.
      if (object instanceof Wall) object.updateResWithSelect(piece === selected, grid.nearWalls(piece.tile));
    }
    // Only positive ids of pieces in the layout pass; the rest become empty arrays, which
    // `flatMap` drops. This keeps generals out of the sorting.
    const buildings = grid.drawOrder().flatMap((bid) => (bid > 0 && pieces.get(bid)) || []);
    for (const [index, piece] of buildings.entries()) this.objects.get(piece)!.node.siblingIndex = index;
    // Comes after the sorting, which would put the lifted object back among the others, and before
    // `follow`, which reads `lifted`.
    this.lift(selected && this.objects.get(selected));
    this.follow();
  }

  /** Brings the lifted object to its piece's tile, and shows whether it fits there. */
  follow() {
    const piece = this.layout.selected;
    if (!piece || !this.lifted) return;
    const { row, col } = piece.tile;
    this.lifted.editorFit = this.layout.fits;
    this.lifted.node.position = isGeneral(piece)
      ? MapUtil.rowCol2xy(row, col)
      : MapUtil.getObjectCenterPosByTile(row, col, piece.size.width, piece.size.height);
  }

  /** Lets generals and buildings look as the player's do by now. */
  restyle() {
    for (const [piece, object] of this.objects) {
      if (object instanceof Building) object.updateBResInDefense(gradeOf(piece));
      if (!(object instanceof General)) continue;
      const { gTmpId, grade, star, headSkinId } = generalOf(piece);
      object.updateGResInDefense(gTmpId, grade, star, headSkinId);
    }
  }

  private lift(object: BaseObject | undefined) {
    if (object) object.node.siblingIndex = this.parent.children.length - 1;
    // The raising above is repeated even for the same object, because a redraw has just sorted it
    // down; its look needs no second change.
    if (object === this.lifted) return;
    // `redraw` may have destroyed the object that was lifted before.
    if (this.lifted?.isValid) this.lifted.editorSelected(false, true);
    object?.editorSelected(true, true);
    this.lifted = object;
  }

  private make(piece: Piece): BaseObject {
    const object = isGeneral(piece) ? makeGeneral(piece) : makeBuilding(piece);
    this.parent.addChild(object.node);
    this.objects.set(piece, object);
    return object;
  }
}

function makeBuilding(piece: Piece) {
  const { bid, tmpId, tile, extraInfo } = piece;
  const building = build(buildingLayout()).addComponent(BuildingFactor.getBuilidngClass(tmpId));
  building.initBuilding(0, bid, tmpId, gradeOf(piece), tile, extraInfo);
  return building;
}

function makeGeneral(piece: Piece) {
  const { gTmpId, name, grade, star, headSkinId } = generalOf(piece);
  const general = build(generalLayout()).addComponent(General);
  general.initGeneral(0, gTmpId, name, grade, star, headSkinId, piece.tile);
  return general;
}
