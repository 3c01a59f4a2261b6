import { Skeleton } from "@/engine/components/Skeleton";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { moving, turning } from "@/foundation/kit/motion";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { TaxCart } from "@/pve/road/TaxCart";

/** A piece of the road's atlas. */
export const road = (frame: string) => `res/${UrlConfig.PASS_ATLAS}/${frame}`;

/** The land of a chapter, of which a dialog's head shows the fall and the far hills; the view chooses the chapter. */
export const landHead = (height: number, ...children: NodeSpec[]) => ({
  picture: "",
  foot: 880,
  height,
  children,
});

/** The tax cart with the middle of its foot at this place: bind it as `TaxCart`. */
export function taxCart(place: NodeSettings): NodeSpec {
  return node(
    "cart",
    place,
    use(TaxCart),
    node("mache", {}, use(Skeleton, { skeleton: "res/ui/pass/mache", animation: "mache1" })),
    moving(image("wheel", road("wheel"), { x: -104, y: 44 }), turning(3)),
    node("bNode", { x: -94, y: 130 }),
  );
}
