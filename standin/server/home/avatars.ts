import type { GeneralResRow } from "@/generals/rows";
import { calls } from "@/home/player/protocol";
import type { AvatarRow } from "@/home/player/rows";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { roster } from "../generals/generals";
import { career, sendRecord } from "./player";

/** The avatars that everybody has. */
const COMMON = ["0", "1"];

/** The avatars that the player may wear: the common ones, and the heads of the own generals. */
function avatarsOf(player: Player) {
  const generals = table<GeneralResRow>("info_general_res");
  const heads = new Set(Array.from(player.get(roster).stars.keys(), (gTmpId) => generals[gTmpId]?.head));
  const avatars = table<AvatarRow>("info_player_avatar");
  return Object.keys(avatars).filter((id) => COMMON.includes(id) || heads.has(avatars[id].avatar));
}

/** How many avatars the client knows to be the player's; none is ever lost. */
const told = state(() => ({ count: 0 }));

function sendAvatars(player: Player<typeof calls>) {
  const avatars = avatarsOf(player);
  player.get(told).count = avatars.length;
  player.send("rpc_client_player_avatar_list", avatars);
}

feature(calls, {
  login: sendAvatars,
  settle(player) {
    if (avatarsOf(player).length > player.get(told).count) sendAvatars(player);
  },
  answers: {
    rpc_server_player_set_avatar(player, avatarId) {
      const isOwned = avatarsOf(player).includes(avatarId);
      if (isOwned) player.get(career).avatar = avatarId;
      player.send("rpc_client_player_set_avatar", resultOf(isOwned));
      if (isOwned) sendRecord(player);
    },
  },
});
