/*
 * Builds the shorter general sheet, without buttons beside the figure.
 */
import { prefab } from "@/engine/layout";
import { GeneralDescView } from "@/generals/roster/GeneralDescView";
import { sheet } from "./sheet";

export default prefab(() => sheet(GeneralDescView, "general_desc_view", false));
