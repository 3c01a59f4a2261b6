import { ForgeUpgradesPto } from "@/forge/drum/ForgeUpgradesPto";
import { UpType } from "@/forge/drum/UpType";
import { TalentSettingPto } from "@/forge/talent/TalentSettingPto";

/** Whether a step is done already, by the names of the checks that the tables may ask for. */
export const stepChecks = new Map([
  ["talenIsActive", () => TalentSettingPto.isRepeat],
  ["forgeIsRising", () => ForgeUpgradesPto.boxType === UpType.SPEED],
]);
