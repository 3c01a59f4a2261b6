/*
 * Makes the building's layout from the battle map available as a prefab.
 */
import { buildingLayout } from "@/battle/map/layouts";
import { prefab } from "@/engine/layout";

export default prefab(buildingLayout);
