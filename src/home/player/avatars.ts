import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import type { AvatarRow } from "./rows";

/** An avatar's row. Who shows a picture of one's own still has the first avatar's portrait. */
export function avatarRow(avatar: string): AvatarRow | undefined {
  const id = Number.isNaN(Number(avatar)) ? "0" : String(Number(avatar));
  return tableRow(TableConfig.INFO_PLAYER_AVATAR, id);
}

/** Ids of all avatars, the player's own first. */
export function sortAvatars(owned: string[]): string[] {
  const ids = Object.keys(wholeTable(TableConfig.INFO_PLAYER_AVATAR));
  const isOwned = (id: string) => Number(owned.includes(id));
  return ids.sort((a, b) => isOwned(b) - isOwned(a) || Number(a) - Number(b));
}
