/*
 * Lays out the popup for a new name: a box to type in, what the change costs and the button to
 * confirm.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { editBox, price } from "@/foundation/kit/controls";
import { headedPopup } from "@/foundation/kit/stages";
import { PlayerReviseNameView } from "@/home/player/views/PlayerReviseNameView";

/**
 * "free" and "cost" share one place, y -4, so only one of them can be read at a time.
 */
export default prefab(() =>
  headedPopup(
    PlayerReviseNameView,
    "player_revise_name_view",
    "改 名",
    { width: 640, height: 440, head: { picture: "res/ui/head/hermitage", height: 180 } },
    editBox("edName", "请输入名字", { y: 72, width: 500 }),
    text("free", "首次改名免费", { y: -4, color: onPaper.gain }),
    price("cost", { y: -4 }),
    button("btnSure", "确 认", { y: -120 }),
  ),
);
