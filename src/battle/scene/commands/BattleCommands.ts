/*
 * Holds a table from command events to handlers that complete a raw record with `readRecord`, look
 * fighters up by fid in the layer and call their methods. Two maps carry state between records:
 * casts by id, and the holder's fid by status id. Skill and status records fill and empty them,
 * while `onHurt` reads both to find who dealt the damage, so a cast or status has to be registered
 * before the hurts that refer to it. Changes to attacking generals are also passed on to the
 * layer's display. `battleHeartbeat` drives the casts between records, and `clear` stops them and
 * empties both maps.
 */
import { HurtFromType } from "@/battle/BattleConst";
import { BattleType } from "@/battle/BattleType";
import type * as Cmd from "@/battle/map/commands";
import type { FightObject } from "@/battle/map/FightObject";
import { FightSide } from "@/battle/map/GameObjConst";
import { General } from "@/battle/map/General";
import { PosUpdateMode, Soldier } from "@/battle/map/Soldier";
import { TP1_SPEC_KEY, ZD_HD } from "@/battle/scene/fighters/wj204007";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { battleLog } from "../../battleLog";
import type { BattleObjectLayer } from "../BattleObjectLayer";
import { BattleEffectManager } from "../effects/BattleEffectManager";
import { BaseSkill } from "../skills/BaseSkill";
import { SkillClassMap } from "../skills/SkillClassMap";
import { statusOf } from "../statuses/StatusClassMap";
import { numbersIn, readRecord } from "./readRecord";

/** Deaths that a fighter's own blow has caused. */
const BLOWS = [HurtFromType.Attack, HurtFromType.ADDITION, HurtFromType.STRIKE_BACK];

/** A handler of records as they come: completed from `blank`, and refused without a `required` field. */
function reading<R extends object>(blank: R, required: (keyof R)[], handle: (record: R) => void) {
  // The `try` spans the handler as well as the reading, so an error thrown while fighters are
  // being changed also ends here, and whatever was changed before the throw stays changed.
  return (raw: object) => {
    try {
      handle(readRecord(raw, blank, required));
    } catch (error) {
      console.error(`[battle] a command is left out: ${error}`);
    }
  };
}

/** A creation record with nothing in it. */
export const BLANK_CREATE: Cmd.CreateRecord = {
  id: 0,
  side: 2,
  type: 2,
  pos: [0, 0],
  gid: 0,
  sid: 0,
  bid: 0,
  tmpId: 0,
  grade: 1,
  extra: "",
};

/** Turns the battle server's records into what the fighters do. A bad record costs a console line and itself alone. */
export class BattleCommands {
  /** The handler of each command's event. */
  readonly handlers = {
    [EventConfig.BATTLE_CMD_CREATE_OBJ]: reading(BLANK_CREATE, ["id", "side", "type", "pos"], (record) =>
      this.layer.onCreateObj(record),
    ),
    [EventConfig.BATTLE_CMD_POS_UPDATE]: reading<Cmd.PosUpdateRecord>(
      { id: 0, pos: [0, 0] },
      ["id", "pos"],
      (record) => this.onPosUpdate(record),
    ),
    [EventConfig.BATTLE_CMD_MOVE_DISTANCE]: reading<Cmd.MoveDistanceRecord>(
      { id: 0, mdst: 0, npos: [0, 0] },
      ["id", "npos"],
      (record) => this.onMove(record),
    ),
    [EventConfig.BATTLE_CMD_ENERGY_UPDATE]: reading({ id: 0, anger: 0 }, ["id", "anger"], (record) =>
      this.onEnergy(record),
    ),
    [EventConfig.BATTLE_CMD_ADD_SKILL]: reading(
      { caster: 0, id: 0, type: "", skillInfo: {} },
      ["caster", "id", "type"],
      (record) => this.onSkill(record),
    ),
    [EventConfig.BATTLE_CMD_REMOVE_SKILL]: reading({ id: 0, intr: 0 }, ["id"], (record) =>
      this.onSkillEnd(record),
    ),
    [EventConfig.BATTLE_CMD_ATTR_CHANGE]: reading({ id: 0, prop: {} }, ["id", "prop"], ({ id, prop }) =>
      this.fighter(id)?.attrChange(prop),
    ),
    [EventConfig.BATTLE_CMD_TARGET_CHANGE]: reading({ id: 0, tid: 0 }, ["id"], ({ id, tid }) =>
      this.fighter(id)?.targetChange(this.layer.getObjByFid(tid)),
    ),
    [EventConfig.BATTLE_CMD_ATTACK]: reading({ id: 0, tid: 0, extra: {} }, ["id", "tid"], (record) =>
      this.onAttack(record),
    ),
    [EventConfig.BATTLE_CMD_OBJ_HURT]: reading(
      { id: 0, from: 0, dfrom: 0, val: 0, shieldVal: 0, mecha: 0, invin: 0, dtype: 0 },
      ["id"],
      (record) => this.onHurt(record),
    ),
    [EventConfig.BATTLE_CMD_OBJ_RECOVER]: reading({ id: 0, val: 0 }, ["id", "val"], ({ id, val }) =>
      this.fighter(id)?.recover(val),
    ),
    [EventConfig.BATTLE_CMD_HP_UPDATE]: reading({ id: 0, hp: 0 }, ["id", "hp"], (record) =>
      this.onHp(record),
    ),
    [EventConfig.BATTLE_CMD_ADD_STATUS]: reading<Cmd.AddStatusRecord>(
      { id: 0, to: 0, from: 0, type: "", args: [], secs: 0 },
      ["id", "to", "type"],
      (record) => this.onStatus(record),
    ),
    [EventConfig.BATTLE_CMD_REMOVE_STATUS]: reading({ id: 0 }, ["id"], (record) => this.onStatusEnd(record)),
    [EventConfig.BATTLE_CMD_SPEC_ACTION]: reading({ id: 0, key: "", args: "" }, ["key"], (record) =>
      this.onSpecAction(record),
    ),
    [EventConfig.BATTLE_CMD_DIE]: reading({ id: 0, from: 0, dfrom: -1 }, ["id"], (record) =>
      this.onDie(record),
    ),
  };

  /** The casts that run, by their id. */
  private readonly performSkills = new Map<number, BaseSkill>();
  /** Status id → the fid of its holder. */
  private readonly buffToMap = new Map<number, number>();

  /**
   * The handlers read `layer` only when a record arrives, so building their table does not depend
   * on it.
   */
  constructor(private readonly layer: BattleObjectLayer) {}

  /** Every engine frame. */
  battleHeartbeat(dt: number) {
    // A cast that has run its course stays in the map until `onSkillEnd` or `clear` takes it out,
    // or a new cast replaces it.
    for (const skill of this.performSkills.values()) skill.battleHeartbeat(dt);
  }

  /** Breaks off every cast and forgets the statuses. */
  clear() {
    // Stops the casts before the map is emptied, since the map holds the references needed to
    // reach them. The 1 is the same argument that `onSkill` passes when it replaces a cast.
    for (const skill of this.performSkills.values()) skill.skillStop(1);
    this.performSkills.clear();
    this.buffToMap.clear();
  }

  private onPosUpdate({ id, pos }: Cmd.PosUpdateRecord) {
    const unit = this.livingUnit(id);
    // While the layer chases frames the unit is put on the spot at once; otherwise the position is
    // only handed over to be remembered.
    unit?.positionUpdate(pos, this.layer.doChaseFrame ? PosUpdateMode.PlaceAtOnce : PosUpdateMode.Remember);
    this.log(unit, () => `is at ${pos}`);
  }

  /**
   * `mdst` is optional in the record and counts as 0 when left out; `id` and `npos` are not.
   */
  private onMove({ id, mdst, npos }: Cmd.MoveDistanceRecord) {
    const unit = this.livingUnit(id);
    unit?.posAccumulate(mdst, npos);
    this.log(unit, () => `moves to ${npos}`);
  }

  private onEnergy({ id, anger }: Cmd.EnergyRecord) {
    const general = this.livingUnit(id);
    if (!this.isDeployed(general)) return;
    // Updates the general first, because the display is given the values read back from it.
    general.energyUpdate(anger);
    this.layer.display?.onGeneralEnergyUpdate(general.gid, general.curEnergy, general.maxEnergy);
  }

  private onSkill({ caster: fid, id, type, skillInfo }: Cmd.PerformSkillRecord) {
    const caster = this.fighter(fid);
    if (!caster) return;
    // A type without a class of its own runs as a plain `BaseSkill`.
    const skill = new (SkillClassMap[type] ?? BaseSkill)();
    skill.init(type, id, skillInfo, caster, this.layer.field);
    // Stops a running cast with the same id, which would otherwise be overwritten in the map and
    // never stopped. It comes after `init`, so if that throws, the old cast goes on undisturbed.
    this.onSkillEnd({ id, intr: 1 });
    // Before the cast, which may be over within the call.
    caster.performSkill(id);
    // Registered before `perform`, so that a lookup by id during the call already finds the cast.
    this.performSkills.set(id, skill);
    skill.perform();
    if (this.isDeployed(caster)) this.layer.display?.onGeneralPerformSkill(caster.gid);
    this.log(caster, () => `casts ${type}`);
  }

  /**
   * An id that is not running is ignored. `intr` is 0 when the record leaves it out.
   */
  private onSkillEnd({ id, intr }: Cmd.InterruptSkillRecord) {
    this.performSkills.get(id)?.skillStop(intr);
    this.performSkills.delete(id);
  }

  private onAttack(record: Cmd.AttackRecord) {
    const attacker = this.fighter(record.id);
    // The target is looked up only once the attacker is found, so a missing attacker gives one
    // warning, not two.
    const target = attacker && this.fighter(record.tid);
    if (!target) return;
    attacker.attack(target, record);
    this.log(attacker, () => `attacks ${target.ObjName}`);
  }

  private onHurt(record: Cmd.HurtRecord) {
    const victim = this.fighter(record.id);
    if (!victim) return;
    const { from, dfrom } = record;
    // What `from` means depends on `dfrom`: for KILL it is the id of a cast, whose caster is the
    // source; otherwise it is first taken as a fid.
    let source =
      dfrom === HurtFromType.KILL ? this.performSkills.get(from)?.casterObj : this.layer.getObjByFid(from);
    // For STATUS, `from` is a status id. If status 40 is mapped to fid 7, fighter 7 becomes the
    // source and his buff 40 performs its hurt on the victim. An unmapped id keeps the fid lookup
    // above.
    if (dfrom === HurtFromType.STATUS && this.buffToMap.has(from)) {
      source = this.holderOf(from);
      source?.getBuffById(from)?.performHurt(victim);
    }
    // `source` may be undefined here, as when the cast has already been removed.
    victim.realHurt(record, source);
    const isBoss = victim.isGeneral && victim.fightSide === FightSide.SideDefence;
    // Reports the damage including what the shield took: `val` 70 with `shieldVal` 30 emits 100.
    if (isBoss && this.layer.battleType === BattleType.AlienInvade)
      EventManager.Instance.emit(EventConfig.BATTLE_BOSS_HURT, record.val + record.shieldVal, victim);
  }

  private onHp({ id, hp }: Cmd.HpUpdateRecord) {
    const fighter = this.fighter(id);
    // A record that arrives after the death leaves the hit points as they are.
    if (!fighter || fighter.isDie) return;
    fighter.hpUpdate(hp);
    if (this.isDeployed(fighter))
      this.layer.display?.onGeneralHpUpdate(fighter.gid, fighter.hp, fighter.hpMax);
  }

  private onStatus(record: Cmd.AddStatusRecord) {
    const holder = this.fighter(record.to);
    // Noted even if the holder is not on the map; in that case `statusOf` is not called at all,
    // because `?.` skips its arguments too.
    this.buffToMap.set(record.id, record.to);
    holder?.addBuff(statusOf(record, holder));
    this.log(holder, () => `gains ${record.type}`);
  }

  private onStatusEnd({ id }: Cmd.RemoveStatusRecord) {
    // The holder has to be found before the entry is deleted, as the record carries only the
    // status id.
    const holder = this.holderOf(id);
    holder?.removeBuff(id);
    this.buffToMap.delete(id);
    this.log(holder, () => `loses the status ${id}`);
  }

  private onSpecAction({ id, key, args }: Cmd.SpecActionRecord) {
    // Goes to the named fighter unless the key is `TP1_SPEC_KEY` and the id finds nobody. Then
    // `args` names the shooter and the target: "[3,8]" shoots from fighter 3 at fighter 8.
    if (key !== TP1_SPEC_KEY || this.layer.getObjByFid(id)) {
      this.fighter(id)?.handleSpecAction(key, args);
      return;
    }
    // Text that is not a JSON list gives no numbers, so both ends are undefined and nothing is
    // shot.
    const [from, to] = numbersIn(args).map((fid) => this.layer.getObjByFid(fid));
    if (from && to && !to.isDie) BattleEffectManager.ins.onObjShoot2Target(from, to, ZD_HD, true);
  }

  private onDie({ id, from, dfrom }: Cmd.DieRecord) {
    const victim = this.fighter(id);
    // A repeated death record stops here, so the killer, the display and the layer are not told
    // twice.
    if (!victim || victim.isDie) return;
    // The killer is told while the victim has not yet died, and is skipped without a warning if no
    // longer on the map.
    if (BLOWS.includes(dfrom)) this.layer.getObjByFid(from)?.dieFromSelf(victim, dfrom);
    victim.die();
    this.log(victim, () => "dies");
    if (this.isDeployed(victim)) this.layer.display?.onGeneralDie(victim.gid);
    this.layer.onObjDie(victim);
  }

  /**
   * Dead fighters still on the map are returned too, so callers that need a living one must check
   * `isDie`.
   */
  private fighter(fid: number) {
    const fighter = this.layer.getObjByFid(fid);
    if (!fighter) console.warn(`[battle] a command names the fighter ${fid}, who is not on the map`);
    return fighter;
  }

  /**
   * Gives undefined for the dead and for anything that is not a `Soldier`; only a fid that is not
   * on the map causes a warning.
   */
  private livingUnit(fid: number) {
    const unit = this.fighter(fid);
    return unit instanceof Soldier && !unit.isDie ? unit : undefined;
  }

  private holderOf(statusId: number) {
    const fid = this.buffToMap.get(statusId);
    // Compares with undefined because a fid of 0 would also be falsy. Unlike `fighter`, it gives
    // no warning.
    return fid === undefined ? undefined : this.layer.getObjByFid(fid);
  }

  /** Whether it is a general of the deploy bar. */
  private isDeployed(fighter: FightObject | undefined): fighter is General {
    // Undefined fails the first test, so callers may pass the result of a lookup directly.
    return (
      fighter instanceof General &&
      fighter.fightSide === FightSide.SideAttack &&
      !this.layer.field.isDefenceWar
    );
  }

  private log(fighter: FightObject | undefined, deed: () => string) {
    // The text is built inside the closure, so it costs nothing unless `battleLog` calls it.
    if (fighter) battleLog(() => `${this.layer.curBattleFrame} ${fighter.ObjName} ${deed()}`);
  }
}

/**
 * Merges the event's arguments into `EventParams` for type checking; it has no effect at run time.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BATTLE_BOSS_HURT]: [damage: number, boss: FightObject];
  }
}
