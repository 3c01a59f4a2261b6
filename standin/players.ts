import { Player } from "./Player";

const players = new Map<string, Player>();

/** Lets an account play on a host. Its player there is made at the first visit, with the same uid after every start. */
export function playerOf(account: string, hostId: number): Player {
  const key = `${account} on ${hostId}`;
  let player = players.get(key);
  if (!player) {
    const hash = [...key].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 90_000, 0);
    player = new Player(10_000 + hash, account, hostId);
  }
  // Who plays now stands last.
  players.delete(key);
  players.set(key, player);
  return player;
}

/** The players whom an account plays, on all hosts; the one who has played last comes first. */
export function playersOf(account: string): Player[] {
  return [...players.values()].filter((player) => player.account === account).reverse();
}

/** Whom else this player may meet, here or away: not himself on another host. */
export function othersThan({ account }: Player): Player[] {
  return [...players.values()].filter((player) => player.account !== account);
}

/** The players who are connected now. */
export function playersOnline(): Player[] {
  return [...players.values()].filter((player) => player.peer);
}

/** The player with this uid, here or away; nothing for the people of this world. */
export function playerWith(uid: number): Player | undefined {
  return [...players.values()].find((player) => player.uid === uid);
}
