import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Mission_Type } from "@/home/missions/MissionConst";
import { Rank_Type } from "@/pvp/Rank_Type";
import { ACT_Id } from "../ACT_Id";

/** The boards of weekly activities. */
export type ActBoard = Rank_Type.TREA_HUNT | Rank_Type.WAR_SIMULATE | Rank_Type.MILLION_FORGE;

/** A kind of missions, and the dot that tells of a reward among them. */
interface WeeklyMissions {
  kind: Mission_Type;
  dot: string;
}

/** What tells one weekly activity from the others. */
export interface WeeklyAct {
  /** Name of its pictures. */
  art: string;
  /** The player's deed in it. */
  verb: string;
  lock: string;
  /** The item that its exchange takes; the guy hunt's is its score item. */
  currency?: number;
  /** Its missions: those for the whole activity, and those of a day. */
  challenges: WeeklyMissions;
  errands?: WeeklyMissions;
  giftDot: string;
  exchangeDot: string;
  /** Its board, the dot of its reward, and what the board counts. */
  rank?: { type: ActBoard; dot: string; unit: string };
  /** Whether its rounds are vaults, which show their prices while they are locked. */
  hasVaults?: boolean;
}

/** The four weekly activities. */
export const weeklyActs: Record<ACT_Id, WeeklyAct> = {
  [ACT_Id.GUY_HUNT]: {
    art: "guy_hunt",
    verb: "寻访",
    lock: UnLockConfig.MSXF,
    challenges: { kind: Mission_Type.GUY_HUNT_TASK, dot: Dot.GUY_HUNT_CHALLENGE },
    errands: { kind: Mission_Type.GUY_HUNT_ACTIVE_TASK, dot: Dot.GUY_HUNT_ACTIVE_MISSION },
    giftDot: Dot.GUY_HUNT_GIFT,
    exchangeDot: Dot.GUY_HUNT_EXCHANGE,
  },
  [ACT_Id.TREA_HUNT]: {
    art: "trea_hunt",
    verb: "寻宝",
    lock: UnLockConfig.LYTB,
    currency: 112005,
    challenges: { kind: Mission_Type.TREA_HUNT_TASK, dot: Dot.TREA_HUNT_CHALLENGE },
    errands: { kind: Mission_Type.TREA_HUNT_ACTIVE_TASK, dot: Dot.TREA_HUNT_ACTIVE_MISSION },
    giftDot: Dot.TREA_HUNT_GIFT,
    exchangeDot: Dot.TREA_HUNT_EXCHANGE,
    rank: { type: Rank_Type.TREA_HUNT, dot: Dot.TREA_HUNT_RANK, unit: "次" },
    hasVaults: true,
  },
  [ACT_Id.WAR_SIMULATE]: {
    art: "war_simulate",
    verb: "演武",
    lock: UnLockConfig.SPYW,
    currency: 112007,
    challenges: { kind: Mission_Type.WAR_SIMULATE_TASK, dot: Dot.WAR_SIM_CHALLENGE },
    errands: { kind: Mission_Type.WAR_SIMULATE_ACTIVE_TASK, dot: Dot.WAR_SIM_ACTIVE_MISSION },
    giftDot: Dot.WAR_SIM_GIFT,
    exchangeDot: Dot.WAR_SIM_EXCHANGE,
    rank: { type: Rank_Type.WAR_SIMULATE, dot: Dot.WAR_SIM_RANK, unit: "次" },
  },
  [ACT_Id.MILLION_FORGE]: {
    art: "million_forge",
    verb: "炼兵",
    lock: UnLockConfig.BLCB,
    currency: 112009,
    challenges: { kind: Mission_Type.MILLION_FORGE_TASK, dot: Dot.MILLION_FORGE_CHALLENGE },
    giftDot: Dot.MILLION_FORGE_GIFT,
    exchangeDot: Dot.MILLION_FORGE_EXCHANGE,
    rank: { type: Rank_Type.MILLION_FORGE, dot: Dot.MILLION_FORGE_RANK, unit: "分" },
    hasVaults: true,
  },
};

/** All its missions. */
export const missionsOf = ({ challenges, errands }: WeeklyAct): WeeklyMissions[] =>
  errands ? [challenges, errands] : [challenges];

/** What the screens of a weekly activity are opened with. */
export interface ActParams {
  actId: ACT_Id;
}
