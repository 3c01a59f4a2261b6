/*
 * Turns the general's layout from the battle map into a prefab.
 */
import { generalLayout } from "@/battle/map/layouts";
import { prefab } from "@/engine/layout";

export default prefab(generalLayout);
