import { Skeleton } from "@/engine/components/Skeleton";
import { horseRow } from "../tables";

/** Where the horses' own pictures and figures lie. */
export const HORSE_ART = "res/ui/horse";

/** A whole horse that breathes and stamps, with its hoofs on the node. */
export class HorseFigure extends Skeleton {
  /** Shows this kind of horse. */
  showHorse(tmpId: number) {
    const row = horseRow(tmpId);
    this.skeleton = row ? `${HORSE_ART}/figure/${row.icon}` : "";
  }
}
