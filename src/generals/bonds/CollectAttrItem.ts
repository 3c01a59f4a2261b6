import { LadderRow } from "../cells/LadderRow";
import type { BondRow } from "./bondRules";
import { bondGain, KIND_WORDS } from "./bondTexts";

/** One level of a bond. */
export class CollectAttrItem extends LadderRow {
  /** Shows a level of a bond that the player has raised to `ownLevel`. */
  updateData(row: BondRow, level: number, ownLevel: number) {
    const [kind, unit] = KIND_WORDS[row.sys];
    const need = level > 1 ? `羁绊内${kind}均达到${unit}${level}` : `集齐羁绊内${kind}`;
    this.show({ level, need, gain: bondGain(row, level), isReached: level <= ownLevel });
  }
}
