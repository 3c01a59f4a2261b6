import { prefab } from "@/engine/layout";
import { legionFrame } from "./pieces";

export default prefab(() => legionFrame("legion_view"));
