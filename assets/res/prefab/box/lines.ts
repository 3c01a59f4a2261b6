import type { ComponentClass } from "@/engine/Component";
import { Row } from "@/engine/components/Row";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { BoxLabelItem } from "@/forge/cells/BoxLabelItem";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";

/** Where the two columns of a piece's facts begin, from the left end of the first. */
export const SECOND_COLUMN = 246;

/** A value with its name and an arrow, for `BoxLabelItem` or a class derived from it. */
export const valueLine = (
  place: NodeSettings,
  type: ComponentClass<BoxLabelItem> = BoxLabelItem,
  ...more: NodeSpec[]
) =>
  node(
    "line",
    { anchorX: 0, height: 40, ...place },
    use(type),
    use(Row, { gap: 8, hug: true }),
    text("aName", "", { fit: 112 }),
    text("aNum", "", { bold: true, fit: 104 }),
    image("arraw", "up", { width: 24, height: 24, active: false }),
    ...more,
  );

/** Two of them side by side. */
export const twoLines = (name: string, place: NodeSettings) =>
  node(name, place, valueLine({}), valueLine({ x: SECOND_COLUMN }));

/** A piece's force in a label of this name, and whatever follows it. */
export const forceLine = (label: string, place: NodeSettings, ...more: NodeSpec[]) =>
  node(
    "force",
    { anchorX: 0, height: 48, ...place },
    use(Row, { gap: 10, hug: true }),
    text("word", "战力", { size: 26, color: onInk.minor }),
    text(label, "", { size: 36, bold: true, color: onInk.title }),
    ...more,
  );
