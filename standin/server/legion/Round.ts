import { int64ToNumArr } from "@/foundation/text/NumberText";
import { DefenderState } from "@/legion/battle/LegionBattleData";
import type { BattleLegion, BattleMember, BattleReport } from "@/legion/battle/protocol";
import type { BattleMiscRow } from "@/legion/battle/rows";
import { clock } from "../../clock";
import { table } from "../../tables";
import type { Legion, Member, Someone } from "./legions";
import { strengthOf, totalForceOf } from "./roster";

export const battleMisc = table<BattleMiscRow>("info_legion_battle_misc")[1];

const WIN = 3;
/** Challenges of each side that have been made before any player comes. */
const EARLY = 6;

interface Challenge {
  atker: Someone;
  defer: Someone;
  star: number;
  percent: number;
  time: number;
  /** Whether it is still being fought. */
  isOpen: boolean;
}

const sum = (values: number[]) => values.reduce((all, one) => all + one, 0);

/** One turn of the legion battle between two legions: the challenges, and all that follows from them. */
export class Round {
  private readonly challenges: Challenge[] = [];

  /** Members who have joined after `start`, in server seconds, take no part. */
  constructor(
    readonly my: Legion,
    readonly enemy: Legion,
    private readonly start: number,
  ) {
    this.fightEarly(my, enemy);
    this.fightEarly(enemy, my);
  }

  /** Those of a side who take part. */
  fightersOf(side: Legion): Member[] {
    return side.members.filter(({ since }) => since <= this.start);
  }

  /** Begins a challenge; the caller fills in how it has gone. */
  challenge(atker: Someone, defer: Someone): Challenge {
    const made = { atker, defer, star: 0, percent: 0, time: clock.now(), isOpen: true };
    this.challenges.push(made);
    return made;
  }

  /** How somebody has fared, as the player with the uid `viewer` sees it. */
  recordOf({ uid }: Someone, viewer = 0): BattleMember {
    const attacks = this.challenges.filter(({ atker }) => atker.uid === uid);
    const defences = this.challenges.filter(({ defer }) => defer.uid === uid);
    const won = attacks.filter(({ star }) => star === WIN);
    const defFailCnt = defences.filter(({ star }) => star === WIN).length;
    const standing = defences.some(({ isOpen }) => isOpen) ? DefenderState.Engaged : DefenderState.Open;
    return {
      uid,
      atkCnt: attacks.length,
      myAtkCnt: defences.filter(({ atker }) => atker.uid === viewer).length,
      status: defFailCnt >= battleMisc.defFailCnt ? DefenderState.Fallen : standing,
      score: sum(attacks.map(({ percent }) => percent)),
      atkWinCnt: won.length,
      defWinCnt: defences.filter(({ star, isOpen }) => !isOpen && star < WIN).length,
      defFailCnt,
      fightGetForce: int64ToNumArr(sum(won.map(({ defer }) => strengthOf(defer)))),
    };
  }

  /** The destruction that a side has done. */
  scoreOf(side: Legion): number {
    return sum(this.fightersOf(side).map((member) => this.recordOf(member).score));
  }

  /** The finished challenges that a side has made, the latest first. */
  reportsOf(side: Legion): BattleReport[] {
    return this.challenges
      .filter(({ atker, isOpen }) => !isOpen && side.members.some(({ uid }) => uid === atker.uid))
      .map(({ atker, defer, star, time }) => ({
        atker: atker.uid,
        defer: defer.uid,
        atkForce: int64ToNumArr(strengthOf(atker)),
        defForce: int64ToNumArr(strengthOf(defer)),
        star,
        fightTime: time,
      }))
      .reverse();
  }

  /** The strongest people of this world have not waited for the players. */
  private fightEarly(side: Legion, other: Legion) {
    const byStrength = (legion: Legion) =>
      this.fightersOf(legion)
        .filter(({ player }) => !player)
        .sort((a, b) => strengthOf(b) - strengthOf(a));
    const targets = byStrength(other).slice(2);
    const attackers = targets.length ? byStrength(side).slice(0, EARLY) : [];
    attackers.forEach((atker, i) => {
      const defer = targets[(i >> 1) % targets.length];
      const percent = Math.min(100, Math.round((100 * strengthOf(atker)) / strengthOf(defer)));
      const star = Math.floor((WIN * percent) / 100);
      Object.assign(this.challenge(atker, defer), {
        star,
        percent,
        time: this.start + 70 * i,
        isOpen: false,
      });
    });
  }
}

/** A legion as a side of a turn, or before it has one. */
export function sideOf(legion: Legion, round?: Round): BattleLegion {
  const { id, name, icon } = legion;
  return {
    lid: id,
    name,
    icon,
    force: int64ToNumArr(totalForceOf(legion)),
    score: round?.scoreOf(legion) ?? 0,
  };
}
