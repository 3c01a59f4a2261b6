/** A point or a distance: x to the right, y up. */
export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** A box: x and y of its lower left corner. */
export interface Rect extends Point, Size {}

/** Whether the point lies in the box, its edges included. */
export function contains(rect: Rect, point: Point): boolean {
  return (
    point.x >= rect.x &&
    point.y >= rect.y &&
    point.x <= rect.x + rect.width &&
    point.y <= rect.y + rect.height
  );
}
