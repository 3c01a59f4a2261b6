import { EditBox } from "@/engine/components/EditBox";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { driven, image } from "@/foundation/kit/basics";
import { scrollList } from "@/foundation/kit/lists";
import { BannerPicker } from "@/legion/parts/BannerPicker";
import { LegionAvatar } from "@/legion/parts/LegionAvatar";
import { FilterEditBox } from "@/startup/login/views/FilterEditBox";
import { banner } from "./pieces";

// Where a player chooses a legion's banner and writes its words.

/** All banners in a grid: bind it as `BannerPicker`. */
export function bannerPicker(
  name: string,
  size: number,
  place: NodeSettings & { width: number; height: number },
): NodeSpec {
  const box = { width: size, height: size };
  const cell = prefab(() =>
    node(
      "banner_item",
      box,
      use(LegionAvatar),
      image("chosen", "card_chosen", { ...box, active: false }),
      banner("imgBanner", size - 14),
    ),
  );
  const made = scrollList(name, {
    ...place,
    columnGap: 4,
    lineGap: 4,
    lackCenter: true,
    fade: false,
    tmpPrefab: cell,
  });
  return driven(made, BannerPicker);
}

/** A box in which the player writes for others to read; forbidden words go. */
export function filtered(box: NodeSpec): NodeSpec {
  return {
    ...box,
    components: box.components.map((one) => (one.type === EditBox ? { ...one, type: FilterEditBox } : one)),
    children: box.children.map(filtered),
  };
}
