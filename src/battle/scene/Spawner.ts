/*
 * Builds a fighter in two steps: a factory node gets its class and is initialised onto the layer,
 * then the fighter is entered in the field's maps and grid. Server records run through both steps
 * at once. A unit the player drops stops after the first with id 0, until the Deployer calls bind
 * with the server's id. Draw order and wall joins are worked out from the grid, so they are to be
 * refreshed once the buildings are entered.
 */
import type { Node } from "@/engine/Node";
import { WALL_ID } from "@/military/MilitaryConst";
import { GamePto } from "../GamePto";
import { BuildingFactor } from "../map/BuildingFactor";
import type { CreateRecord } from "../map/commands";
import type { FightObject } from "../map/FightObject";
import { FightSide, FightType, GENERAL_SIZE } from "../map/GameObjConst";
import { General } from "../map/General";
import type { TilePos } from "../map/MapConst";
import { Soldier } from "../map/Soldier";
import { Wall } from "../map/Wall";
import type { FightGeneralRecord } from "../protocol";
import { BattleFactory } from "./BattleFactory";
import type { BattleField } from "./BattleField";
import { GeneralClassMap } from "./fighters/GeneralClassMap";
import { Huben } from "./fighters/Huben";

/** Puts fighters onto the layer, and enters them in the field once they have an id. */
export class Spawner {
  constructor(
    private readonly layer: Node,
    private readonly field: BattleField,
  ) {}

  /** A fighter that the server has made. */
  createFightObject({ id, side, type, pos: [col, row], gid, sid, bid, tmpId, grade, extra }: CreateRecord) {
    const tile = { row, col };
    // A building takes its id at initialisation and enters the field itself; units are made with
    // id 0 and bound straight away. Whatever is neither building nor soldier is treated as a
    // general, from a bare gid if no record of him is found.
    if (type === FightType.Building) this.building(id, side, bid, tmpId, grade, tile, extra);
    else if (type === FightType.Solder) this.bind(this.soldier(side, sid, grade, tile), id, tile);
    else this.bind(this.general(side, GamePto.getGeneralInfo(side, gid) ?? { gid }, tile), id, tile);
  }

  /** A general without an id; what the record lacks comes from his template. */
  general(side: FightSide, record: Partial<FightGeneralRecord> & { gid: number }, tile: TilePos) {
    const { gid, name, grade = 1, star = 0, headSkinId, bodyRadius } = record;
    // Gid 201001 looks up "wj201001"; a general without a class of his own is a plain General.
    const general = BattleFactory.ins.getGeneralNode().addComponent(GeneralClassMap[`wj${gid}`] ?? General);
    this.show(general, side, () => general.initGeneral(0, gid, name, grade, star, headSkinId, tile));
    // The record holds tenths: 25 becomes 2.5. Zero or a missing value keeps the radius he has.
    if (bodyRadius) general.setBattleBodyRaduis(bodyRadius / 10);
    // Makes the picture as wide as the body: with a width of 100, a radius of 40 would give 0.8.
    general.node.scale = (general.objRadius * 2) / GENERAL_SIZE.width;
    return general;
  }

  /** A soldier without an id. */
  soldier(side: FightSide, sid: number, grade: number, tile: TilePos) {
    const soldier = BattleFactory.ins.getSoldierNode().addComponent(sid === Huben.SID ? Huben : Soldier);
    this.show(soldier, side, () => soldier.initSoldier(0, sid, grade, tile));
    return soldier;
  }

  /** Gives a unit the server's id. */
  bind(unit: Soldier, fid: number, tile: TilePos) {
    const { field } = this;
    unit.battleDropSuccess(fid);
    field.fightObjs.set(fid, unit);
    // Generals are kept by side and marked on the grid; soldiers of either side share atkSoldiers.
    if (unit instanceof General) {
      field.generalsOf(unit.fightSide).set(fid, unit);
      field.grid.markGeneral(fid, tile);
    } else field.atkSoldiers.set(fid, unit);
  }

  /** Lets near buildings cover far ones. */
  updateSiblingIndex() {
    const { grid, builidings } = this.field;
    // Counts only ids that are buildings, so the indices have no gaps and buildings lie beneath
    // the other children.
    let index = 0;
    for (const fid of grid.drawOrder()) {
      const building = builidings.get(fid);
      if (building) building.node.siblingIndex = index++;
    }
  }

  /** A piece of wall has fallen: its neighbours end at the breach. */
  breach(wall: Wall) {
    // The tile must be emptied first, or the neighbours would still join to the fallen piece.
    this.field.grid.setWall(wall.tile, 0);
    this.updateAllWallRes();
  }

  /** Lets the walls join. */
  updateAllWallRes() {
    const { grid, walls } = this.field;
    // The walls map also holds outer buildings, which have nothing to join.
    for (const wall of walls.values()) if (wall instanceof Wall) wall.nearJoin(grid.nearWalls(wall.tile));
  }

  private building(
    fid: number,
    side: FightSide,
    bid: number,
    tmpId: number,
    grade: number,
    tile: TilePos,
    extra: string,
  ) {
    const { field } = this;
    const Class = BuildingFactor.getBuilidngClass(tmpId);
    const building = BattleFactory.ins.getBuildingsNode().addComponent(Class);
    building.node.name = Class.name;
    this.show(building, side, () => building.initBuilding(fid, bid, tmpId, grade, tile, extra));
    field.fightObjs.set(fid, building);
    field.builidings.set(fid, building);
    // Walls and outer buildings stay out of defBuildings, and so out of the estimate of the
    // result.
    (tmpId === WALL_ID || building.isOuter ? field.walls : field.defBuildings).set(fid, building);
    field.grid.mark(fid, tile, building.tileSize);
    if (tmpId === WALL_ID) field.grid.setWall(tile, fid);
  }

  /** A fighter that no table knows leaves nothing behind. */
  private show(fighter: FightObject, side: FightSide, init: () => void) {
    fighter.field = this.field;
    fighter.fightSide = side === FightSide.SideAttack ? side : FightSide.SideDefence;
    try {
      init();
    } catch (error) {
      // Rethrown so that the caller never enters the destroyed fighter in the field.
      fighter.node.destroy();
      throw error;
    }
    this.layer.addChild(fighter.node);
  }
}
