import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { ServerItem } from "@/startup/login/views/ServerItem";

/** A game server of the developers' list: a touch anywhere on it enters. */
export default prefab(() =>
  node(
    "server_item",
    { width: 500, height: 88 },
    use(ServerItem),
    image("ground", "paper_panel", { width: 500, height: 88 }),
    text("lblName", "", { x: -226, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 250 }),
    image("go", "button_gold_64", { x: 160, width: 164, height: 64 }),
    text("lblGo", "进入游戏", { x: 160, size: 28, bold: true, color: "#4A2407" }),
  ),
);
