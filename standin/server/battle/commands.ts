import { BattleFightEndReason, HurtType } from "@/battle/BattleConst";
import { BattleType } from "@/battle/BattleType";
import { FightSide } from "@/battle/map/GameObjConst";
import { calls } from "@/battle/protocol";
import { armyOf } from "../../battle/armies";
import type { Army, Officer } from "../../battle/Fight";
import { FAULTS, type Room, seat } from "../../battle/Room";
import { hurt } from "../../battle/sim/harm";
import { generalRow } from "../../battle/sim/lineUp";
import { startFight } from "../../battle/startFight";
import { feature } from "../../feature";
import type { Player } from "../../Player";

/** Frames that make no sense, each in its own way. */
const GARBAGE = [
  "no JSON",
  '{"77":[{}],"12":5,"13":[null,{"id":9999}],"15":[{}]}',
  '{"3":[{"id":9001,"side":2,"type":3,"tmpId":4711,"pos":[1,16]},{"id":9002}]}',
  '{"8":[{"caster":1,"id":9003,"type":"jn0"}],"16":[{"id":9004,"to":1,"type":"unknown"}]}',
];

/** What can be made to go wrong with a fight that runs. */
const MISHAPS: Record<string, (room: Room) => void> = {
  cut: ({ peer }) => peer?.drop(),
  close: ({ peer }) => peer?.send("rpc_client_fightd_close", 3, "战斗服务器维护中"),
  mute: ({ peer }) => Object.assign(peer ?? {}, { isSilent: true }),
  error: (room) => room.end(BattleFightEndReason.END_FIGHT_REASON_ERROR),
  garbage({ peer, battle }) {
    for (const frame of GARBAGE) peer?.send("rpc_client_sfight_user_frame", battle.field.now, frame);
  },
};

/** "201001,202003" as generals who have all their breakthroughs. */
function officersOf(list = ""): Officer[] | undefined {
  const ids = list.split(",").map(Number).filter(generalRow);
  return ids.length ? ids.map((gTmpId) => ({ gTmpId, star: 30 })) : undefined;
}

function spar(
  player: Player,
  skip: boolean,
  [kind = "2", percent = "80", own, other]: string[],
  crowd?: Army["soldiers"],
) {
  const type = Number(kind);
  if (!(type in BattleType)) return;
  const army = armyOf(player);
  const force = (army.force * (Number(percent) || 100)) / 100;
  const opponent = { name: "演武教头", grade: player.grade, force, generals: officersOf(other) };
  const plunder = { 101001: 124_000, 103003: 60 };
  const onEnd = ({ star = 0 }) => ({ rewards: star ? { ...plunder, 108002: 12 * star } : { 108002: -8 } });
  startFight(
    player,
    { type, opponent, skip, plunder, onEnd },
    { ...army, generals: officersOf(own) ?? army.generals, soldiers: crowd ?? army.soldiers },
  );
}

/** Lets all of a side fall who are on the map. */
function fell(player: Player, isOwn: boolean) {
  const battle = player.get(seat).room?.battle;
  if (!battle) return;
  battle.deployAll();
  for (const one of battle.field.army(
    isOwn === battle.isDefence ? FightSide.SideDefence : FightSide.SideAttack,
  )) {
    one.statuses = [];
    hurt(battle.field, one, one, one.hp, { dtype: HurtType.REAL });
  }
}

feature(calls, {
  commands: {
    /** fight KIND [PERCENT of the own force] [OWN generals] [OTHER generals], as in "fight 2 80 202009,204007 201012" */
    fight: (player, ...words) => spar(player, false, words),
    "fight skip": (player, ...words) => spar(player, true, words),
    /** A fight with so many soldiers that the map holds over two hundred fighters. */
    "fight crowd": (player, ...words) =>
      spar(player, false, words, [{ sid: 107, cnt: 190, grade: player.grade }]),
    "fight win": (player) => fell(player, false),
    "fight lose": (player) => fell(player, true),
    /** Later fights run so many times faster, for a client whose clock does. */
    "fight haste"(player, times) {
      player.get(seat).haste = Math.max(1, Number(times) || 1);
    },
    /** One of `MISHAPS` for the fight that runs, or one of `FAULTS` for the next. */
    "fight fault"(player, name) {
      const own = player.get(seat);
      own.fault = FAULTS.find((fault) => fault === name);
      if (own.room && Object.hasOwn(MISHAPS, name)) MISHAPS[name](own.room);
    },
  },
});
