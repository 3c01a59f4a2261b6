/*
 * Plays out one skill. The victims are picked when the cast begins and stay the same; their hits,
 * the lasting effects and the end of the cast are then planned on the field's agenda. Most of
 * these steps run only while the cast's id is in `caster.casts`, so a stun or death that takes it
 * out through `endCast` drops whatever is left.
 */
import { BattleCmd, HurtFromType } from "@/battle/BattleConst";
import type { WireTile } from "@/battle/map/MapConst";
import { table } from "../../tables";
import { warnOnce } from "../../warnOnce";
import { type Field, RATE } from "./Field";
import type { Fighter } from "./Fighter";
import { addStatus, endCast, heal, hurt, removeStatus } from "./harm";
import { type Boon, SKILLS, type Skill } from "./skills";
import { strike } from "./strike";

/** The columns of `info_skill` that give a cast its shape. */
interface SkillRow {
  singSecs: number;
  /** How long it lasts; it hits once a second meanwhile. */
  secs?: number;
  skillRadius?: number;
  /** Hits in quick succession, `interval` sixtieths of a second apart. */
  effectParams?: { times: number; interval: number };
}

/** Seconds from the beginning of a cast, or the end of its charge, to its first hit. */
const SWING = 0.5;
/** Tiles that a skill reaches whose row does not say. */
const RADIUS = 4;

const lifeOf = ({ hp, body }: Fighter) => hp / body.hp;
/**
 * Least share of hit points, not fewest. Ties keep their order, so among `enemiesOf` the nearest
 * wins.
 */
const weakest = (fighters: Fighter[]) => fighters.toSorted((a, b) => lifeOf(a) - lifeOf(b)).slice(0, 1);

function reached(field: Field, caster: Fighter, target: Fighter, { aim, most = 6 }: Skill, radius: number) {
  const friends = field.army(caster.side).filter((one) => one.isGeneral);
  // The target comes first, even from beyond the radius, and the set keeps him from counting
  // twice.
  const about = (place: WireTile) =>
    [...new Set([target, ...field.enemiesOf(caster, place, radius)])].slice(0, most);
  const aims = {
    target: () => [target],
    area: () => about(target.centre),
    around: () => about(caster.centre),
    rush: () => weakest(field.enemiesOf(caster, caster.centre, 2 * RADIUS).filter((one) => one.isGeneral)),
    self: () => [caster],
    friends: () => friends,
    friend: () => weakest(friends.filter((one) => one !== caster)),
  };
  const found = aims[aim]();
  // Never empty, because `cast` reads `victims[0]`: a lone general's `friend` skill falls on
  // himself, a rush without a general in reach on the target.
  return found.length ? found : [aim === "friend" ? caster : target];
}

function give(field: Field, caster: Fighter, to: Fighter, [type, amount, secs]: Boon) {
  // A shield of 0.2 on 5000 full hit points holds 1000; a burn counts in the caster's blows; other
  // amounts pass as they are.
  const unit = type === "shield" ? to.body.hp : type.endsWith("_hurt") ? caster.attack : 1;
  addStatus(field, caster, to, type, amount * unit, secs);
}

/** The tile before a target on which a rush ends. */
function rushEnd({ tile }: Fighter, target: Fighter): WireTile {
  const [col, row] = target.centre;
  // Stops 1.5 tiles short of the target's edge: 10 tiles from a centre of radius 1.4, the share is
  // (8.6 - 1.5) / 10 = 0.71. Nearer than that he stays put.
  const share = Math.max(0, target.gapFrom(tile) - 1.5) / (Math.hypot(col - tile[0], row - tile[1]) || 1);
  return [Math.round(tile[0] + (col - tile[0]) * share), Math.round(tile[1] + (row - tile[1]) * share)];
}

/** A general spends his energy on his skill; on a plain blow while nothing is known of that. */
export function cast(field: Field, caster: Fighter, target: Fighter): void {
  const { name, skill: type } = table<{ name: string; skill: string }>("info_generals")[
    caster.body.record.gid
  ];
  // A missing type becomes NaN here, which finds no skill and leads to the plain blow.
  const skill = SKILLS[Number(type?.slice(2))];
  const row = table<SkillRow>("info_skill")[type];
  if (!skill || !row) {
    const place = row ? "standin/battle/sim/skills.ts" : "assets/data/info_skill.json";
    warnOnce(`${name} only strikes a plain blow: ${place} does not say what his skill ${type} does`);
    strike(field, caster, target);
    return;
  }
  const { singSecs, secs, skillRadius = RADIUS, effectParams } = row;
  const victims = reached(field, caster, target, skill, skillRadius);
  const pos = skill.aim === "rush" ? rushEnd(caster, victims[0]) : victims[0].tile;
  const id = field.newId();
  const skillInfo = {
    tids: victims.map((one) => one.id),
    pos,
    tp1: Number(Boolean(caster.status("tp_buff1"))),
  };
  caster.casts.add(id);
  // He is free one second after the charge, even while a longer skill still hits.
  caster.freeAt = field.now + (singSecs + 2 * SWING) * RATE;
  field.tell(BattleCmd.PerformSkill, { caster: caster.id, id, type, skillInfo });

  const later = (seconds: number, action: () => void) =>
    field.after(singSecs + SWING + seconds, () => caster.casts.has(id) && action());
  const wound = (victim: Fighter) => {
    // Judged as each hit lands, so earlier hits of the same cast can bring a victim below half and
    // double the next.
    const isKill = skill.executes && lifeOf(victim) < 0.5;
    const cause = isKill ? { dfrom: HurtFromType.KILL, from: id } : { dfrom: HurtFromType.SKILL };
    if (skill.power) hurt(field, caster, victim, caster.attack * skill.power * (isKill ? 2 : 1), cause);
  };
  if (skill.aim === "rush") {
    caster.tile = pos;
    // Not through `later`: the tile has already changed, so the client must hear of it even if the
    // cast is broken off.
    field.after(SWING, () => field.tell(BattleCmd.PosUpdate, { id: caster.id, pos }));
  }
  // Three times at an interval of 20 hit at 0, 1/3 and 2/3 of a second; without `effectParams`,
  // `secs` of 3 hits at 0, 1 and 2.
  const hits = effectParams?.times ?? secs ?? 1;
  const pause = effectParams ? effectParams.interval / 60 : 1;
  const hop = skill.hops ? 0.3 : 0;
  victims.forEach((victim, i) => {
    for (let hit = 0; hit < hits; hit++) later(hit * pause + i * hop, () => wound(victim));
    const { hops: key } = skill;
    const args = JSON.stringify([victims[i - 1]?.id, victim.id]);
    // Each link is told one hop ahead of its wound: for the third victim at 0.3 seconds, the wound
    // at 0.6.
    if (key && i) later((i - 1) * hop, () => field.tell(BattleCmd.SpecAction, { id: 0, key, args }));
  });
  // Planned after the wounds, so in their shared frame the first hit lands before any status it
  // brings.
  later(0, () => linger(field, caster, victims, skill));
  later((secs ?? (hits - 1) * pause + victims.length * hop) + SWING, () => endCast(field, caster, id));
}

/** What a skill leaves behind, besides wounds. */
function linger(field: Field, caster: Fighter, victims: Fighter[], { gives, gains, heals, purifies }: Skill) {
  for (const one of victims) {
    if (gives) give(field, caster, one, gives);
    if (!purifies || !one.isAlive) continue;
    // `removeStatus` puts a new array in place, so this loop safely walks the old one.
    for (const status of one.statuses) if (status.from.side !== one.side) removeStatus(field, one, status);
    field.tell(BattleCmd.SpecAction, { id: one.id, key: "purify", args: "[]" });
  }
  if (gains) give(field, caster, caster, gains);
  // Heals the side's living generals, whether or not the skill reached them.
  for (const friend of field.army(caster.side))
    if (heals && friend.isGeneral && !friend.body.isGiant) heal(field, friend, heals);
}
