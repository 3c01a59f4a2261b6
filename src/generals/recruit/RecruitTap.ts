import { CommonGameTap } from "@/foundation/widget/tabs/CommonGameTap";

/** A pool among which the player may choose. */
export interface PoolTab {
  recruitId: number;
  name: string;
}

/** The tab of a pool. */
export class RecruitTap extends CommonGameTap {
  /** Fills the tab. */
  updateInfo({ name }: PoolTab) {
    this.updateData(name, !this.isLast, this.node.width);
  }
}
