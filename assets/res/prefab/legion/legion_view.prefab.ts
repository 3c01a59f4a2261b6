/*
 * Builds the legion's tab frame as a root of its own.
 */
import { prefab } from "@/engine/layout";
import { legionFrame } from "./menus";

export default prefab(() => legionFrame("legion_view"));
