/*
 * Sample parameters for the weapon popup, checked against their type by `satisfies`.
 */
import type { AtlasWeaponParams } from "@/forge/magicals/AtlasWeaponView";

export default { type: 1, general: { sbTmpId: 244101, qua: 5 } } satisfies AtlasWeaponParams;
