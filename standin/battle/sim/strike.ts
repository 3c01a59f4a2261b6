import { BattleCmd, HurtFromType, HurtType, MechanismType, NEAR_ATTACK_RANGE } from "@/battle/BattleConst";
import { type Field, RATE } from "./Field";
import type { Fighter } from "./Fighter";
import { addStatus, heal, hurt } from "./harm";

/** Seconds between two blows. */
export const PAUSE = 1.2;
/** Seconds from a swing to its hit, and tiles a second that a shot flies. */
const SWING = 0.2;
const FLIGHT = 18;
const CRIT_CHANCE = 0.12;
const MISS_CHANCE = 0.05;
const ENERGY_OF_A_BLOW = 20;
const LAMPS = 5;

/** What a blow does besides its damage. */
type Knack = (field: Field, striker: Fighter, target: Fighter) => void;

const splash =
  (radius: number): Knack =>
  (field, striker, target) => {
    const cause = { dfrom: HurtFromType.ADDITION, mecha: MechanismType.ZJ };
    for (const one of field.enemiesOf(striker, target.centre, radius).slice(0, 4))
      if (one !== target) hurt(field, striker, one, striker.attack * 0.3, cause);
  };

/** By the template of a tower or a general. */
const KNACKS: Record<number, Knack> = {
  1003: splash(2),
  1004: (field, tower, target) => addStatus(field, tower, target, "move_speed_percent", -4000, 2),
  1005: (field, tower, target) => addStatus(field, tower, target, "burning_hurt", tower.attack * 0.15, 2),
  1007: (field, tower) => {
    for (const one of field.army(tower.side))
      if (one.isBuilding && one.gapFrom(tower.centre) < 6) heal(field, one, 0.01);
  },
  202010: (field, general, target) => general.status("tp_buff3") && splash(2)(field, general, target),
  // Each blow lights a lamp; with the one after the last they go out, and save him for a moment.
  204008: (field, general) => {
    const lit = general.blows % (LAMPS + 1);
    field.tell(BattleCmd.SpecAction, { id: general.id, key: "qixingdeng", args: `[${lit}]` });
    if (!lit) addStatus(field, general, general, "invincible", 1, 1.5);
  },
};

/** The tower whose damage nothing lessens. */
const THUNDER = 1006;

/** Sets a general's energy. */
export function setEnergy(field: Field, general: Fighter, energy: number): void {
  general.energy = Math.min(100, energy);
  field.tell(BattleCmd.EnergyUpdate, { id: general.id, anger: general.energy });
}

/** One swing or shot, which hits a moment later. */
export function strike(field: Field, striker: Fighter, target: Fighter): void {
  const { gid, tmpId } = striker.body.record;
  const extra = gid === 202010 && striker.status("tp_buff3") ? { jn202010_tp3: 1 } : {};
  field.tell(BattleCmd.Attack, { id: striker.id, tid: target.id, extra });
  striker.blows++;
  striker.freeAt = field.now + 0.5 * RATE;
  striker.armedAt = field.now + (PAUSE * RATE) / striker.prop.atkSpeed;
  if (striker.isGeneral) setEnergy(field, striker, striker.energy + ENERGY_OF_A_BLOW);
  const flight = striker.body.range > NEAR_ATTACK_RANGE ? target.gapFrom(striker.centre) / FLIGHT : 0;
  field.after(SWING + flight, () => {
    if (!target.isAlive) return;
    if (target.isGeneral && field.random() < MISS_CHANCE) {
      dodge(field, striker, target);
      return;
    }
    const isCrit = striker.isGeneral && field.random() < CRIT_CHANCE;
    const damage = striker.attack * (0.9 + 0.2 * field.random()) * (isCrit ? 2 : 1);
    const dtype = tmpId === THUNDER ? HurtType.REAL : HurtType.Normal;
    hurt(field, striker, target, damage, { mecha: isCrit ? MechanismType.CRIT : 0, dtype });
    if (striker.isAlive) KNACKS[gid || tmpId]?.(field, striker, target);
  });
}

function dodge(field: Field, striker: Fighter, target: Fighter) {
  hurt(field, striker, target, 0, { mecha: MechanismType.MISS });
  const riposte = target.status("tp201002_3");
  const cause = { dfrom: HurtFromType.STATUS, from: riposte?.id, mecha: MechanismType.FJ };
  if (riposte) hurt(field, target, striker, target.attack, cause);
  else if (target.status("tp_buff2"))
    hurt(field, target, striker, target.attack / 2, {
      dfrom: HurtFromType.STRIKE_BACK,
      mecha: MechanismType.FJ,
    });
}
