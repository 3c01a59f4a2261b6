import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { ServerItem } from "@/startup/login/views/ServerItem";

/** A game server of the developers' list: one button that enters. */
export default prefab(() =>
  node(
    "server_item",
    { width: 500, height: 88 },
    use(ServerItem),
    use(Button),
    image("ground", "button_gold_84", { width: 500, height: 84 }),
    text("lblName", "", { x: -220, anchorX: 0, size: 26, color: "#7A4519", fit: 120 }),
    text("lblGo", "进入游戏", { size: 34, bold: true, color: "#4A2407" }),
  ),
);
