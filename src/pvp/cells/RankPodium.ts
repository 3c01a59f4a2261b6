import { Component } from "@/engine/Component";
import type { Rank_Type } from "../Rank_Type";
import { RankPlayerActor } from "./RankPlayerActor";
import type { RankRow } from "./rankValue";

/** Places on a podium. */
export const PODIUM_PLACES = 3;

/** The three steps of a board. */
export class RankPodium extends Component {
  /** Puts the first three rows on their steps; a step without a row stays empty. */
  show(rows: readonly RankRow[], type: Rank_Type) {
    for (const [i, actor] of this.actors.entries()) actor.updateData(rows[i], type);
  }

  /** Leaves the steps bare, while nobody knows who stands there. */
  clear() {
    for (const actor of this.actors) actor.clear();
  }

  private get actors() {
    return Array.from(
      { length: PODIUM_PLACES },
      (_, i) => this.node.seek(`actor${i + 1}`)!.getComponent(RankPlayerActor)!,
    );
  }
}
