import type { ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { card } from "@/foundation/kit/panels";
import type { PersonItem } from "@/home/friend/PersonItem";
import { playerHead } from "../chat/playerHead";

/** Height of a row about a player. */
export const PERSON = 132;

/** Row about a player: head, name, rank and force at the left; what the row adds has its place from the right edge. */
export const personRow = (
  type: ComponentClass<PersonItem>,
  name: string,
  width: number,
  ...children: NodeSpec[]
): Prefab =>
  prefab(() => {
    const left = 124 - width / 2;
    return node(
      name,
      { width, height: PERSON },
      use(type),
      card("ground", { width, height: PERSON }),
      node("btnHead", { x: left - 60, width: 92, height: 92 }, use(Button), playerHead(92)),
      text("lblName", "", {
        x: left,
        y: 34,
        anchorX: 0,
        size: 28,
        bold: true,
        color: onPaper.title,
        fit: 200,
      }),
      text("lblRank", "", { x: left, y: 0, anchorX: 0, size: 22, color: onPaper.body, fit: 236 }),
      image("iconForce", "common/atlas/item/icon_attack", { x: left + 13, y: -34, width: 26, height: 26 }),
      text("lblForce", "", { x: left + 32, y: -34, anchorX: 0, size: 22, color: onPaper.title }),
      node("actions", { x: width / 2 }, ...children),
    );
  });
