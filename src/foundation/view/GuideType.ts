/** Whose finger points at the screen; the finger's component tells it in its member `guideType`. */
export enum GuideType {
  /** Shows the way to a task; the player may do anything else. */
  Mission = 1,
  /** Introduces a new feature, step by step. */
  SysOpen = 2,
}
