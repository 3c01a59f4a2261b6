/** The pieces of one kind, by frame name. */
import type { Picture } from "../Picture";

export type Frames = Record<string, Picture>;
