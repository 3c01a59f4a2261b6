import type { Picture } from "../../../art/Picture";

/** A picture without its colours, for what is locked or used up; it needs a canvas for itself. */
export function toGrey(picture: Picture): Picture {
  if (picture.grey) return picture.grey;
  return {
    ...picture,
    draw(context) {
      picture.draw(context);
      const { canvas } = context;
      const shape = document.createElement("canvas");
      shape.width = canvas.width;
      shape.height = canvas.height;
      shape.getContext("2d")!.drawImage(canvas, 0, 0);
      context.setTransform(1, 0, 0, 1, 0, 0);
      // Canvas filters are missing in some browsers: blending with a colourless area takes the colours out as well,
      // but fills what was empty, so the picture's own shape cuts it out again.
      context.globalCompositeOperation = "saturation";
      context.fillStyle = "#808080";
      context.fillRect(0, 0, canvas.width, canvas.height);
      // Without colour alone, gold would be a bright silver that invites a touch.
      context.globalCompositeOperation = "source-over";
      context.fillStyle = "rgba(66, 72, 72, 0.4)";
      context.fillRect(0, 0, canvas.width, canvas.height);
      context.globalCompositeOperation = "destination-in";
      context.drawImage(shape, 0, 0);
      // An empty canvas takes no memory.
      shape.width = 0;
    },
  };
}
