import { OuterBuildingMinBid, OuterBuildingMinTid } from "@/battle/map/GameObjConst";
import { MapConst, type TilePos } from "@/battle/map/MapConst";
import { MapGrid } from "@/battle/map/MapGrid";
import { MapUtil } from "@/battle/map/MapUtil";
import type { Size } from "@/engine/geometry";
import { BASE_CAMP_PLACE, GENERAL_PLACES } from "../fixedPlaces";
import { BASECAMP_ID, WALL_ID } from "../MilitaryConst";
import type { DefenseEntry } from "../protocol";

const { MAP_ROW, MAP_COL, DEFENSE_PLACE_BUILIDNG_MIN_ROW: FIRST_ROW } = MapConst;

/** A building or a general on the grid. */
export interface Piece {
  /** As in its entry: −1 to −4 for the general of that team slot. */
  readonly bid: number;
  readonly tmpId: number;
  readonly extraInfo: string;
  /** The tiles that have to be free for it. */
  readonly size: Size;
  /** The lower-left tile of a building, the centre tile of a general. */
  tile: TilePos;
}

/** A general needs 3 × 3 free tiles, and keeps others off one more row and column where he can. */
const GENERAL_CORE = { width: 3, height: 3 };

export const isGeneral = ({ bid }: Pick<Piece, "bid">) => bid <= 0;

/** Whether it belongs to the outworks, which the player cannot touch. */
export const isOuter = ({ bid, tmpId }: Pick<Piece, "bid" | "tmpId">) =>
  bid >= OuterBuildingMinBid || (bid > 0 && tmpId >= OuterBuildingMinTid);

/** The tiles that a piece needs, where it is or on another tile. */
export function tilesOf(piece: Piece, { row, col } = piece.tile): TilePos[] {
  const { width, height } = piece.size;
  const back = Number(isGeneral(piece));
  return Array.from({ length: width * height }, (_, i) => ({
    row: row - back + Math.floor(i / width),
    col: col - back + (i % width),
  }));
}

/** The entry of a piece where it stands now. */
const entryOf = ({ bid, tmpId, extraInfo, tile: { row, col } }: Piece): DefenseEntry => ({
  bid,
  tmpId,
  pos: [col, row],
  extraInfo,
});

/** What stands where, whatever order and numbers a layout gives its buildings. */
const placesIn = (entries: readonly DefenseEntry[]) =>
  entries.map((entry) => `${isGeneral(entry) ? entry.bid : entry.tmpId} ${entry.pos}`).sort();

/** Whether a tile lies in the defender's area. */
export const isInside = ({ row, col }: TilePos) =>
  col >= 0 && col < MAP_COL && row >= FIRST_ROW && row < MAP_ROW;

/** All tiles of the defender's area: the far row first, each row from the left. */
const AREA = Array.from({ length: (MAP_ROW - FIRST_ROW) * MAP_COL }, (_, i) => ({
  row: MAP_ROW - 1 - Math.floor(i / MAP_COL),
  col: i % MAP_COL,
}));

const generalEntry = (slot: number): DefenseEntry => {
  const { col, row } = GENERAL_PLACES[slot - 1];
  return { bid: -slot, tmpId: -slot, pos: [col, row], extraInfo: "" };
};

const SLOTS = GENERAL_PLACES.map((_, index) => index + 1);

/**
 * A base while the player edits it, without any node. Every piece is either put down, with its tiles marked and its
 * entry in the working copy, or it is the one that is lifted.
 */
export class DefenceLayout {
  /** Which tile is whose, by `bid`. */
  readonly grid = new MapGrid();
  /** What is on the grid, in the order in which it came. */
  readonly pieces = new Map<number, Piece>();
  /** The piece that is lifted. */
  selected: Piece | undefined;
  /** Counts the changes, so that one can tell whether there were any since a save. */
  revision = 0;

  /** What a save sends. */
  private readonly tempForamt = new Map<number, DefenseEntry>();
  private curMaxBid = 0;
  /** The team slots that have a general, from 1. */
  private slots: readonly number[] = [];

  /** `sizeOf` answers nothing for a template that cannot be shown. */
  constructor(private readonly sizeOf: (tmpId: number) => Size | undefined) {}

  /** A copy of the working copy. */
  get entries(): DefenseEntry[] {
    return structuredClone([...this.tempForamt.values()]);
  }

  /** Whether everything is where this layout has it, but for a new piece that has still to be put down. */
  matches(entries: readonly DefenseEntry[]): boolean {
    const { selected } = this;
    const own = this.entries.map((entry) => (entry.bid === selected?.bid ? entryOf(selected) : entry));
    return String(placesIn(own)) === String(placesIn(entries));
  }

  /** Whether the lifted piece, if there is one, may be put down where it is. */
  get fits(): boolean {
    return !this.selected || this.isFree(tilesOf(this.selected));
  }

  // ---- whole layouts -----------------------------------------------------------------------------------------------

  /** Begins anew from a saved layout, for a team with generals in these slots. */
  load(entries: readonly DefenseEntry[], slots: readonly number[]) {
    this.grid.clear();
    this.pieces.clear();
    this.tempForamt.clear();
    this.selected = undefined;
    for (const entry of structuredClone(entries))
      this.tempForamt.set(
        entry.bid,
        isGeneral(entry) ? { ...entry, tmpId: entry.bid, extraInfo: "" } : entry,
      );
    for (const slot of SLOTS) if (!this.tempForamt.has(-slot)) this.tempForamt.set(-slot, generalEntry(slot));
    this.curMaxBid = Math.max(0, ...[...this.tempForamt.keys()].filter((bid) => bid < OuterBuildingMinBid));
    for (const entry of this.tempForamt.values()) {
      const size = !isGeneral(entry) && this.sizeOf(entry.tmpId);
      if (size) this.mark(this.enter(entry, size));
    }
    this.setTeam(slots);
  }

  /** Takes another layout as a change of this one; the outworks stay unless it brings its own. */
  replace(entries: readonly DefenseEntry[]) {
    const outworks = entries.some(isOuter) ? [] : this.entries.filter(isOuter);
    this.load([...entries, ...outworks], this.slots);
    this.revision++;
  }

  /** Clears the yard but for base camp and generals, which go to their fixed places. */
  reset() {
    const camps = this.entries.filter(({ bid, tmpId }) => bid > 0 && tmpId === BASECAMP_ID);
    this.replace(camps.map((camp) => ({ ...camp, pos: [BASE_CAMP_PLACE.col, BASE_CAMP_PLACE.row] })));
  }

  /** Lets exactly the generals of these slots stand. One whose place has been built on goes to the nearest free one. */
  setTeam(slots: readonly number[]) {
    this.slots = slots;
    for (const piece of this.pieces.values())
      if (isGeneral(piece) && !slots.includes(-piece.bid)) this.drop(piece);
    const coming = slots.flatMap((slot) =>
      this.pieces.has(-slot) ? [] : (this.tempForamt.get(-slot) ?? []),
    );
    const generals = coming.map((entry) => {
      const general = this.enter(entry, GENERAL_CORE);
      this.makeRoomFor(general);
      // No general's fringe is marked before all have their own tiles.
      this.grid.mark(general.bid, tilesOf(general)[0], GENERAL_CORE);
      return general;
    });
    for (const general of generals) this.mark(general);
  }

  // ---- one piece at a time -----------------------------------------------------------------------------------------

  /** Lifts a piece; false when the one lifted before cannot be put down. */
  select(piece: Piece): boolean {
    if (piece === this.selected) return true;
    if (!this.putDown()) return false;
    this.unmark(piece);
    this.selected = piece;
    return true;
  }

  /** Moves the lifted piece by so many tiles; false when that would take it out of the area. */
  move(cols: number, rows: number): boolean {
    const piece = this.selected;
    if (!piece) return false;
    const tile = { row: piece.tile.row + rows, col: piece.tile.col + cols };
    if (!tilesOf(piece, tile).every(isInside)) return false;
    piece.tile = tile;
    this.revision++;
    return true;
  }

  /** Puts the lifted piece down where it is; false when it does not fit there. */
  putDown(): boolean {
    const piece = this.selected;
    if (!this.fits) return false;
    if (!piece) return true;
    if (this.isNew(piece)) this.revision++;
    this.write(piece);
    this.mark(piece);
    this.selected = undefined;
    return true;
  }

  /** Adds a building, lifted, on this tile or on the first free place; nothing when there is none, or one is lifted. */
  add(tmpId: number, tile?: TilePos): Piece | undefined {
    const size = this.sizeOf(tmpId);
    if (!size || this.selected) return undefined;
    const piece = { bid: this.curMaxBid + 1, tmpId, extraInfo: "", size, tile: BASE_CAMP_PLACE };
    // The last row and the last column are never offered.
    const offered = ({ row, col }: TilePos) => row + size.height < MAP_ROW && col + size.width < MAP_COL;
    const place = (tile ? [tile] : AREA.filter(offered)).find((one) => this.hasRoom(piece, one));
    if (!place) return undefined;
    piece.tile = place;
    this.curMaxBid++;
    this.pieces.set(piece.bid, piece);
    this.selected = piece;
    return piece;
  }

  /** Whether the lifted piece is a tower or a piece of wall. */
  get canRemove(): boolean {
    const piece = this.selected;
    return piece !== undefined && !isGeneral(piece) && piece.tmpId !== BASECAMP_ID;
  }

  /** Takes the lifted tower or piece of wall away. */
  remove() {
    const piece = this.selected;
    if (!piece || !this.canRemove) return;
    this.drop(piece);
    if (this.tempForamt.delete(piece.bid)) this.revision++;
  }

  /** Whether a piece has never been put down. */
  isNew({ bid }: Piece): boolean {
    return !this.tempForamt.has(bid);
  }

  /** Whether a tile of the area is neither marked nor under the lifted piece. */
  isBare(tile: TilePos): boolean {
    const lifted = this.selected ? tilesOf(this.selected) : [];
    return (
      isInside(tile) &&
      this.isFree([tile]) &&
      !lifted.some(({ row, col }) => row === tile.row && col === tile.col)
    );
  }

  // ---- marks and entries -------------------------------------------------------------------------------------------

  private isFree(tiles: TilePos[]) {
    return tiles.every(({ row, col }) => !this.grid.tileStatus.get(MapUtil.tileKey(row, col)));
  }

  private hasRoom(piece: Piece, tile: TilePos) {
    const tiles = tilesOf(piece, tile);
    return tiles.every(isInside) && this.isFree(tiles);
  }

  private makeRoomFor(general: Piece) {
    const from = general.tile;
    if (this.hasRoom(general, from)) return;
    const distance = ({ row, col }: TilePos) => Math.hypot(row - from.row, col - from.col);
    general.tile =
      AREA.toSorted((a, b) => distance(a) - distance(b)).find((tile) => this.hasRoom(general, tile)) ?? from;
    this.write(general);
    this.revision++;
  }

  private enter({ bid, tmpId, extraInfo, pos: [col = 0, row = 0] }: DefenseEntry, size: Size): Piece {
    const piece = { bid, tmpId, extraInfo, size, tile: { row, col } };
    this.pieces.set(bid, piece);
    return piece;
  }

  private drop(piece: Piece) {
    if (piece === this.selected) this.selected = undefined;
    else this.unmark(piece);
    this.pieces.delete(piece.bid);
  }

  private write(piece: Piece) {
    this.tempForamt.set(piece.bid, entryOf(piece));
  }

  private mark(piece: Piece) {
    if (isGeneral(piece)) this.grid.markGeneral(piece.bid, piece.tile);
    else this.grid.mark(piece.bid, piece.tile, piece.size);
    if (piece.tmpId === WALL_ID) this.grid.setWall(piece.tile, piece.bid);
  }

  private unmark({ bid, tmpId, tile }: Piece) {
    const { tileStatus } = this.grid;
    for (const [key, owner] of tileStatus) if (owner === bid) tileStatus.delete(key);
    if (tmpId === WALL_ID) this.grid.setWall(tile, 0);
  }
}
