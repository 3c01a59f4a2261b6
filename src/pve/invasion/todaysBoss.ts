import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { AlienInvadePto } from "./AlienInvadePto";
import type { BossRow } from "./rows";

/** Where the bosses' own pictures lie: also one who may be recruited as a general has another here. */
export const BOSS_PICTURES = "ui/alien_invade";

/** The boss of the day, once the invasion is known. */
export function todaysBoss(): BossRow | undefined {
  const { alienInvade } = AlienInvadePto;
  return alienInvade && tableRow<BossRow>(TableConfig.INFO_ALIEN_INVADE_BOSS, alienInvade.bossIdx);
}
