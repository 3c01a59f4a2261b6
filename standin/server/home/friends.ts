import { FriendGift } from "@/home/friend/FriendGift";
import { type Friend, calls as friendCalls } from "@/home/friend/protocol";
import type { FriendRow, InviteRow } from "@/home/friend/rows";
import { calls as loginCalls } from "@/startup/login/protocol";
import { anyBelow, takeAny } from "../../chance";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { strangerOf } from "../../people";
import { othersThan, playerWith } from "../../players";
import { table } from "../../tables";
import { gain } from "./items";
import { cardWith } from "./profile";

const calls = { ...friendCalls, ...loginCalls };
type Fellow = Player<typeof calls>;

/** People of this world who may become friends. */
const STRANGERS = 60;
/** Players that the server suggests at once, or finds. */
const SHOWN = 6;
/** What friends give one another. */
const GIFT = { "101001": 2_000 };

const { maxFriend } = table<FriendRow>("info_friend_misc")[1];
const invitations = table<InviteRow>("info_friend_invite");

const circle = state(() => ({
  /** Friend's uid → the gifts of this day between the two. */
  friends: new Map([
    [20_003, FriendGift.WAITING],
    ...[2, 5, 9].map((one) => [strangerOf(one).uid, FriendGift.OPEN] as const),
  ]),
  /** Uids of those who want to be friends. */
  applies: new Set([3, 11].map((one) => strangerOf(one).uid)),
  /** Server time in seconds at which the player was last here. */
  lastSeen: clock.now(),
  /** The friends who are players, as this player knows them. */
  known: "[]",
  /** People who came at the player's invitation, and the rewards taken for them. */
  invited: 3,
  drawn: [1],
}));

type Circle = ReturnType<typeof circle.initial>;

/** Server time in seconds at which somebody left; 0 for who is here. */
function leaveTimeOf(uid: number) {
  const player = playerWith(uid);
  if (player) return player.peer ? 0 : player.get(circle).lastSeen;
  return uid % 3 ? clock.now() - (uid % 50) * 1_800 : 0;
}

function friendOf(uid: number, gift = FriendGift.OPEN): Friend {
  const { name, avatar, grade, lordLv, force } = cardWith(uid);
  return { uid, name, avatar, grade, lordLv, force, leaveTime: leaveTimeOf(uid), gift };
}

function sendFriends(player: Fellow) {
  const { friends, applies } = player.get(circle);
  const waiting = [...friends.values()].filter((gift) => gift === FriendGift.WAITING).length;
  player.send(
    "rpc_client_friend_list",
    Array.from(friends, ([uid, gift]) => friendOf(uid, gift)),
  );
  player.send(
    "rpc_client_friend_apply_list",
    Array.from(applies, (uid) => friendOf(uid)),
  );
  player.send("rpc_client_common_tips", "friendReward", waiting);
  player.send("rpc_client_common_tips", "friendApply", applies.size);
}

function befriend({ friends, applies }: Circle, uid: number) {
  applies.delete(uid);
  friends.set(uid, FriendGift.OPEN);
}

/** Lets something happen on the other side, too, if a player is there. */
function onOtherSide(uid: number, act: (theirs: Circle) => void) {
  const other = playerWith(uid);
  if (!other) return;
  act(other.get(circle));
  sendFriends(other);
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
    const { friends } = player.get(circle);
    for (const uid of friends.keys()) friends.set(uid, FriendGift.WAITING);
    sendFriends(player);
  },

  settle(player) {
    const own = player.get(circle);
    own.lastSeen = clock.now();
    const known = JSON.stringify([...own.friends.keys()].filter(playerWith).map((uid) => friendOf(uid)));
    if (known === own.known) return;
    own.known = known;
    sendFriends(player);
  },

  answers: {
    rpc_server_friend_gift(player, uid) {
      const { friends } = player.get(circle);
      const gift = friends.get(uid);
      if (gift === undefined || gift === FriendGift.DONE) return;
      const isTaken = gift === FriendGift.WAITING;
      friends.set(uid, isTaken ? FriendGift.DONE : FriendGift.WAITING);
      // Whoever is given something gives something back. A new day may have begun on the other side first.
      if (!isTaken)
        onOtherSide(uid, (theirs) => {
          if (theirs.friends.get(player.uid) === FriendGift.OPEN)
            theirs.friends.set(player.uid, FriendGift.WAITING);
        });
      sendFriends(player);
      if (isTaken) gain(player, "friend.gift", GIFT);
    },

    rpc_server_friend_delete(player, uid) {
      player.get(circle).friends.delete(uid);
      onOtherSide(uid, (theirs) => theirs.friends.delete(player.uid));
      sendFriends(player);
    },

    rpc_server_friend_answer(player, uid, isAccepted) {
      const own = player.get(circle);
      // Who has no room for a friend may make some, and accept him then.
      const isPossible = !isAccepted || own.friends.size < maxFriend;
      if (isPossible && own.applies.delete(uid) && isAccepted) {
        befriend(own, uid);
        onOtherSide(uid, (theirs) => befriend(theirs, player.uid));
      }
      sendFriends(player);
    },

    rpc_server_friend_recommend(player, words) {
      const { friends } = player.get(circle);
      const fits = ({ uid, name }: { uid: number; name: string }) =>
        !friends.has(uid) && (name.includes(words) || String(uid) === words);
      const strangers = Array.from({ length: STRANGERS }, (_, i) => strangerOf(i)).filter(fits);
      const start = words ? 0 : anyBelow(player, strangers.length - SHOWN);
      // Whoever has played in several game worlds is found once: where he has played last.
      const others = new Map(othersThan(player).map((one) => [one.account, one])).values();
      // It suggests only players who are here, and always strangers, too.
      const players = [...others].filter((one) => fits(one) && (words || one.peer));
      while (!words && players.length > SHOWN / 2) takeAny(player, players);
      const found = [...players, ...strangers.slice(start)].slice(0, SHOWN);
      player.send(
        "rpc_client_friend_recommend",
        found.map(({ uid }) => friendOf(uid)),
      );
    },

    /** Another player is asked; everybody else likes to be friends, after a moment. */
    rpc_server_friend_apply(player, uid) {
      const own = player.get(circle);
      const canAsk = own.friends.size < maxFriend && !own.friends.has(uid);
      player.send("rpc_client_friend_apply", uid, resultOf(canAsk));
      if (!canAsk) return;
      countDeed(player, "FriendAddTemplate");
      if (playerWith(uid)) return onOtherSide(uid, (theirs) => theirs.applies.add(player.uid));
      setTimeout(() => {
        befriend(own, uid);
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
