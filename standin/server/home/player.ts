import { int64ToNumArr } from "@/foundation/text/NumberText";
import { calls } from "@/home/player/protocol";
import type { PlayerRow } from "@/home/player/rows";
import { feature, resultOf } from "../../feature";
import { forceOf, hasForceChanged, sendForce } from "../../force";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain, pay } from "./items";

/** How players begin, by the first letters of their accounts; all others have nearly everything behind them. */
const BEGINNINGS = {
  new: { grade: 1, lordRank: 1, mainMission: 1 },
  mid: { grade: 12, lordRank: 3, mainMission: 30 },
  "": { grade: 100, lordRank: 14, mainMission: 160 },
};

/** Gift codes and what they bring: item id → amount. */
const GIFT_CODES: Record<string, Record<string, number>> = {
  SANGUO666: { "101000": 666, "103010": 1 },
  TAOYUAN: { "101001": 50_000, "200102": 3 },
};

const { max_len: longestName, rename_cost: renameCost } = table<PlayerRow>("info_player_info")[1];

/** How far the player has come, and what belongs to the player alone. */
export const career = state((player) => {
  const [, { grade, ...start }] = Object.entries(BEGINNINGS).find(([letters]) =>
    player.account.startsWith(letters),
  )!;
  player.grade = grade;
  return {
    ...start,
    /** Progress towards the next level. */
    exp: Math.floor(expFor(grade) / 2),
    avatar: "0",
    settings: new Map<string, string>(),
    hasRenamed: false,
    usedCodes: new Set<string>(),
    /** The connection of the account's first visit. */
    firstVisit: player.peer,
    /** Each login counts as the first one, so that the first guides go on: for new accounts, or by a wizard command. */
    isAlwaysNew: isNewcomer(player),
  };
});

/** Whether the account begins with nothing behind it. */
export const isNewcomer = ({ account }: Player) => account.startsWith("new");

/** Whether the account begins with nearly everything behind it. */
export const isVeteran = ({ account }: Player) => !/^(new|mid)/.test(account);

/** Tells the client the player's own record. */
export function sendRecord(player: Player<typeof calls>): void {
  const { exp, avatar, hasRenamed, firstVisit, isAlwaysNew } = player.get(career);
  player.send("rpc_client_basic_info", {
    uid: player.uid,
    name: player.name,
    grade: player.grade,
    exp,
    force: int64ToNumArr(forceOf(player)),
    avatar,
    firstLoginFlag: Number(isAlwaysNew || player.peer === firstVisit),
    firstRename: Number(hasRenamed),
  });
}

/** Adds experience and raises the level, up to the highest one of the player's lord rank. */
export function gainExp(player: Player<typeof calls>, amount: number): void {
  const own = player.get(career);
  const highest = table<{ maxLv: number }>("info_zhugong_lv")[own.lordRank].maxLv;
  own.exp += amount;
  while (own.exp >= expFor(player.grade) && player.grade < highest) {
    own.exp -= expFor(player.grade);
    player.grade++;
  }
  sendRecord(player);
}

function expFor(grade: number) {
  return table<{ exp: number }>("info_player_lv")[grade].exp;
}

feature(calls, {
  order: 20,
  login(player) {
    sendRecord(player);
    sendForce(player);
    player.send(
      "rpc_client_setting_info",
      Array.from(player.get(career).settings, ([k, v]) => ({ k, v })),
    );
  },

  force: ({ grade }) => 400 + 25 * grade * grade,
  standing: {
    ForceUpTemplate: forceOf,
    LordLvTemplate: (player) => player.get(career).lordRank,
    LvUpTemplate: ({ grade }) => grade,
  },
  settle(player) {
    if (!hasForceChanged(player)) return;
    sendRecord(player);
    sendForce(player);
  },

  answers: {
    rpc_server_set_setting(player, setting, value) {
      player.get(career).settings.set(setting, value);
    },

    rpc_server_player_rename(player, name) {
      const own = player.get(career);
      const isGood = name.trim() !== "" && [...name].length <= longestName;
      // The first new name is free.
      const isRenamed = isGood && (!own.hasRenamed || pay(player, renameCost));
      if (isRenamed) {
        player.name = name;
        own.hasRenamed = true;
      }
      player.send("rpc_client_player_rename", resultOf(isRenamed));
    },

    rpc_server_upload_cdkey(player, code) {
      const { usedCodes } = player.get(career);
      const gift = GIFT_CODES[code.toUpperCase()];
      const isNew = gift && !usedCodes.has(code.toUpperCase());
      player.send("rpc_client_upload_cdkey", isNew ? 1 : gift ? 2 : 3);
      if (!isNew) return;
      usedCodes.add(code.toUpperCase());
      gain(player, "cdkey.gift", gift);
    },
  },

  commands: {
    "set grade"(player, grade) {
      player.get(career);
      player.grade = Number(grade);
      sendRecord(player);
    },
    "add exp"(player, amount) {
      gainExp(player, Number(amount));
    },
    "set avatar"(player, address) {
      player.get(career).avatar = address;
      sendRecord(player);
    },
    "first login"(player) {
      player.get(career).isAlwaysNew = true;
      sendRecord(player);
    },
  },
});
