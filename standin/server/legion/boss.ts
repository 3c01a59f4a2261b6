/*
 * Runs the legion's hunt for its boss: fights, cheers, the ranking by damage and the boxes won.
 * The day's damage and cheers belong to the legion, the day's counts of fights and cheers to the
 * player, while boxes and lifetime damage stay in the player's lasting record. A finished fight
 * passes its damage, raised by the cheers, to the legion's total; layers completed that way become
 * boxes for its players, who open them with a separate request.
 */
import { BattleType } from "@/battle/BattleType";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { Mission_Type } from "@/home/missions/MissionConst";
import { calls } from "@/legion/boss/protocol";
import {
  type BossMiscRow,
  type BossRow,
  type BossStepRow,
  CHEERS,
  type CheerKind,
  isBossDay,
  layerAt,
} from "@/legion/boss/rows";
import { robotArmy } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { draw } from "../../chance";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { keptToday } from "../../kept";
import { type Player, state } from "../../Player";
import { robotChiefs, robotGrades } from "../../people";
import { together } from "../../rewards";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { gain, pay } from "../home/items";
import { sendMissions } from "../home/missions";
import { isVeteran } from "../home/player";
import { type Legion, placeOf, playersIn } from "./legions";
import { lineOf, strengthOf } from "./roster";

const BOSS = 1;
const LV_BU = 202008;
const misc = table<BossMiscRow & { fightTimes: number }>("info_legion_boss_misc")[1];
const boss = table<BossRow>("info_legion_boss")[BOSS];
const steps = table<BossStepRow>("info_legion_boss_step");

robotChiefs.set(boss.robotId, LV_BU);
robotGrades.set(boss.robotId, 100);

/** Member → damage of this day, and the starts of the cheers. Half of an old legion has fought before the player comes. */
const huntOf = keptToday((legion: Legion) => {
  // The index is the place among all members, so those at 0, 2, 4 and so on have fought, unless
  // they are players. Each of them starts with damage of twice their strength.
  const early = legion.isOld ? legion.members.filter(({ player }, i) => !player && i % 2 === 0) : [];
  return {
    damage: new Map(early.map((member) => [member.uid, 2 * strengthOf(member)])),
    cheers: legion.isOld ? [clock.now() - 600] : [],
  };
});
/**
 * The names of the cheer counts must match those in misc and CHEERS, which index both objects with
 * the same key. They also go to the client as they are.
 */
const ownDay = keptToday((_: Player) => ({ fights: 0, coinCheerTimes: 0, goldCheerTimes: 0 }));
/** Damage boxes that wait, and all the damage that the player has ever done. */
const record = state((player) =>
  isVeteran(player) ? { boxes: 1, damage: 3_000_000 } : { boxes: 0, damage: 0 },
);

/**
 * Summed by uid and not by the list of members, so damage once done stays in the total; the
 * ranking lists current members only.
 */
const totalOf = (legion: Legion) => [...huntOf(legion).damage.values()].reduce((sum, one) => sum + one, 0);
/**
 * A cheer ends exactly cheerKeepTime after its start. Expired ones remain in the list and are
 * merely passed over here.
 */
const lasting = (legion: Legion) =>
  huntOf(legion).cheers.filter((start) => start + misc.cheerKeepTime > clock.now());

/** Tells a member how the legion stands against its boss. */
export function sendBoss(player: Player<typeof calls>): void {
  const legion = placeOf(player)?.legion;
  const { boxes } = player.get(record);
  // Set before the check for a legion, so that the tip goes out for a player who has none, even if
  // boxes still wait in the record.
  setTip(player, CommonTipsConfig.LEGION_BOSS, Number(!!legion && boxes > 0));
  if (!legion) return;
  const { fights, ...cheered } = ownDay(player);
  player.send("rpc_client_legion_boss_info", {
    targetBoss: BOSS,
    lastChallengeTimes: misc.fightTimes - fights,
    reward: boxes,
    totalDamage: int64ToNumArr(totalOf(legion)),
    ...cheered,
    cheers: lasting(legion),
  });
}

/** Counts damage for the player and the legion; each layer that it completes is a box for every member. */
function strike(player: Player, legion: Legion, damage: number) {
  const hunt = huntOf(legion);
  // Must be read before the damage is added, as boxes are the difference between the layers. A
  // blow that lifts the legion from layer 4 to 6 brings two boxes to each player in it.
  const before = layerAt(totalOf(legion), steps).layer;
  hunt.damage.set(player.uid, (hunt.damage.get(player.uid) ?? 0) + damage);
  player.get(record).damage += damage;
  // Comes after the lifetime damage has grown, because that is the figure the missions read as
  // their standing.
  sendMissions(player, Mission_Type.LEGION_BOSS);
  for (const member of playersIn(legion)) {
    member.get(record).boxes += layerAt(totalOf(legion), steps).layer - before;
    sendBoss(member);
  }
}

/** The player's legion on a day when the boss is there. */
const huntingLegion = (player: Player) =>
  isBossDay(misc, clock.now()) ? placeOf(player)?.legion : undefined;

feature(calls, {
  login: sendBoss,
  standing: { LegionBossDamageTemplate: (player) => player.get(record).damage },
  answers: {
    rpc_server_legion_boss_info: sendBoss,
    rpc_server_legion_boss_rank(player) {
      const legion = placeOf(player)?.legion;
      // Members who have done no damage today are left out, so ranks run from 1 without gaps.
      const rows = (legion?.members ?? [])
        .map((member) => ({ member, damage: (legion && huntOf(legion).damage.get(member.uid)) ?? 0 }))
        .filter(({ damage }) => damage > 0)
        .sort((a, b) => b.damage - a.damage)
        .map(({ member, damage }, i) => ({
          ...lineOf(member),
          rank: i + 1,
          totalDamage: int64ToNumArr(damage),
        }));
      player.send("rpc_client_legion_boss_rank", rows);
    },
    rpc_server_legion_boss_fight(player) {
      const legion = huntingLegion(player);
      const own = ownDay(player);
      const mayFight = legion && own.fights < misc.fightTimes && !isFighting(player);
      player.send("rpc_client_legion_boss_fight", resultOf(mayFight));
      if (!mayFight) return;
      // Counted at the start, so a fight that is never finished still uses up one of the day's
      // attempts.
      own.fights++;
      sendBoss(player);
      // The buff is in hundredths of a percent and adds up: two lasting cheers at 500 give 1 + 2 *
      // 500 / 10,000 = 1.1. It is fixed here, so cheers that begin or end during the fight change
      // nothing.
      const cheer = 1 + (lasting(legion).length * Object.values(misc.cheerBuff)[0]) / 10_000;
      startFight(player, {
        type: BattleType.LegionBoss,
        opponent: robotArmy(boss.robotId, boss.name, player.grade),
        onEnd(outcome) {
          // Rounded once, so that the total, the missions and the client get the same whole
          // number.
          const damage = Math.round(outcome.damage * cheer);
          strike(player, legion, damage);
          return {
            rewards: boss.fightRewards,
            reason: "legionBoss.fightResult",
            ext: { totalDamage: int64ToNumArr(damage) },
          };
        },
      });
    },
    rpc_server_legion_boss_cheer(player, kind: CheerKind) {
      const legion = huntingLegion(player);
      const own = ownDay(player);
      const cheer = CHEERS[kind];
      // Paying stands last, so nothing is charged when the boss is away, the kind is unknown or
      // the day's limit is reached.
      const isBought =
        legion && cheer && own[cheer.times] < misc[cheer.times] && pay(player, misc[cheer.cost]);
      player.send("rpc_client_legion_boss_cheer", resultOf(isBought), kind);
      if (!isBought) return;
      own[cheer.times]++;
      huntOf(legion).cheers.push(clock.now());
      // A cheer strengthens the whole legion's fights, so its other players need the new list too.
      playersIn(legion).forEach(sendBoss);
    },
    rpc_server_legion_boss_reward(player) {
      const own = player.get(record);
      // Without a legion the boxes cannot be opened, but they stay in the record.
      const length = placeOf(player) ? own.boxes : 0;
      player.send("rpc_client_legion_boss_reward", resultOf(length));
      if (!length) return;
      // Emptied before sendBoss, which would otherwise still report the boxes; length keeps their
      // number for the draws.
      own.boxes = 0;
      sendBoss(player);
      const contents = Object.values(misc.damageReward);
      // One weighted draw per box from the same contents, so three boxes may well hold the same
      // reward.
      const won = Array.from({ length }, () => draw(player, contents, ({ weight }) => weight).reward);
      gain(player, "legionBoss.reward", together(won));
    },
  },
});
