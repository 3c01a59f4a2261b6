import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { showTips } from "@/foundation/view/habits";
import type { CreateRecord } from "../map/commands";
import { FightSide, FightType } from "../map/GameObjConst";
import { General } from "../map/General";
import { MapConst, type TilePos } from "../map/MapConst";
import { MapUtil } from "../map/MapUtil";
import { Soldier } from "../map/Soldier";
import type { FightGeneralRecord, FightSoldierRecord } from "../protocol";
import { Queue } from "../Queue";
import { SfightUserPto } from "../room/SfightUserPto";
import type { BattleDisplay, DropItem } from "./BattleDisplay";
import { FightTimers } from "./FightTimers";
import type { Spawner } from "./Spawner";

/** Seconds until a touch is long. */
const LONG_TOUCH = 0.5;
/** Seconds between the drops of a long touch. */
const LONG_TOUCH_INTERVAL = 0.2;
/** Seconds between two generals of a drop-all. */
const GENERAL_INTERVAL = 0.1;
/** Seconds between the first soldiers of a drop-all and its generals. */
const PAUSE = 1;
const FOREVER = Number.POSITIVE_INFINITY;

const presetTile = ({ dropPos: [col, row] = [0, 0] }: DropItem): TilePos => ({ row, col });

/** Deploys the player's units: each stands on the map at once, and waits there for the server to give it an id. */
export class Deployer {
  private readonly dropGenerals = new Map<number, General>();
  private readonly dropSoldiers = new Map<number, Queue<Soldier>>();
  private readonly touchTimers = new FightTimers();
  private readonly dropAllTimers = new FightTimers();
  private curTouchEvent: Touch | undefined;
  private doDropAllSoldier = false;

  constructor(
    private readonly layer: Node,
    private readonly spawner: Spawner,
    private readonly bar: () => BattleDisplay | undefined,
  ) {}

  /** Generals who stand there without an id. */
  get waiting(): Iterable<General> {
    return this.dropGenerals.values();
  }

  /** A finger drops one unit, and more for as long as it stays. */
  press(touch: Touch) {
    if (this.doDropAllSoldier) return;
    this.touchTimers.clear();
    this.curTouchEvent = touch;
    this.touchTimers.every(
      LONG_TOUCH_INTERVAL,
      FOREVER,
      () => this.dropAt(touch, true),
      LONG_TOUCH + LONG_TOUCH_INTERVAL,
    );
    this.dropAt(touch, false);
  }

  /** That finger has left. */
  lift(touch: Touch) {
    if (touch === this.curTouchEvent) this.touchTimers.clear();
  }

  /** Drops everybody on the preset tiles: the generals one by one, the soldiers a slot at a time. */
  dropAll() {
    const bar = this.bar();
    if (this.doDropAllSoldier || !bar) return;
    this.doDropAllSoldier = true;
    this.touchTimers.clear();
    AudioManager.ins.playSound(AudioConfig.BATTLE_DROP_ALL);
    const startsWithSoldiers = bar.getCurDropType() !== FightType.General;
    if (startsWithSoldiers) this.dropSlot(bar, bar.getCurDropItem(true));
    const next = () => {
      const item = bar.getCurDropItem(true);
      if (item && bar.getCurDropType() === FightType.General) this.drop(presetTile(item), item, true);
      else if (item) this.dropSlot(bar, item);
      else {
        this.stop();
        this.adapterGeneralLevel();
      }
    };
    this.dropAllTimers.every(
      GENERAL_INTERVAL,
      FOREVER,
      next,
      GENERAL_INTERVAL + (startsWithSoldiers ? PAUSE : 0),
    );
  }

  /** Whether the record answers a drop, which it then binds. While a unit waits, no attacker of its type is made anew. */
  confirm({ id, side, type, gid, sid, pos: [col, row] }: CreateRecord): boolean {
    const waiting = type === FightType.General ? this.dropGenerals : this.dropSoldiers;
    if (side !== FightSide.SideAttack || type === FightType.Building || !waiting.size) return false;
    const unit =
      type === FightType.General ? this.dropGenerals.get(gid) : this.dropSoldiers.get(sid)?.dequeue();
    if (unit) this.spawner.bind(unit, id, { row, col });
    if (type === FightType.General) this.dropGenerals.delete(gid);
    else if (!this.dropSoldiers.get(sid)?.size) this.dropSoldiers.delete(sid);
    return true;
  }

  /** Ends a held touch and a drop-all. */
  stop() {
    this.touchTimers.clear();
    this.dropAllTimers.clear();
    this.curTouchEvent = undefined;
    this.doDropAllSoldier = false;
  }

  /** The fight is over: nobody waits any more. */
  clear() {
    this.stop();
    this.dropGenerals.clear();
    this.dropSoldiers.clear();
  }

  private dropAt(touch: Touch, isLong: boolean) {
    const { x, y } = this.layer.toLocal(touch.point);
    const tile = MapUtil.xy2rowCol(x, y);
    const { row, col } = tile;
    if (row < 0 || row > MapConst.ATTACK_DROP_ABLE_MAX_ROW || col < 0 || col >= MapConst.MAP_COL) {
      showTips("此区域不可下兵");
      return;
    }
    const item = this.bar()?.getCurDropItem(isLong);
    if (item) this.drop(tile, item, false);
    else {
      // A finger that rests there has heard it.
      if (isLong) this.touchTimers.clear();
      showTips("所有武将和士兵均已出征");
    }
  }

  private dropSlot(bar: BattleDisplay, first: DropItem | undefined) {
    if (!first) return;
    const units = [{ centerTile: presetTile(first), soldier: first }, ...bar.getSoldiers()];
    for (const { centerTile, soldier } of units) this.drop(centerTile, soldier, true);
  }

  private drop(tile: TilePos, item: DropItem, silent: boolean) {
    EventManager.Instance.emit(EventConfig.BATTLE_HANDLE_DROP_SOLDIER);
    try {
      if ("gid" in item) this.dropGeneral(tile, item, silent);
      else this.dropSoldier(tile, item, silent);
    } finally {
      // Also a unit that cannot be shown is used up, or a drop-all would never get past it.
      this.bar()?.onDropItemFinish(silent);
    }
  }

  private dropGeneral(tile: TilePos, record: FightGeneralRecord, silent: boolean) {
    const general = this.spawner.general(FightSide.SideAttack, record, tile);
    this.dropGenerals.set(record.gid, general);
    if (!silent) this.adapterGeneralLevel();
    general.battleHandleDrop(tile, { ...tile, row: tile.row + 3 }, silent);
    SfightUserPto.rpc_server_sfight_user_assign_general(record.gid, [tile.col, tile.row]);
  }

  private dropSoldier(tile: TilePos, { sid, grade }: FightSoldierRecord, silent: boolean) {
    const soldier = this.spawner.soldier(FightSide.SideAttack, sid, grade, tile);
    const queue = this.dropSoldiers.get(sid) ?? new Queue<Soldier>();
    this.dropSoldiers.set(sid, queue);
    queue.enqueue(soldier);
    soldier.battleHandleDrop(tile, { ...tile, row: tile.row + 5 }, silent);
    SfightUserPto.rpc_server_sfight_user_assign_soldier(sid, [tile.col, tile.row]);
  }

  /** Generals lie just below the player's soldiers, the better ones on top. */
  private adapterGeneralLevel() {
    const units = this.layer.children.flatMap((node) => node.getComponent(Soldier) ?? []);
    const generals = units.filter((unit) => unit instanceof General).sort((a, b) => a.quality - b.quality);
    for (const { node } of [...generals, ...units.filter(({ isGeneral }) => !isGeneral)])
      this.layer.addChild(node);
  }
}
