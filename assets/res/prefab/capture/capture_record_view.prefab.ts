/*
 * Lays out the siege records as a view with two tabs under a painted scene. The row built here
 * goes to `twoTabsView`, which makes the view around it.
 */
import { node, prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { CaptureRecordItem } from "@/pvp/capture/CaptureRecordItem";
import { CaptureRecordView } from "@/pvp/capture/CaptureRecordView";
import { recordRow, SMALL, twoTabsView } from "@/pvp/recordLayouts";

/**
 * Counting from 1 gives the names star_1 to star_3 and puts them at -100, -68 and -36 in the row.
 */
const stars = (name: string, picture: string) =>
  node(name, { x: -132 }, ...[1, 2, 3].map((i) => image(`star_${i}`, picture, { x: 32 * i })));

/**
 * The sockets come before the stars at the same places, so a shown star covers its socket.
 */
const row = recordRow(
  CaptureRecordItem,
  [button("btnRevenge", "复 仇", SMALL)],
  stars("sockets", "star_empty"),
  stars("nodeStar", "star"),
  image("iconItem", "", { x: 26, width: 34, height: 34 }),
  text("lblScroce", "", { x: 48, anchorX: 0, size: 26, bold: true }),
);

export default prefab(() =>
  twoTabsView(CaptureRecordView, "capture_record_view", {
    caption: "攻城记录",
    scene: { picture: "res/ui/capture/siege", foot: 745, height: 300 },
    row,
  }),
);
