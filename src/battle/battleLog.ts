import { GameConst } from "@/startup/config/GameConst";

/** Writes a line about the fight in internal builds; elsewhere the line is not even made. */
export function battleLog(line: () => string) {
  if (GameConst.INTERNAL_DEBUG) console.log(`[battle log] ${line()}`);
}
