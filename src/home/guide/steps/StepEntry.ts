/** What a guide has to do next. */
export interface StepEntry {
  /** Row of `info_guide`. */
  guide: number;
  /** Chain of the feature that is introduced, and the step in it. */
  sysGuide?: number;
  sysStep?: number;
  /** Row of `info_dialog_guide`, for steps in which somebody speaks. */
  params?: { npcId: number };
}
