/** The place of an activity, from which its stage, its head and its name are painted. */
import type { Skeleton } from "../../motion/Skeleton";
import { type Picture, painting, picture } from "../../Picture";
import type { Pen } from "../../pen";
import { drawHeadline } from "../../scene/shapes";
import { headline } from "../ornaments";

export const width = 750;
const HEAD = 260;

/** All drawings have their origin at the lower left corner. */
export interface Place {
  name: string;
  /** Of the stage on the tallest phone. */
  height: number;
  /** Sky and land. */
  ground(pen: Pen): void;
  /** What stands there on the stage, besides the actor. */
  props?(pen: Pen): void;
  /** The head shows the ground from this many units above its lower edge. */
  horizon: number;
  /** What stands in the head's right half. */
  emblem(pen: Pen): void;
  actor?(): Skeleton;
  /** Loose pictures, by their names. */
  pieces?: Record<string, Picture>;
}

export const stageOf = ({ height, ground, props }: Place) =>
  painting(width, height, -height, (pen) => {
    ground(pen);
    props?.(pen);
  });

export const headOf = ({ name, ground, horizon, emblem }: Place) =>
  picture(width, HEAD, (pen) => {
    pen.put(0, HEAD + horizon, 1, ground);
    pen.put(0, HEAD, 1, emblem);
    drawHeadline(pen, name, 205, 104, 76);
  });

export const titleOf = ({ name }: Place) => headline(name, 460, 150, 72, 92);
