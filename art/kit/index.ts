/** The pieces that every screen is built from: the atlas "common/atlas/kit". README.md lists them. */
import { pieceOf } from "../aliases";
import { captionOf } from "../caption/captions";
import type { Picture } from "../Picture";
import { tellMissing } from "../tellMissing";
import { bars } from "./bars";
import { buttons } from "./buttons";
import { cells } from "./cells";
import { controls } from "./controls";
import { crests } from "./crests";
import type { Frames } from "./Frames";
import { glory, ribbonTitle } from "./glory";
import { graded } from "./graded";
import { grounds } from "./grounds";
import { marks } from "./marks";
import { panels } from "./panels";
import { results } from "./results";
import { sides } from "./sides";
import { tablets } from "./tablets";

/** Every piece by its frame name. */
export const kit: Frames = {
  ...buttons,
  ...panels,
  ...grounds,
  ...bars,
  ...cells,
  ...controls,
  ...marks,
  ...tablets,
  ...graded,
  ...sides,
  ...results,
  ...glory,
  ...crests,
};

/** The piece that a path names, in the kit's own atlas or by a name that tables use; nothing for other pictures. */
export function drawPiece(path: string): Picture | undefined {
  const [name = "", atlas] = path.split("/").reverse();
  if (atlas === "kit") {
    if (!kit[name]) tellMissing(path);
    return kit[name] ?? kit.white;
  }
  if (atlas === "ribbon" || atlas === "ribbon_dull")
    return ribbonTitle(captionOf(name)?.[0] ?? name, atlas === "ribbon_dull");
  return kit[pieceOf(`${atlas}/${name}`) ?? pieceOf(name) ?? ""];
}
