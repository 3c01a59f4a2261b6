import { BattleCmd, HurtFromType, HurtType, MechanismType } from "@/battle/BattleConst";
import type { Field } from "./Field";
import type { Fighter, Status } from "./Fighter";

/** Statuses under which a fighter does nothing. */
export const STUNS = ["dizzy", "frozen", "jn203009_frozen", "charm"];
/** Statuses that hurt once a second. */
const BURNS = ["burning_hurt", "poison_hurt"];

/** How a damage came about, beyond who dealt it. */
export interface Cause {
  dfrom?: HurtFromType;
  /** The status or the cast, where `dfrom` asks for one. */
  from?: number;
  mecha?: number;
  dtype?: HurtType;
}

/** Deals damage: to a shield first, then to hit points. */
export function hurt(
  field: Field,
  dealer: Fighter,
  victim: Fighter,
  damage: number,
  cause: Cause = {},
): void {
  if (!victim.isAlive) return;
  const { id } = victim;
  const { dfrom = HurtFromType.Attack, from = dealer.id, mecha = 0, dtype = HurtType.Normal } = cause;
  const invin = victim.status("invincible") ? 1 : 0;
  const eased = dtype === HurtType.REAL ? 1 : 2 - victim.factor("hurt_reduce");
  const whole = invin ? 0 : Math.ceil(damage * eased);
  const shield = victim.status("shield");
  const shieldVal = Math.min(whole, shield?.amount ?? 0);
  const val = whole - shieldVal;
  field.tell(BattleCmd.Hurt, { id, from, dfrom, val, shieldVal, mecha, invin, dtype });
  if (shield) {
    shield.amount -= shieldVal;
    if (!shield.amount) removeStatus(field, victim, shield);
  }
  victim.hp = Math.max(0, victim.hp - val);
  field.tell(BattleCmd.HpUpdate, { id, hp: victim.hp });
  if (victim.isAlive) return;
  interrupt(field, victim);
  for (const status of victim.statuses) removeStatus(field, victim, status);
  field.tell(BattleCmd.Die, { id, from, dfrom });
}

/** Gives back a share of the greatest hit points. */
export function heal(field: Field, fighter: Fighter, share: number): void {
  const val = Math.min(fighter.body.hp - fighter.hp, Math.ceil(fighter.body.hp * share));
  if (!fighter.isAlive || !val) return;
  fighter.hp += val;
  field.tell(BattleCmd.Recover, { id: fighter.id, val });
  field.tell(BattleCmd.HpUpdate, { id: fighter.id, hp: fighter.hp });
}

/** Puts a status on a fighter, in the place of one of its type. Buildings only burn, and giants shake off a stun. */
export function addStatus(
  field: Field,
  from: Fighter,
  to: Fighter,
  type: string,
  amount: number,
  secs: number,
): void {
  if (!to.isAlive || (to.isBuilding && !BURNS.includes(type))) return;
  if (STUNS.includes(type)) {
    if (to.body.isGiant) {
      hurt(field, from, to, 0, { dfrom: HurtFromType.SKILL, mecha: MechanismType.JY });
      return;
    }
    interrupt(field, to);
  }
  const before = to.status(type);
  if (before) removeStatus(field, to, before);
  const status: Status = { id: field.newId(), type, amount: Math.round(amount), from };
  to.statuses = [...to.statuses, status];
  field.tell(BattleCmd.AddStatus, {
    id: status.id,
    to: to.id,
    from: from.id,
    type,
    args: [status.amount],
    secs,
  });
  tellSpeed(field, to, status);
  for (let second = 1; BURNS.includes(type) && second <= secs; second++)
    field.after(second, () => {
      if (to.statuses.includes(status))
        hurt(field, from, to, amount, { dfrom: HurtFromType.STATUS, from: status.id });
    });
  field.after(secs, () => removeStatus(field, to, status));
}

/** Ends a status, unless it has ended. */
export function removeStatus(field: Field, fighter: Fighter, status: Status): void {
  if (!fighter.statuses.includes(status)) return;
  fighter.statuses = fighter.statuses.filter((one) => one !== status);
  field.tell(BattleCmd.RemoveStatus, { id: status.id });
  tellSpeed(field, fighter, status);
}

/** Ends a cast, unless it has ended; `intr` is 1 when it is broken off. */
export function endCast(field: Field, caster: Fighter, id: number, intr = 0): void {
  if (caster.casts.delete(id)) field.tell(BattleCmd.InterruptSkill, { id, intr });
}

function interrupt(field: Field, fighter: Fighter) {
  for (const id of fighter.casts) endCast(field, fighter, id, 1);
}

function tellSpeed(field: Field, { id, prop, isAlive }: Fighter, { type }: Status) {
  if (isAlive && type.includes("speed")) field.tell(BattleCmd.AttrChange, { id, prop });
}
