/** Contact sheets: many pictures on one ground, each with its name below. Called by sheet.mjs in a browser. */

import items from "../../assets/data/info_items.json";
import { drawPicture } from "../drawPicture";
import { kit } from "../kit";
import { type Picture, picture } from "../Picture";
import { Pen } from "../pen";
import { buttons, things } from "../thing/things";
import { subjects } from "../thing/words";
import { popupPage } from "./popupPage";

const WIDTH = 1500;

/** Names of sheets and the paths of their pictures. */
const sheets: Record<string, string[]> = {
  kit: Object.keys(kit).map((name) => `common/atlas/kit/${name}`),
  items: [
    ...new Set(Object.values(items).map(({ icon, quality }) => `res/ui/items/${icon}@${quality}`)),
  ].filter((path) => !path.includes("item_general")),
  things: Object.keys(things).map((name) => `res/ui/items/${name}`),
  buttons: Object.keys(buttons).map((name) => `res/ui/main/atlas/main/${name}`),
  words: Object.keys(subjects).map((word) => `res/ui/items/item_${word.replace(" ", "_")}`),
};

/** The wanted sheets, or one of the wanted paths, as data addresses. */
export function drawSheets(wanted: string[]): Record<string, string> {
  const names = [...Object.keys(sheets), "popup"];
  const paths = wanted.filter((word) => !names.includes(word));
  if (paths.length) return { paths: drawSheet(paths) };
  const draw = (name: string) =>
    name === "popup" ? popupPage().toDataURL("image/png") : drawSheet(sheets[name]!);
  return Object.fromEntries((wanted.length ? wanted : names).map((name) => [name, draw(name)]));
}

/** A path's picture; "path@5" shows it in the cell of that quality. */
function pictureAt(address: string): Picture {
  const [path, quality] = address.split("@");
  const shown = drawPicture(path!);
  if (!quality) return shown;
  return picture(116, 116, (pen) => {
    kit[`cell_${quality}`]!.draw(pen.context);
    pen.put(18, 18, 80 / shown.width, () => shown.draw(pen.context));
  });
}

function drawSheet(paths: string[]): string {
  const pictures = paths.map((path) => ({
    name: path.slice(path.lastIndexOf("/") + 1).replace(/^(item|treasure)_(.{0,11}).*@.*/, "$2"),
    ...pictureAt(path),
  }));
  // Shelves: from left to right, the next one below the tallest picture.
  let [x, y, shelf] = [20, 20, 0];
  const places = pictures.map(({ width, height, name }) => {
    const wide = Math.max(width, 10 * name.length) + 24;
    if (x + wide > WIDTH) [x, y, shelf] = [20, y + shelf + 50, 0];
    const place = { x, y };
    x += wide;
    shelf = Math.max(shelf, height);
    return place;
  });
  const canvas = document.createElement("canvas");
  canvas.width = WIDTH;
  canvas.height = y + shelf + 50;
  const context = canvas.getContext("2d")!;
  const pen = new Pen(context);
  pen.rectangle(0, 0, WIDTH, canvas.height, "#3A545C");
  const start = performance.now();
  pictures.forEach((picture, index) => {
    const { x, y } = places[index]!;
    pen.group({ x, y }, () => picture.draw(context));
    pen.text(picture.name, x, y + picture.height + 18, { size: 15 });
  });
  console.log(
    `${pictures.length} pictures, ${((performance.now() - start) / pictures.length).toFixed(2)} ms each`,
  );
  return canvas.toDataURL("image/png");
}
