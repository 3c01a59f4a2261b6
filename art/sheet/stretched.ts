/** Draws a picture at another size as the game does: its corners stay, its sides and middle stretch. */
import type { Picture } from "../Picture";

/** Pixels for each unit, so that the cuts stay sharp. */
const SCALE = 2;

export function stretched(picture: Picture, wide: number, high: number): Picture {
  const { width, height, bleed = [0, 0, 0, 0], insets = [0, 0, 0, 0] } = picture;
  const [left, top, right, bottom] = bleed;
  const canvas = document.createElement("canvas");
  canvas.width = (left + width + right) * SCALE;
  canvas.height = (top + height + bottom) * SCALE;
  const context = canvas.getContext("2d")!;
  context.scale(SCALE, SCALE);
  context.translate(left, top);
  picture.draw(context);

  /** Where a length is cut: outer edge, end of the first inset, start of the last one, outer edge. */
  const cuts = (length: number, side: 0 | 1) => [
    -bleed[side],
    insets[side],
    length - insets[side + 2]!,
    length + bleed[side + 2]!,
  ];
  const [fromX, toX] = [cuts(width, 0), cuts(wide, 0)];
  const [fromY, toY] = [cuts(height, 1), cuts(high, 1)];
  return {
    width: wide,
    height: high,
    draw(target) {
      for (let column = 0; column < 3; column++)
        for (let row = 0; row < 3; row++) {
          const [x, y, endX, endY] = [fromX[column]!, fromY[row]!, fromX[column + 1]!, fromY[row + 1]!];
          const [atX, atY] = [toX[column]!, toY[row]!];
          const [spanX, spanY] = [toX[column + 1]! - atX, toY[row + 1]! - atY];
          if (endX <= x || endY <= y || spanX <= 0 || spanY <= 0) continue;
          const source = [
            (x + left) * SCALE,
            (y + top) * SCALE,
            (endX - x) * SCALE,
            (endY - y) * SCALE,
          ] as const;
          target.drawImage(canvas, ...source, atX, atY, spanX, spanY);
        }
    },
  };
}
