/** Riches and what holds them; each stands on 0, 0. */
import { box, disc, down, type Pen, rounded, times } from "../../pen";
import { drawChest } from "../../scene/chest";
import { drawHoard, drawIngot, type Tone, tone } from "../../scene/shapes";
import { drawVoucher } from "../../thing/voucher";

/** A heap with so many pieces in its lowest row. */
export type Heap = (pen: Pen, count: number, size: number, rows?: number) => void;

/**
 * Row 0 is the lowest and has count pieces; each row above has one less. The rows are painted from
 * the top down, so that lower ones overlap the feet of those above.
 */
export const drawVouchers: Heap = (pen, count, size, rows = count) => {
  for (const row of times(rows).reverse())
    for (const i of times(count - row)) {
      // This centres each row. With a count of 3 and a size of 50, row 0 lies at -38, 0 and 38 and
      // row 1 at -19 and 19, above the gaps.
      const x = (i - (count - row - 1) / 2) * size * 0.76;
      pen.put(x, -size * (0.33 + row * 0.4), size / 96, drawVoucher, (i + row) % 2 ? 14 : -14);
    }
};

/** The bowl of plenty, 300 wide. */
export function drawBowl(pen: Pen, heap: Heap = drawHoard): void {
  // Feet and handles come first, then the heap, then the body and rim, which hide the lowest
  // pieces so that the heap seems to lie inside.
  pen.mirrored(0, () => {
    pen.ink("M-88,-34C-96,-12 -104,-8 -112,0H-66L-54,-26Z", tone("gold"), 5);
    pen.cord("M-128,-96C-172,-112 -176,-56 -126,-60", "#E3AC4C", 11, 7);
  });
  pen.put(0, -102, 1, () => heap(pen, 5, 66, 3));
  // The heap is compared by identity: only drawHoard itself puts an ingot on top, and any other
  // function, even one that wraps it, gets a voucher. drawPurse chooses its colour by the same
  // test.
  pen.put(0, -206, 1.12, heap === drawHoard ? drawIngot : drawVoucher);
  pen.ink(
    "M-132,-108C-140,-48 -84,-16 0,-16C84,-16 140,-48 132,-108Z",
    down("#8FD9B8", "#3A8A76", "#17453F"),
    5,
  );
  pen.ink(rounded(-146, -120, 292, 24, 12), tone("gold"), 5);
  pen.mirrored(0, () =>
    pen.stroke(
      "M-48,-62C-62,-84 -88,-76 -84,-60C-81,-50 -68,-54 -71,-62M-92,-74C-102,-86 -118,-80 -112,-68",
      "#FFE39A",
      4,
    ),
  );
  // The square is turned by 45 degrees to make a diamond. The character is written outside that
  // call and so stays upright.
  pen.put(0, -60, 1, () => pen.ink(rounded(-25, -25, 50, 50, 5), tone("red")), 45);
  pen.text("宝", 0, -60, { size: 36, serif: true, fill: "#FFE9A8", align: "center" });
}

/** An open purse, 110 wide. */
export function drawPurse(pen: Pen, heap: Heap = drawHoard): void {
  pen.put(0, -56, 1, () => heap(pen, 2, 46));
  pen.ink(
    "M-30,-52C-64,-30 -58,2 0,2C58,2 64,-30 30,-52L42,-68Q0,-56 -42,-68Z",
    tone(heap === drawHoard ? "blue" : "red"),
  );
  pen.cord("M-30,-50Q0,-42 30,-50M14,-46l10,20", "#F0C566", 4);
}

function drawTray(pen: Pen, heap: Heap): void {
  pen.ink("M-60,2L-52,-12H52L60,2Z", tone("darkWood"));
  // The heap stands at -16, behind the tray drawn next, whose front from -26 to -8 covers its
  // foot.
  pen.put(0, -16, 1, () => heap(pen, 4, 44));
  pen.ink("M-84,-26H84L70,-8H-70Z", tone("red"));
  pen.stroke("M-72,-20H72", "#FFD98C", 2.5);
}

/** A full jar of porcelain, 120 wide. */
export function drawCrock(pen: Pen, heap: Heap = drawHoard): void {
  pen.put(0, -60, 1, () => heap(pen, 3, 42));
  pen.ink("M-32,0C-66,-22 -62,-54 -44,-62H44C62,-54 66,-22 32,0Z", down("#F4FAFA", "#8FB4D6"));
  pen.ink(rounded(-52, -70, 104, 13, 6), "#3F6FB0");
  pen.stroke("M-34,-34c8,-16 24,-8 16,2c14,10 22,10 36,0c-8,-10 8,-18 16,-2", "#2B579B", 4);
}

function drawCoffer(pen: Pen, heap: Heap, wood: Tone): void {
  pen.ink("M-58,-48L-64,-96Q0,-116 64,-96L58,-48Z", down("#5E3018", "#2A120C"));
  pen.stroke("M-57,-92Q0,-109 57,-92", "#EBC673", 4);
  // Back first, then the heap, then the front, whose upper edge at -46 hides the foot of the
  // lowest row at -38.
  pen.put(0, -38, 1, () => heap(pen, 3, 44));
  pen.ink(box(-64, -46, 128, 48), tone(wood));
  pen.mirrored(0, () => pen.ink(box(-56, -46, 12, 48), tone("gold"), 2.5));
  pen.ink(box(-67, -50, 134, 10), tone("gold"), 3);
  pen.ink(disc(0, -28, 11), tone("gold"), 3);
}

/** A present tied with a bow, 120 wide. */
export function drawPresent(pen: Pen, silk: Tone = "red"): void {
  pen.ink(box(-52, -76, 104, 76), tone(silk), 4);
  pen.ink(rounded(-60, -96, 120, 26, 4), tone(silk), 4);
  // The ribbon has to follow both box and lid to run over them; the knot comes last and covers the
  // place where the two loops meet.
  pen.ink(box(-11, -96, 22, 96), tone("gold"), 3);
  pen.mirrored(0, () => pen.ink("M0,-98C-20,-142 -62,-126 -42,-102Q-24,-94 0,-98Z", tone("gold")));
  pen.ink(disc(0, -100, 10), tone("gold"), 3);
}

/** A red chest that is open. */
export const drawTreasure = (pen: Pen) => drawChest(pen, true);

/** Nine hoards, from one piece to the bowl; the later ones have more around their feet. */
export function drawHoardOf(pen: Pen, rank: number, heap: Heap): void {
  // rank counts from 0 to 8 and has to be a whole number, as it picks the function to call. The
  // entries are wrapped in functions so that only the chosen hoard is painted.
  [
    () => heap(pen, 1, 84),
    () => heap(pen, 2, 66),
    () => heap(pen, 3, 56),
    () => drawPurse(pen, heap),
    () => drawTray(pen, heap),
    () => pen.put(0, 0, 0.9, () => drawCrock(pen, heap)),
    () => drawCoffer(pen, heap, "wood"),
    () => drawCoffer(pen, heap, "red"),
    () => pen.put(0, 2, 0.47, () => drawBowl(pen, heap)),
  ][rank]();
  // Ranks 5, 7 and 8 get a small heap of two at each side, painted in front; the wooden coffer,
  // rank 6, stands alone.
  if (rank === 5 || rank > 6) pen.mirrored(0, () => pen.put(76, 6, 1, () => heap(pen, 2, 32)));
}
