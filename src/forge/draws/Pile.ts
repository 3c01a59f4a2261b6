/** What the forge and the talents both know of a piece that has been drawn. */
export interface Drawn {
  /** Names it in requests. */
  index: number;
  /** The piece that the draw brought. */
  openId: string;
  /** After a swap, the piece that has made room and waits in its stead. */
  swapId: string;
}

/** How the pieces of one kind are judged, and how the server is told. */
export interface PileRules<T> {
  /** Where it would be worn; pieces of one place compete. */
  placeOf(drawn: T): string;
  forceOf(drawn: T): number;
  /** Whether it is good enough for the automatic draw. */
  passes(drawn: T): boolean;
  sell(indexes: number[]): void;
  swap(index: number): void;
  /** The pieces whose sale is on its way to the server, and whether a swap is. */
  selling(): number[];
  isSwapping(): boolean;
}

/** The drawn pieces that wait for a decision. */
export class Pile<T extends Drawn> {
  /** As the server has told them. */
  records: T[] = [];

  constructor(private readonly rules: PileRules<T>) {}

  /** The first piece, or nothing. */
  get first(): T | undefined {
    return this.records.find(({ openId }) => openId);
  }

  /** Whether a swap waits for its answer. */
  get isSwapping(): boolean {
    return this.rules.isSwapping();
  }

  /** Whether a sale waits for its answer. */
  get isSelling(): boolean {
    return this.rules.selling().length > 0;
  }

  /** The pieces that are not being sold. */
  get unsold(): T[] {
    const selling = this.rules.selling();
    return this.records.filter(({ index, openId }) => openId && !selling.includes(index));
  }

  /**
   * What the player has to decide on, in the order of the draw: the strongest of each place, and the later of two equal
   * ones. No filter takes away what the player has begun to swap.
   */
  choices(isFiltered: boolean): T[] {
    const { placeOf, forceOf, passes } = this.rules;
    const best = new Map<string, T>();
    for (const drawn of this.unsold) {
      if (isFiltered && !drawn.swapId && !passes(drawn)) continue;
      const held = best.get(placeOf(drawn));
      if (!held || forceOf(held) <= forceOf(drawn)) best.set(placeOf(drawn), drawn);
    }
    return [...best.values()].sort((a, b) => a.index - b.index);
  }

  /** Sells all but the choices, if there are any; answers whether there are. */
  weed(isFiltered: boolean): boolean {
    const kept = this.choices(isFiltered);
    const others = this.unsold.filter((drawn) => !kept.includes(drawn));
    if (kept.length && others.length) this.sell(others.map(({ index }) => index));
    return kept.length > 0;
  }

  /** Asks the server to sell these. */
  sell(indexes: number[]): void {
    this.rules.sell(indexes);
  }

  /** Asks the server to let this one be worn. */
  swap(index: number): void {
    this.rules.swap(index);
  }

  /** Takes the answer to a sale. */
  sold(indexes: number[]): void {
    this.records = this.records.filter(({ index }) => !indexes.includes(index));
  }

  /** Takes the answer to a swap: what has made room waits from now on. */
  swapped(answer: T): void {
    this.records = this.records.flatMap((drawn) => {
      if (drawn.index !== answer.index) return drawn;
      return answer.swapId ? answer : [];
    });
  }
}
