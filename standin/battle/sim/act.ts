import { BattleCmd } from "@/battle/BattleConst";
import { FightSide } from "@/battle/map/GameObjConst";
import { MapConst, type WireTile } from "@/battle/map/MapConst";
import { cast } from "./cast";
import { type Field, RATE } from "./Field";
import type { Fighter } from "./Fighter";
import { STUNS } from "./harm";
import { setEnergy, strike } from "./strike";

/** Tiles beyond his range from which a defender comes out to meet an enemy: unhurt, and once he has been hit. */
const SIGHT = 2;
const WRATH = 8;
/** Tiles of a detour that a fighter takes rather than meet a building. */
const DETOUR = 1.1;
/** Tiles of a detour that he takes for each tile by which he would stand in another. */
const ELBOW = 3;
/** Tiles that a step around the others may lead away from his target. */
const SIDESTEP = 0.4;

const STEPS = [
  [0, 1],
  [0, -1],
  [1, 0],
  [-1, 0],
  [1, 1],
  [-1, 1],
  [1, -1],
  [-1, -1],
];

/** The tiles a step away on which the whole fighter stands on the map. */
function tilesAbout({ tile: [col, row], body }: Fighter): WireTile[] {
  const edge = Math.floor(body.radius);
  return STEPS.map(([x, y]): WireTile => [col + x, row + y]).filter(
    ([x, y]) => x >= edge && x < MapConst.MAP_COL - edge && y >= edge && y < MapConst.MAP_ROW - edge,
  );
}

/** By how many tiles a fighter would stand in others there. */
function crowding(field: Field, fighter: Fighter, tile: WireTile): number {
  const others = field.fighters.filter((one) => one !== fighter && one.isAlive && !one.isBuilding);
  return others.reduce((sum, one) => sum + Math.max(0, fighter.body.radius - one.gapFrom(tile)), 0);
}

const cheapest = (tiles: WireTile[], cost: (tile: WireTile) => number): WireTile | undefined =>
  tiles.map((tile) => ({ tile, cost: cost(tile) })).sort((a, b) => a.cost - b.cost)[0]?.tile;

function walk(field: Field, fighter: Fighter, npos: WireTile) {
  const { id, tile, prop } = fighter;
  const mdst = Math.hypot(npos[0] - tile[0], npos[1] - tile[1]);
  const frames = Math.round((mdst / prop.moveSpeed) * RATE);
  fighter.tile = npos;
  fighter.freeAt = field.now + frames;
  field.tell(BattleCmd.PosMoveDistance, { id, mdst, npos });
  field.after(frames / RATE, () => fighter.isAlive && field.tell(BattleCmd.PosUpdate, { id, pos: npos }));
}

/** Between two blows a fighter makes room, as far as it can without losing its target. */
function makeRoom(field: Field, fighter: Fighter, target: Fighter) {
  const free = tilesAbout(fighter).filter(
    (tile) => target.gapFrom(tile) <= fighter.body.range && !field.buildingAt(tile),
  );
  const here = crowding(field, fighter, fighter.tile);
  const best = cheapest(free, (tile) => crowding(field, fighter, tile));
  if (best && crowding(field, fighter, best) < here - 0.15) walk(field, fighter, best);
}

function attack(field: Field, fighter: Fighter, target: Fighter) {
  if (fighter.target !== target) field.tell(BattleCmd.TargetChange, { id: fighter.id, tid: target.id });
  fighter.target = target;
  if (fighter.energy >= 100 && !target.body.isBarrier && !fighter.status("silence")) {
    setEnergy(field, fighter, 0);
    cast(field, fighter, target);
  } else if (field.now >= fighter.armedAt) strike(field, fighter, target);
}

/** What a fighter does with this frame: strikes the nearest enemy, or walks towards him and breaks what is in the way. */
export function act(field: Field, fighter: Fighter): void {
  if (!fighter.isAlive || !fighter.body.attack || field.now < fighter.freeAt || fighter.status(...STUNS))
    return;
  const { centre, side, body } = fighter;
  const taunter = fighter.status("taunt")?.from;
  const sight =
    side === FightSide.SideDefence ? body.range + (fighter.hp < body.hp ? WRATH : SIGHT) : undefined;
  const target = taunter?.isAlive ? taunter : field.enemiesOf(fighter, centre, sight)[0];
  if (!target) return;
  const canWalk = body.speed > 0 && !fighter.status("bind");
  const gap = target.gapFrom(centre);
  if (gap <= body.range) {
    attack(field, fighter, target);
    if (canWalk && field.now >= fighter.freeAt) makeRoom(field, fighter, target);
    return;
  }
  if (!canWalk) return;
  const next = cheapest(
    tilesAbout(fighter).filter((tile) => target.gapFrom(tile) < gap + SIDESTEP),
    (tile) =>
      target.gapFrom(tile) +
      ELBOW * crowding(field, fighter, tile) +
      (field.buildingAt(tile) ? DETOUR : 0) +
      // Only others make him step aside, or he would pace along a wall for ever.
      (target.gapFrom(tile) < gap ? 0 : DETOUR),
  );
  if (!next) return;
  // Defenders know the ways through their own walls.
  const obstacle = field.buildingAt(next);
  if (obstacle && obstacle.side !== side) attack(field, fighter, obstacle);
  else walk(field, fighter, next);
}
