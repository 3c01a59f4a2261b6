import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { HorseRecord } from "../protocol";
import { bonusText } from "../skills";

/** What a horse adds to its rider. */
export const ATTRIBUTES = [
  { name: "攻击", key: "atk", icon: "icon_attack" },
  { name: "血量", key: "hp", icon: "icon_hp" },
] as const;

/** One attribute of a horse. */
export class HorseAttr extends ListItem {
  @BindView(SpriteExtends) private imgAttr!: SpriteExtends;
  @BindView(Label) private lblAttr!: Label;
  @BindView(Label) private lblValue!: Label;

  /** The value counts hundredths of a percent. */
  updateData({ name, value, icon }: { name: string; value: number; icon?: string }) {
    this.imgAttr.loadSpriteFrame(icon, UrlConfig.SMALL_ICON_ATLAS);
    this.lblAttr.text = name;
    this.lblValue.text = bonusText(value);
  }
}

/** Fills a rack of such rows with a horse's attributes. */
export function showAttributes(rack: CellRack, horse: HorseRecord): void {
  rack.show(knownBy(ATTRIBUTES, "key"), (row, { key, ...look }) =>
    row.getComponent(HorseAttr)?.updateData({ ...look, value: horse[key] }),
  );
}
