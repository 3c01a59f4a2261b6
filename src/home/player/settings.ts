import type { Setting } from "./protocol";
import { setType } from "./setType";

/** What a setting is until the player changes it. */
const DEFAULTS: Record<setType, string> = {
  [setType.MUSIC]: "true",
  [setType.SOUND]: "true",
  [setType.DDL]: "true",
  [setType.FIGHT_GUIDE]: "false",
  [setType.VS_TICK]: "false",
  [setType.TALENT_VS_TICK]: "false",
  [setType.ZHANFA_MOVE]: "false",
  [setType.ZHANFA_ACT]: "false",
  [setType.DEFENSE_RED_FLAG]: "0",
};

/** Every setting with its value: the stored one, or else the one that all players begin with. */
export function completeSettings(stored: Setting[]): [setting: setType, value: string][] {
  return Object.entries(DEFAULTS).map(([key, value]) => [
    Number(key),
    stored.find(({ k }) => k === key)?.v || value,
  ]);
}
