/*
 * Makes the team page a prefab of its own.
 */
import { prefab } from "@/engine/layout";
import { teamPage } from "./teamPage";

export default prefab(teamPage);
