import { RankedPlayerItem } from "../../parts/RankedPlayerItem";
import type { MemberResult } from "../protocol";

/** What a member has added to a turn. */
export class LegionBattleResultItem extends RankedPlayerItem {
  /** Shows a member at this place, from 1. */
  updateData(rank: number, member: MemberResult) {
    this.show({ ...member, rankOrder: rank }, `${member.score}%`);
  }
}
