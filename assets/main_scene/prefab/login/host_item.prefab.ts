import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { badge } from "@/foundation/kit/panels";
import { WorldItem } from "@/startup/login/views/WorldItem";

/** A game world to choose: a touch anywhere on it will do. */
export default prefab(() =>
  node(
    "host_item",
    { width: 642, height: 96 },
    use(WorldItem),
    image("ground", "card", { width: 642, height: 96 }),
    text("lblName", "", { x: -290, anchorX: 0, size: 30, bold: true, color: onPaper.title, fit: 220 }),
    badge("recommended", "推荐", { x: -60 }),
    badge("current", "当前", { x: -60, kind: "jade" }),
    text("lblAccount", "", { x: 290, anchorX: 1, size: 26, color: onPaper.body, fit: 250 }),
  ),
);
