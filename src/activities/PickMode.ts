/** Which of a draw's two buttons was pressed. */
export enum PickMode {
  ONE = 0,
  MULTI = 1,
}

/** Draws that the second button of the horse draw and of the prayer draw makes. */
export const MULTI_DRAWS = 10;
