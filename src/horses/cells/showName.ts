import type { Label } from "@/engine/components/Label";
import { getColorByQuality } from "@/foundation/text/QualityArt";
import { horseRow, qualityOf } from "../tables";

/** Writes the name of a kind of horse in its quality's colour, for dark ground. */
export function showName(label: Label, tmpId: number): void {
  label.text = horseRow(tmpId)?.name ?? "";
  label.color = getColorByQuality(qualityOf({ tmpId }));
}
