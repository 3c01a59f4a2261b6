/*
 * Builds the page for founding a legion. The chosen banner stands in the camp scene, and the paper
 * below takes the name, an optional notice and the banner, with the priced create button at the
 * end.
 */
import { prefab } from "@/engine/layout";
import { onPaper } from "@/foundation/kit/colors";
import { costButton, editBox } from "@/foundation/kit/controls";
import { pageView } from "@/foundation/kit/frames";
import { section } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { LegionCreateView } from "@/legion/join/LegionCreateView";
import { bannerPicker, filtered } from "./forms";
import { ART, words } from "./pieces";
import { campScene, chosenBanner } from "./scenes";

/**
 * Four characters of size 28 take about 112 from -350, which ends the caption near -238, before
 * the boxes that begin at -218.
 */
const caption = (what: string, y: number) =>
  words("caption", what, -350, y, { size: 28, bold: true, color: onPaper.title });

/**
 * Both boxes go through filtered, which swaps their EditBox for the filtering one; a box added
 * without it would accept forbidden words. The notice caption sits at 250, level with the upper
 * part of its box, which spans 162 to 282.
 */
export default prefab(() =>
  pageView(
    LegionCreateView,
    "legion_create_view",
    "创建军团",
    { background: `${ART}/bg_legion_02` },
    stagedPage({
      stage: campScene(0, ...chosenBanner(160, 230)),
      paper: {
        height: 780,
        children: [
          caption("军团名称", 330),
          filtered(editBox("editName", "请输入军团名称", { x: 66, y: 330, width: 568 })),
          caption("军团公告", 250),
          filtered(
            editBox("editNotice", "写给成员的话，可不填", {
              x: 66,
              y: 222,
              width: 568,
              height: 120,
              multiline: true,
              size: 24,
            }),
          ),
          section("banner", "选择旗帜", { y: 118, width: 700 }),
          bannerPicker("banners", 96, { y: -72, width: 704, height: 300 }),
          costButton("btnSure", "创建", { y: -306 }),
        ],
      },
    }),
  ),
);
