/*
 * Shows the player's mine area through areaPage, adding total and idle counts, refresh and ad
 * buttons and a log button.
 */
import { prefab } from "@/engine/layout";
import { button, image } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { MineView } from "@/pve/mine/area/MineView";
import { areaPage, minerCount } from "./pieces";

/**
 * as const keeps kind as the literal "jade". In btnLog the width comes after the spread, which
 * makes it 164 instead of 160.
 */
const SMALL = { width: 160, height: 76, kind: "jade" } as const;

export default prefab(() =>
  areaPage(MineView, "mine_view", {
    owner: [
      ...minerCount("lblTotal", "总:", -124, onInk.body),
      ...minerCount("lblIdle", "闲:", 10, onInk.gain),
    ],
    offers: [
      button("btnRefresh", "刷新", { x: 107, ...SMALL }),
      button(
        "btnAd",
        "",
        { x: 279, ...SMALL, label: "lblAd", red: "adRed", inset: 48, active: false },
        image("video", "video", { x: -38 }),
      ),
    ],
    footer: [button("btnLog", "日志", { x: -173, ...SMALL, width: 164, red: "logRed" })],
  }),
);
