/** Stages from this id on belong to a chapter, but not to the road. */
export const OFF_ROAD = 1_000_001;

/** Which stage stands in which slot of the two pieces of road. */
export interface HouseSlots {
  /** Slot of the stage to fight next, in the near piece. */
  current: number;
  near: (number | undefined)[];
  far: number[];
}

/** Deals the chapter's stages from this one on into two pieces of so many slots each. */
export function houseSlots(stageId: number, chapter: number[], slots: number): HouseSlots {
  const current = (stageId - 1) % slots;
  const ahead = chapter.filter((id) => id >= stageId && id < OFF_ROAD);
  const free = slots - current;
  return {
    current,
    near: [...Array<undefined>(current), ...ahead.slice(0, free)],
    far: ahead.slice(free, free + slots),
  };
}

/** The picture of a stage's house in the road's atlas. */
export const housePicture = (lid: number) => `img_pve_scenery_${[101, 102, 103, 201, 202][lid % 5]}`;

/** The land through which a chapter leads. */
export const landPicture = (chapter: number) => `res/ui/pass/land_${chapter}`;
