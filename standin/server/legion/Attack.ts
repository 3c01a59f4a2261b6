import type { BrawlMatchEnd } from "@/legion/brawl/protocol";
import type { BrawlMiscRow } from "@/legion/brawl/rows";
import type { Player } from "../../Player";
import { table } from "../../tables";
import { hostOf } from "./brawlTurn";
import type { Legion, Member } from "./legions";
import { strengthOf } from "./roster";

export const brawlMisc = table<BrawlMiscRow>("info_legion_brawl_misc")[1];

/** Members that are offered for each challenge. */
const OFFERED = 3;

/** The score for beating somebody. */
export const worthOf = (member: Member) => 10 + Math.round(strengthOf(member) / 20_000);

/** A player's attack on a legion in the brawl: one member after the other, until vigor or luck runs out. */
export class Attack {
  vigor = brawlMisc.initVigor;
  score = 0;
  /** The chosen boost, from 1. */
  propIdx = 0;
  /** Who may be challenged next. */
  rivals: Member[] = [];
  private readonly members: Member[];
  private standing: Member[];
  private hasLost = false;

  constructor(
    private readonly player: Player,
    readonly enemy: Legion,
  ) {
    this.members = [...enemy.members];
    this.standing = [...enemy.members];
    this.offer();
  }

  /** What the boost adds, in hundredths of a percent. */
  get boost(): number {
    return brawlMisc.props[this.propIdx - 1]?.[0] ?? 0;
  }

  /** Whether no challenge can follow. */
  get isOver(): boolean {
    return this.hasLost || this.vigor <= 0 || !this.standing.length;
  }

  /** How it stands, as clients are told. */
  get record(): BrawlMatchEnd {
    const { enemy, members, standing, score } = this;
    const killCnt = members.length - standing.length;
    return {
      name: enemy.name,
      icon: enemy.icon,
      host: hostOf(enemy),
      totalMember: members.length,
      killCnt,
      score,
    };
  }

  /** A rival's force as the boosted player feels it. */
  forceOf(rival: Member): number {
    return Math.round(strengthOf(rival) / (1 + this.boost / 10_000));
  }

  /** Counts a challenge, and gives the score that it brings. */
  settle(rival: Member, isWon: boolean): number {
    const score = isWon ? worthOf(rival) : 0;
    this.vigor -= (brawlMisc.initVigor * brawlMisc.vigorSubPer) / 100;
    this.score += score;
    this.hasLost = !isWon;
    if (isWon) this.standing = this.standing.filter((one) => one !== rival);
    this.offer();
    return score;
  }

  private offer() {
    const drawn = this.standing.map((member) => ({ member, lot: this.player.random() }));
    this.rivals = drawn
      .sort((a, b) => a.lot - b.lot)
      .slice(0, OFFERED)
      .map(({ member }) => member);
  }
}
