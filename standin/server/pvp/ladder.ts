import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { MatchTopRow } from "@/pvp/protocol";
import { anyBelow } from "../../chance";
import { type Player, state } from "../../Player";
import { strangerOf } from "../../people";
import { isVeteran } from "../home/player";
import { cardOf } from "../home/profile";

/** How far above the player each challenger stands, as a share of the player's rank. */
const STEPS_UP = [0.7, 0.5, 0.3, 0.1];

/** The ladder of matched fights as one player sees it. */
export const ladder = state((player) => ({
  rank: isVeteran(player) ? 28 : 1200,
  /** Places that the player fell in the last fight; below 0, rose. */
  change: 0,
  /** Rank → the stranger who holds it now; each begins on the rank of his number. */
  moved: new Map<number, number>(),
  /** The ranks that the player may challenge. */
  rivals: [] as number[],
}));

/** Who holds a rank. */
export function holderOf(player: Player, rank: number): MatchTopRow {
  const own = player.get(ladder);
  const number = own.moved.get(rank) ?? rank;
  const isOwn = rank === own.rank;
  const { uid, name, avatar, grade, force } = isOwn ? cardOf(player) : strangerOf(number);
  if (isOwn) return { rank, uid, name, avatar, grade, force };
  // The better the rank, the stronger its holder.
  const strength = Math.round(2_400_000 / number ** 0.25);
  return {
    rank,
    uid,
    name,
    avatar,
    grade: 100 - Math.floor(Math.log2(number)),
    force: int64ToNumArr(strength),
  };
}

/** Draws five challengers: four above the player where there is room, the others below. */
export function drawRivals(player: Player): void {
  const own = player.get(ladder);
  const above = STEPS_UP.map((share) => own.rank - Math.ceil(own.rank * (share - 0.1 * player.random())));
  const rivals = new Set(above.filter((rank) => rank >= 1));
  while (rivals.size <= STEPS_UP.length) rivals.add(own.rank + 1 + anyBelow(player, 9));
  own.rivals = [...rivals];
}

/** The player has beaten the holder of this rank, and takes it if it is the better one. */
export function climbTo(player: Player, rank: number): void {
  const own = player.get(ladder);
  own.change = Math.min(0, rank - own.rank);
  if (!own.change) return;
  own.moved.set(own.rank, own.moved.get(rank) ?? rank);
  own.rank = rank;
  drawRivals(player);
}
