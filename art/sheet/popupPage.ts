/** A popup put together from the kit's pieces at the sizes of a real screen, to compare with the style's picture. */
import { kit } from "../kit";
import { colours, down, Pen } from "../pen";
import { strike } from "../thing/strike";
import type { Thing } from "../thing/words";
import { stretched } from "./stretched";

/**
 * The quality picks the cell (5 becomes `cell_5`) and `button` picks both the plate
 * (`button_gold_72`) and the colours of its letters, so each must match a name in the kit.
 */
const rows: [
  title: string,
  items: [quality: number, thing: Thing, count: string][],
  button: string,
  caption: string,
][] = [
  [
    "锻造神兵10次",
    [
      [5, ["gold", "yuanbao"], "50"],
      [4, ["paper", "tied-scroll"], "2"],
      [3, ["gold", "wheat"], "800"],
    ],
    "gold",
    "领取",
  ],
  [
    "在沙盘演武中获胜3场",
    [
      [5, ["gold", "yuanbao"], "80"],
      [3, ["gold", "coin"], "5万"],
    ],
    "jade",
    "前往",
  ],
  [
    "强化坐骑5次",
    [
      [4, ["iron", "horseshoe"], "10"],
      [8, ["jade", "seal"], "1"],
    ],
    "jade",
    "前往",
  ],
];

export function popupPage(): HTMLCanvasElement {
  const canvas = document.createElement("canvas");
  // The size is set before any drawing, since a change of width or height clears a canvas.
  [canvas.width, canvas.height] = [750, 1000];
  const context = canvas.getContext("2d")!;
  const pen = new Pen(context);
  // Without a width the piece is drawn at its own size; with a width alone it keeps its own
  // height. A name that the kit lacks throws here.
  const put = (name: string, x: number, y: number, width?: number, height?: number) => {
    const piece = kit[name]!;
    const shown = width ? stretched(piece, width, height ?? piece.height) : piece;
    pen.group({ x, y }, () => shown.draw(context));
  };
  pen.rectangle(0, 0, 750, 1000, "#16262C");
  put("counter", 374, 18, 178);
  put("plus", 514, 23);
  put("popup", 24, 80, 702, 800);
  const title = { size: 42, serif: true, align: "center", outline: 6, outlineColour: "#24160B" } as const;
  pen.text("任务", 375, 132, { ...title, fill: down("#FFF6D2", ["#F6CF7C", 0.55], "#D9963C") });
  put("wing_left", 226, 118);
  put("wing", 441, 118);
  put("close", 642, 100);
  put("tab_trough", 52, 190, 646, 72);
  put("tab_plate", 218, 194, 156, 64);
  put("dot", 344, 188);
  put("bar_trough", 186, 290, 494);
  put("bar_gold", 189, 293, 300);
  rows.forEach(([caption, items, button, letters], index) => {
    // Cards of 164 in steps of 174 leave gaps of 10: they start at 350, 524 and 698, and the last
    // ends at 862, within the popup's foot at 880.
    const y = 350 + index * 174;
    put(index ? "card" : "card_chosen", 54, y, 642, 164);
    pen.text(caption, 76, y + 32, { size: 28, weight: 700, fill: "#3A2918" });
    items.forEach(([quality, [material, shape], count], place) => {
      // Inside this group lengths count in the cell's own 116 units, shown 88 wide; steps of 98
      // leave 10 between cells. The thing goes over the cell, then the count's plate, then the
      // digits.
      pen.group({ x: 74 + place * 98, y: y + 60, scale: 88 / 116 }, () => {
        put(`cell_${quality}`, 0, 0);
        strike(pen, shape!, 58, 57, 74, material);
        put("cell_count", 0, 0);
        pen.text(count, 104, 94, { size: 29, weight: 700, align: "right", outline: 5 });
      });
    });
    put(`button_${button}_72`, 526, y + 66, 144);
    const onGold = button === "gold";
    const fill = onGold ? "#4A2407" : "#F4FFF8";
    pen.text(letters, 598, y + 102, {
      size: 30,
      weight: 800,
      align: "center",
      fill,
      outline: onGold ? 0 : 5,
      outlineColour: "#123330",
    });
  });
  // The fade has to follow the rows, as it begins at 816 and lies over the lower part of the last
  // card.
  put("list_fade", 38, 816, 674);
  put("tip_band", 0, 910, 750);
  pen.text("购买成功", 375, 944, { size: 30, weight: 600, fill: "#FFF3D2", align: "center" });
  pen.rectangle(0, 999, 750, 1, colours.ink9);
  return canvas;
}
