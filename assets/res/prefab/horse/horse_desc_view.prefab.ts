/*
 * Builds the page wholly from the shared horse sheet, without additions.
 */
import { prefab } from "@/engine/layout";
import { HorseDescView } from "@/horses/details/HorseDescView";
import { horseSheet } from "./sheet";

export default prefab(() => horseSheet(HorseDescView, "horse_desc_view"));
