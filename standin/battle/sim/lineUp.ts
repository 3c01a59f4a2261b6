import { FightSide } from "@/battle/map/GameObjConst";
import type { WireTile } from "@/battle/map/MapConst";
import type { FightGeneralRecord, FightSideRecord } from "@/battle/protocol";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { teamOf } from "../../people";
import { table } from "../../tables";
import { baseFor, OPEN_FIELD } from "../bases";
import type { Army, Officer } from "../Fight";
import type { Ground } from "../kinds";
import { buildingBody, generalBody, share, soldierBody } from "./bodies";
import type { Body } from "./Fighter";

const { SideAttack, SideDefence } = FightSide;

/** Hit points, and damage of one blow of all, for each point of an army's strength. */
const LIFE = 4;
const BLOW = 0.2;
/** What is left of a defender's strength, so that an attacker of the same force mostly wins. */
const DEFENDER: Record<Ground, number> = { base: 0.94, field: 0.78, boss: 1, waves: 1.18 };
/** Radii in tenths of a tile. */
const GENERAL = 20;
const GIANT = 36;
const GIANT_PLACE: WireTile = [11, 22];
/** What comes against the player's base when the opponent names no soldiers. */
const HORDE = [107, 102, 106];
/** Until it is deployed. */
const NOWHERE: WireTile = [0, 0];

/** The columns of `info_generals` that a fight's records need. */
export const generalRow = (gid: number) =>
  table<{ name: string; quality: number; fightType: number }>("info_generals")[gid];

/** Both sides of a fight, as the client is told them and as they will fight. */
export interface LineUp {
  attack: FightSideRecord;
  defence: FightSideRecord;
  /** They wait to be deployed. */
  attackers: Body[];
  defenders: Body[];
}

function generalOf(
  { gTmpId: gid, grade, star = 0, headSkinId = 0 }: Officer,
  army: Army,
): FightGeneralRecord {
  const { name, quality } = generalRow(gid) ?? { name: "", quality: 0 };
  return { gid, name, grade: grade ?? army.grade, star, headSkinId, bodyRadius: GENERAL, quality };
}

function sideOf(army: Army, officers: Officer[], soldiers = army.soldiers ?? []): FightSideRecord {
  const { name, avatar = "", grade, force } = army;
  return {
    userInfo: { name, avatar, grade, totalForce: int64ToNumArr(Math.round(force)) },
    generals: officers.map((officer) => generalOf(officer, army)),
    soldiers,
  };
}

const present = ({ generals }: FightSideRecord) => generals.filter(({ gid }) => gid);

function defendersOf(army: Army, side: FightSideRecord, ground: Ground, random: () => number): Body[] {
  if (ground === "boss")
    return [{ ...generalBody(side.generals[0], SideDefence, GIANT_PLACE), isGiant: true, speed: 0.6 }];
  const base = ground === "field" ? [] : army.base?.length ? army.base : baseFor(army.grade, random);
  const generals = present(side)
    .slice(0, OPEN_FIELD.length)
    .map((general, i, all) => {
      // A team has one general of each fight type; any other company stands in its order.
      const isTeam = new Set(all.map(({ gid }) => generalRow(gid).fightType)).size === all.length;
      const place = isTeam ? generalRow(general.gid).fightType : i + 1;
      const [col, row] = base.find(({ bid }) => bid === -place)?.pos ?? OPEN_FIELD[place - 1];
      return generalBody(general, SideDefence, [col, row]);
    });
  const buildings = base.filter(({ bid }) => bid >= 0);
  return [
    ...buildings.map((entry) => buildingBody(entry, entry.grade ?? army.grade, SideDefence)),
    ...generals,
  ];
}

/** Draws up two armies. Life and blows both grow with the root of the defender's advantage in force. */
export function lineUp(attacker: Army, defender: Army, ground: Ground, random: () => number): LineUp {
  const horde = HORDE.map((sid) => ({ sid, cnt: 8, grade: attacker.grade }));
  const attack = sideOf(
    attacker,
    attacker.generals ?? [],
    attacker.soldiers ?? (ground === "waves" ? horde : []),
  );
  const team = defender.generals ?? teamOf(Math.floor(random() * 1e6), defender.grade);
  const defence = sideOf(defender, ground === "boss" ? team.slice(0, 1) : team, []);
  if (ground === "boss") Object.assign(defence.generals[0], { bodyRadius: GIANT, name: defender.name });
  const attackers = [
    ...attack.soldiers.flatMap(({ sid, cnt, grade }) =>
      Array.from({ length: cnt }, () => soldierBody(sid, grade, SideAttack, NOWHERE)),
    ),
    ...present(attack).map((general) => generalBody(general, SideAttack, NOWHERE)),
  ];
  const defenders = defendersOf(defender, defence, ground, random);
  const advantage =
    ground === "boss" ? 1 : Math.sqrt(Math.max(1, defender.force) / Math.max(1, attacker.force));
  // Short numbers keep the map readable; only the damage to a boss has to keep step with force.
  const own = ground === "boss" ? 1.1 * attacker.force : 60 * Math.sqrt(attacker.force) + 1000;
  const other = own * advantage * DEFENDER[ground];
  share(attackers, LIFE * own, BLOW * own);
  // A giant is there to be measured against: he outlasts the fight.
  share(defenders, (ground === "boss" ? 8 : 1) * LIFE * other, (ground === "boss" ? 0.4 : 1) * BLOW * other);
  return { attack, defence, attackers, defenders };
}
