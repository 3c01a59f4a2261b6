/*
 * Exports the soldier's layout from the battle map as a prefab.
 */
import { soldierLayout } from "@/battle/map/layouts";
import { prefab } from "@/engine/layout";

export default prefab(soldierLayout);
