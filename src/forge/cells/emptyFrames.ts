import { BoxItemType } from "../BoxItemType";

/** Pictures of places that wait for a general or a magical. */
export const emptyFrames: Partial<Record<BoxItemType, string>> = {
  [BoxItemType.GEN]: "frame_array_08",
  [BoxItemType.ACK]: "frame_array_02",
  [BoxItemType.DEF]: "frame_array_03",
  [BoxItemType.DEC]: "frame_array_06",
};
