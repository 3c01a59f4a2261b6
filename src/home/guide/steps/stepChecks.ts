import { UpType } from "@/forge/drum/UpType";
import { MagicBoxPto } from "@/forge/MagicBoxPto";
import { TalentPto } from "@/forge/TalentPto";

/** Whether a step is done already, by the names of the checks that the tables may ask for. */
export const stepChecks = new Map([
  ["talenIsActive", () => TalentPto.isRepeat],
  ["forgeIsRising", () => MagicBoxPto.boxType === UpType.SPEED],
]);
