// The track of steps and levels that all seals share.

import { TableConfig } from "@/foundation/config/TableConfig";
import { rowReader } from "@/foundation/service/tables";
import type { ItemAmount } from "@/foundation/text/MapTools";
import type { JiangyinDevInfo } from "./protocol";
import type { PrintMiscRow, StepPropRow, StepRow } from "./rows";

/** A place on the track. */
export type Stage = Pick<JiangyinDevInfo, "step" | "level">;

export const stepRow = rowReader<StepRow>(TableConfig.INFO_PRINT_QUALITY);
export const stepProps = rowReader<StepPropRow>(TableConfig.INFO_PRINT_PROP);
export const sealMisc = () => rowReader<PrintMiscRow>(TableConfig.INFO_PRINT_MISC)(1)!;
const levelRow = rowReader<{ exp: number }>(TableConfig.INFO_PRINT_LEVEL);

const maxLevelOf = (step: number) => stepRow(step)?.maxLevel ?? 0;

/** Levels until the step is full. */
export const levelsLeft = ({ step, level }: Stage) => maxLevelOf(step) - level;

/** Experience that leads from this level to the next. */
export const expNeeded = ({ step, level }: Stage) => levelRow(step * 1000 + level)?.exp ?? 1;

/** The stage after this one; nothing at the end of the track. */
export function nextStage(stage: Stage): Stage | undefined {
  if (levelsLeft(stage) > 0) return { step: stage.step, level: stage.level + 1 };
  return stage.step < sealMisc().maxStep ? { step: stage.step + 1, level: 1 } : undefined;
}

/**
 * What the next action costs: a step, one point of experience, or quickly all that the level lacks.
 * Reckoned twice: here and in standin/server/equipment/seals.ts.
 */
export function nextCost(dev: JiangyinDevInfo, isQuick: boolean): ItemAmount {
  const { upgradeItem, upstepItem } = sealMisc();
  if (levelsLeft(dev) <= 0) return { id: upstepItem, amount: stepRow(dev.step)?.upstepCost ?? 0 };
  return { id: upgradeItem, amount: isQuick ? expNeeded(dev) - dev.exp : 1 };
}

/** The level together with all levels of the steps before. */
export function totalLevel({ step, level }: Stage): number {
  return step > 1 ? level + totalLevel({ step: step - 1, level: maxLevelOf(step - 1) }) : level;
}

/**
 * Attack and health at a stage, in the order of `baseAttrName`.
 * Reckoned twice: here and in standin/server/equipment/seals.ts.
 */
export function baseAttrsAt(stage: Stage): number[] {
  const gains = stepProps(stage.step)?.baseAttr ?? [];
  return sealMisc().baseAttrVal.map((value, i) => value + (gains[i] ?? 0) * totalLevel(stage));
}

/** 3阶12级. */
export const stageText = ({ step, level }: Stage) => `${step}阶${level}级`;
