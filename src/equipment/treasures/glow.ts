import { Material } from "@/engine/components/Material";
import type { Sprite } from "@/engine/components/Sprite";
import { TableConfig } from "@/foundation/config/TableConfig";
import { rowReader } from "@/foundation/service/tables";

const GLOW = "material/sprite-glow-outter";

/** Red, green, blue and alpha of a quality's glow, each from 0 to 1; white for one without a colour. */
export function getColorByType(quality: number): number[] {
  const row = rowReader<{ treasureColor?: number[] }>(TableConfig.INFO_QUALITY_CONFIG)(quality);
  return (row?.treasureColor ?? [255, 255, 255, 255]).map((channel) => channel / 255);
}

/** Lets a picture glow around its edge in a quality's colour. Each one costs draw calls: not for the cells of a list. */
export function setMaterial({ node }: Sprite, quality: number): void {
  const material = node.getComponent(Material) ?? node.addComponent(Material);
  const channels = getColorByType(quality).map((share) =>
    Math.round(share * 255)
      .toString(16)
      .padStart(2, "0"),
  );
  material.slots = [GLOW];
  material.set("glowColor", `#${channels.join("")}`);
}
