/*
 * Lets players research, study and equip tactics, and derives force and attributes from them.
 * Research is paid for or earned by an ad and brings fragments; an upgrade spends the fragments of
 * its tactic to raise the level. All of it rests on the `library` state, where levels, equipped
 * tactics and research counts lie. The level sum of a fight type decides which suits it has
 * reached, so each upgrade pushes the suits again.
 */
import { calls, type ZhanfaInfo } from "@/equipment/tactics/protocol";
import type { SuitRow, ZhanfaMiscRow, ZhanfaRow } from "@/equipment/tactics/rows";
import { CollectType } from "@/generals/bonds/CollectType";
import { gainBy } from "../../attributes";
import { anyOf, drawPrize } from "../../chance";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { FIGHT_TYPES } from "../../force";
import { type Player, state } from "../../Player";
import { times } from "../../rewards";
import { table } from "../../tables";
import { bondMembers } from "../generals/bonds";
import { pay, startWith } from "../home/items";
import { isVeteran } from "../home/player";
import { whenWatched } from "../startup/ads";
import { gainEach } from "./draws";

type Scholar = Player<typeof calls>;

const rows = table<ZhanfaRow>("info_zhanfa_zhanfa");
const suits = Object.values(
  table<SuitRow & { props: Record<string, Record<string, [number]>> }>("info_zhanfa_suit"),
);
const { drawCost, guaranteeRule, qualityWeight } = table<ZhanfaMiscRow>("info_zhanfa_misc")[1];
/**
 * Only the first entry of the rule is used: its key is the count at which the certain weights
 * apply. The key is a string and is turned into a number where it is compared.
 */
const [[certainAt, certainWeights]] = Object.entries(guaranteeRule);
const DEEDS = ["ZhanfaDrawTemplate", "ZhanfaDrawTotalTemplate"];
const RESEARCH_AD = 11;

/** Tactic and level of those that a veteran has studied. */
const STUDIED = { 261001: 12, 261002: 7, 262001: 14, 262003: 6, 263001: 3, 263002: 1, 264001: 50, 264004: 9 };

/**
 * Slot i of `equipped` belongs to fight type i + 1, and 0 means empty. `cnt` starts again with
 * each certain quality, while `totalCnt` only grows.
 */
const library = state((player) => ({
  levels: new Map(Object.entries(isVeteran(player) ? STUDIED : {}).map(([id, lv]) => [Number(id), lv])),
  equipped: isVeteran(player) ? [261001, 262003, 0, 264004] : [0, 0, 0, 0],
  counts: isVeteran(player) ? { cnt: 12, totalCnt: 172 } : { cnt: 0, totalCnt: 0 },
}));

/**
 * A tactic that has not been studied has level 0.
 */
const levelOf = (player: Player, zfid: number) => player.get(library).levels.get(zfid) ?? 0;

const ofType = (player: Player, fightType: number) =>
  [...player.get(library).levels].filter(([zfid]) => rows[zfid].fightType === fightType);

/** The suit figure: the levels of all tactics of a fight type. */
const suitOf = (player: Player, fightType: number) =>
  ofType(player, fightType).reduce((sum, [, lv]) => sum + lv, 0);

/** The suits that a fight type has reached, the best last. */
const suitsOf = (player: Player, fightType: number) =>
  suits.filter(({ condition }) => condition[fightType] <= suitOf(player, fightType));

/**
 * Each entry of `upGradeInfo` holds an increase, so the values are summed from the first one up to
 * the level. Level 2 adds up three entries, as level 0 has one as well. Every entry must have the
 * properties of the first.
 */
function infoOf(zfid: number, lv: number): ZhanfaInfo {
  const reached = Object.values(rows[zfid].upGradeInfo).slice(0, lv + 1);
  const total = (id: string) => reached.reduce((sum, { props }) => sum + props[id][0], 0);
  return { zfid, lv, props: Object.keys(reached[0].props).map((id) => ({ id, args: [total(id)] })) };
}

function sendSuits(player: Scholar) {
  player.send(
    "rpc_client_zhanfa_suit_info",
    FIGHT_TYPES.map((fightType) => ({ fightType, lv: suitOf(player, fightType) })),
  );
}

function research(player: Scholar, count: number) {
  const { counts } = player.get(library);
  const leaves = Array.from({ length: count }, () => {
    counts.totalCnt++;
    // The count rises before it is compared. If the rule says 80, the draw that follows 79 without
    // the certain quality uses the certain weights.
    const quality = drawPrize(player, ++counts.cnt < Number(certainAt) ? qualityWeight : certainWeights);
    // A lucky ordinary draw of that quality also starts the count again.
    if (quality === certainWeights[0][1]) counts.cnt = 0;
    return {
      id: anyOf(
        player,
        Object.values(rows).filter((row) => row.quality === quality),
      ).fragItemId,
      amount: 1,
    };
  });
  for (const deed of DEEDS) countDeed(player, deed, count);
  player.send("rpc_client_zhanfa_draw_info", { ...counts });
  gainEach(player, "zhanfa.draw", leaves);
  player.send("rpc_client_zhanfa_draw", 1, count);
}

startWith((player) =>
  isVeteran(player) ? { ...times(drawCost, 16), 103101: 7, 103102: 2, 103205: 1 } : drawCost,
);
// Level 0 becomes undefined, so that an unstudied tactic has no level to show as a member.
bondMembers(CollectType.War, (player, zfid) => levelOf(player, zfid) || undefined);
// The ad stands in for the price, so `research` itself must not charge anything.
whenWatched(RESEARCH_AD, (player) => research(player, 1));

feature(calls, {
  login(player) {
    const { levels, equipped, counts } = player.get(library);
    player.send(
      "rpc_client_zhanfa_list",
      Array.from(levels, ([zfid, lv]) => infoOf(zfid, lv)),
    );
    player.send("rpc_client_zhanfa_fmt_list", [...equipped]);
    player.send("rpc_client_zhanfa_draw_info", { ...counts });
    sendSuits(player);
  },
  deeds: DEEDS,

  force(player, fightType) {
    const equipped = player.get(library).equipped[fightType - 1];
    // An equipped tactic weighs three times as much: quality 3 at level 12 is worth 1080 instead
    // of 360.
    const worth = ([zfid, lv]: [number, number]) => rows[zfid].quality * lv * (zfid === equipped ? 30 : 10);
    return ofType(player, fightType).reduce(
      (sum, tactic) => sum + worth(tactic),
      400 * suitsOf(player, fightType).length,
    );
  },
  attributes(player, fightType) {
    // Only the last suit reached gives attributes, whereas the force adds 400 for each one. This
    // needs the table to list the suits in rising order.
    const suit = Object.entries(suitsOf(player, fightType).at(-1)?.props[fightType] ?? {});
    const tactics = ofType(player, fightType).flatMap(([zfid, lv]) => infoOf(zfid, lv).props);
    return [...suit.map(([id, args]) => gainBy({ id, args })), ...tactics.map(gainBy)];
  },

  answers: {
    rpc_server_zhanfa_draw(player, count) {
      // Only single draws and draws of five are accepted. A refusal sends 0 in the message with
      // which `research` reports 1.
      if ([1, 5].includes(count) && pay(player, times(drawCost, count))) research(player, count);
      else player.send("rpc_client_zhanfa_draw", 0, count);
    },

    rpc_server_zhanfa_upgrade(player, zfid) {
      // Level 0 is a valid start, so the first upgrade is what studies a tactic. An unknown id has
      // no row and is refused before its cost is read.
      const [row, lv] = [rows[zfid], levelOf(player, zfid)];
      // Reckoned twice: here and in src/equipment/tactics/WarDescView.ts.
      const rises = row && lv < row.maxGrade && pay(player, { [row.fragItemId]: row.upGradeInfo[lv].cost });
      if (rises) {
        player.get(library).levels.set(zfid, lv + 1);
        player.send("rpc_client_zhanfa_update", infoOf(zfid, lv + 1));
        sendSuits(player);
      }
      player.send("rpc_client_zhanfa_upgrade", resultOf(rises), zfid);
    },

    rpc_server_zhanfa_fmt_apply(player, fightType, zfid) {
      const { equipped } = player.get(library);
      // A tactic must be studied and of the slot's type. Taking one out, with 0, works only if the
      // slot holds something.
      const fits = zfid
        ? levelOf(player, zfid) > 0 && rows[zfid].fightType === fightType
        : equipped[fightType - 1] > 0;
      if (fits) {
        equipped[fightType - 1] = zfid;
        player.send("rpc_client_zhanfa_fmt_list", [...equipped]);
      }
      player.send("rpc_client_zhanfa_fmt_apply", resultOf(fits));
    },
  },

  commands: {
    /** All tactics rise by so many levels. */
    "raise tactics"(player, by = "1") {
      const { levels } = player.get(library);
      for (const [zfid, lv] of levels) {
        // Only keys already in the map are set, so the loop over it ends. The level stops at the
        // tactic's `maxGrade`.
        levels.set(zfid, Math.min(rows[zfid].maxGrade, lv + Number(by)));
        player.send("rpc_client_zhanfa_update", infoOf(zfid, levelOf(player, zfid)));
      }
      sendSuits(player);
    },
  },
});
