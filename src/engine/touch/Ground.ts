import { contains, type Point, type Rect } from "../geometry";

/** Seconds for which something must have stood under a finger before a touch there is meant for it. */
const SETTLING = 0.25;

/** Knows where the picture has just changed: whoever touches there has meant what stood there before. */
export class Ground {
  private changes: { box: Rect | undefined; age: number }[] = [];

  /** Something else stands in this box of the scene from now on; without a box, everywhere. */
  change(box?: Rect) {
    this.changes.push({ box, age: 0 });
  }

  /** Whether a touch at this point is meant for what stands there now. */
  isFirmAt(point: Point): boolean {
    return this.changes.every(({ box }) => box && !contains(box, point));
  }

  /** For tests: lets the player have seen everything. */
  settle() {
    this.changes = [];
  }

  /** Lets so many seconds pass. */
  step(dt: number) {
    for (const change of this.changes) change.age += dt;
    // A hair less, since sixtieths do not add up to a quarter.
    if (this.changes.length) this.changes = this.changes.filter(({ age }) => age < SETTLING - 1e-6);
  }
}
