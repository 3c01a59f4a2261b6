import type { Picture } from "../../../art/Picture";

/** A picture without its colours, for what is locked or used up. */
export function toGrey(picture: Picture): Picture {
  if (picture.grey) return picture.grey;
  return {
    ...picture,
    draw(context) {
      const { a: scale, e, f } = context.getTransform();
      const [left, top, right, bottom] = picture.bleed ?? [0, 0, 0, 0];
      const width = picture.width + left + right;
      const height = picture.height + top + bottom;
      const copy = () => {
        const canvas = document.createElement("canvas");
        canvas.width = Math.ceil(width * scale);
        canvas.height = Math.ceil(height * scale);
        const pen = canvas.getContext("2d")!;
        pen.setTransform(scale, 0, 0, scale, left * scale, top * scale);
        picture.draw(pen);
        pen.setTransform(1, 0, 0, 1, 0, 0);
        return pen;
      };
      // Canvas filters are missing in some browsers: blending with a colourless area takes the colours out as well,
      // but fills what was empty, so the picture's own shape cuts it out again.
      const grey = copy();
      grey.globalCompositeOperation = "saturation";
      grey.fillStyle = "#808080";
      grey.fillRect(0, 0, grey.canvas.width, grey.canvas.height);
      // Without colour alone, gold would be a bright silver that invites a touch.
      grey.globalCompositeOperation = "source-over";
      grey.fillStyle = "rgba(66, 72, 72, 0.4)";
      grey.fillRect(0, 0, grey.canvas.width, grey.canvas.height);
      grey.globalCompositeOperation = "destination-in";
      grey.drawImage(copy().canvas, 0, 0);
      context.setTransform(1, 0, 0, 1, e - left * scale, f - top * scale);
      context.drawImage(grey.canvas, 0, 0);
    },
  };
}
