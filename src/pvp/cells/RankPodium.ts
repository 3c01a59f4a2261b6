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
    for (let place = 1; place <= PODIUM_PLACES; place++)
      this.node
        .seek(`actor${place}`)
        ?.getComponent(RankPlayerActor)
        ?.updateData(rows[place - 1], type);
  }
}
