import { FriendGift } from "@/home/friend/FriendGift";
import { type Friend, calls as friendCalls } from "@/home/friend/protocol";
import type { FriendRow, InviteRow } from "@/home/friend/rows";
import type { PlayerCard } from "@/home/lord/protocol";
import { calls as loginCalls } from "@/startup/login/protocol";
import { anyBelow } from "../../chance";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { personOf, strangerOf } from "../../people";
import { table } from "../../tables";
import { gain } from "./items";

const calls = { ...friendCalls, ...loginCalls };
type Fellow = Player<typeof calls>;

/** Players who may become friends. */
const STRANGERS = 60;
/** Players that the server suggests at once, or finds. */
const SHOWN = 6;
/** What friends give one another. */
const GIFT = { "101001": 2_000 };

const { maxFriend } = table<FriendRow>("info_friend_misc")[1];
const invitations = table<InviteRow>("info_friend_invite");

function friendOf(player: PlayerCard, gift = FriendGift.OPEN): Friend {
  const { uid, name, avatar, grade, lordLv, force } = player;
  const leaveTime = uid % 3 ? clock.now() - (uid % 50) * 1_800 : 0;
  return { uid, name, avatar, grade, lordLv, force, leaveTime, gift };
}

const circle = state(() => ({
  friends: [
    friendOf(personOf(20_003), FriendGift.WAITING),
    ...[2, 5, 9].map((one) => friendOf(strangerOf(one))),
  ],
  applies: [friendOf(strangerOf(3)), friendOf(strangerOf(11))],
  /** People who came at the player's invitation, and the rewards taken for them. */
  invited: 3,
  drawn: [1],
}));

function sendFriends(player: Fellow) {
  const { friends, applies } = player.get(circle);
  const waiting = friends.filter(({ gift }) => gift === FriendGift.WAITING).length;
  player.send("rpc_client_friend_list", friends);
  player.send("rpc_client_friend_apply_list", applies);
  player.send("rpc_client_common_tips", "friendReward", waiting);
  player.send("rpc_client_common_tips", "friendApply", applies.length);
}

function sendInvitations(player: Fellow) {
  const { invited, drawn } = player.get(circle);
  player.send("rpc_client_friend_invite", invited, drawn);
}

feature(calls, {
  deeds: ["FriendAddTemplate"],
  login(player) {
    sendFriends(player);
    sendInvitations(player);
  },

  nextDay(player) {
    for (const friend of player.get(circle).friends) friend.gift = FriendGift.WAITING;
    sendFriends(player);
  },

  answers: {
    rpc_server_friend_gift(player, uid) {
      const friend = player.get(circle).friends.find((one) => one.uid === uid);
      if (!friend || friend.gift === FriendGift.DONE) return;
      // Whoever is given something gives something back.
      friend.gift = friend.gift === FriendGift.OPEN ? FriendGift.WAITING : FriendGift.DONE;
      sendFriends(player);
      if (friend.gift === FriendGift.DONE) gain(player, "friend.gift", GIFT);
    },

    rpc_server_friend_delete(player, uid) {
      const own = player.get(circle);
      own.friends = own.friends.filter((friend) => friend.uid !== uid);
      sendFriends(player);
    },

    rpc_server_friend_answer(player, uid, isAccepted) {
      const own = player.get(circle);
      const other = own.applies.find((one) => one.uid === uid);
      // Who has no room for a friend may make some, and accept him then.
      const isPossible = !isAccepted || own.friends.length < maxFriend;
      if (other && isPossible) {
        own.applies = own.applies.filter((one) => one !== other);
        if (isAccepted) own.friends.push(other);
      }
      sendFriends(player);
    },

    rpc_server_friend_recommend(player, words) {
      const { friends } = player.get(circle);
      const people = Array.from({ length: STRANGERS }, (_, i) => friendOf(strangerOf(i)));
      const strangers = people.filter(({ uid }) => !friends.some((friend) => friend.uid === uid));
      const start = words ? 0 : anyBelow(player, strangers.length - SHOWN);
      const found = strangers.filter(({ uid, name }) => name.includes(words) || String(uid) === words);
      player.send("rpc_client_friend_recommend", found.slice(start, start + SHOWN));
    },

    /** Everybody likes to be friends, after a moment. */
    rpc_server_friend_apply(player, uid) {
      const own = player.get(circle);
      const canAsk = own.friends.length < maxFriend && !own.friends.some((friend) => friend.uid === uid);
      player.send("rpc_client_friend_apply", uid, resultOf(canAsk));
      if (!canAsk) return;
      countDeed(player, "FriendAddTemplate");
      setTimeout(() => {
        own.friends.push(friendOf(personOf(uid)));
        sendFriends(player);
      }, 3_000);
    },

    rpc_server_friend_invite_draw(player, id) {
      const { invited, drawn } = player.get(circle);
      const row = invitations[id];
      if (!row || invited < row.count || drawn.includes(id)) return;
      drawn.push(id);
      sendInvitations(player);
      gain(player, "friend.invite", row.reward);
    },
  },
});
