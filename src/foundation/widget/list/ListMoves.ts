import type { Id } from "@/foundation/view/things";

/** Where the things of a list have gone when it is filled anew. Places count from 0; −1 is nowhere. */
export class ListMoves {
  private readonly places: [before: Map<Id, number>, now: Map<Id, number>];

  constructor(
    private before: readonly Id[],
    private now: readonly Id[],
  ) {
    this.places = [placesOf(before), placesOf(now)];
  }

  /** Where the thing stands now that stood here before. */
  to(place: number): number {
    const id = this.before[place];
    // The same thing may show twice.
    return this.now[place] === id ? place : (this.places[1].get(id) ?? -1);
  }

  /** Where the thing stood before that stands here now. */
  from(place: number): number {
    const id = this.now[place];
    return this.before[place] === id ? place : (this.places[0].get(id) ?? -1);
  }

  /**
   * Of the things from `first` to before `end`, the old place of the one that has moved least: the list has stayed with
   * it, and the others have gone past. −1 when all have gone.
   */
  calmest(first: number, end: number): number {
    const way = (place: number) => Math.abs(this.to(place) - place);
    let calmest = -1;
    for (let place = first; place < end; place++)
      if (this.to(place) >= 0 && (calmest < 0 || way(place) < way(calmest))) calmest = place;
    return calmest;
  }
}

const placesOf = (ids: readonly Id[]) => new Map(ids.map((id, place) => [id, place]));
