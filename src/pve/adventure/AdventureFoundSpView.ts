/*
 * Shows a single prize together with the general tied to the place where it was found.
 * AdventureView opens it for a single travel whose first find is the place's jackpot item, and
 * hands over the place's id and that find. The texts and the picture come from the place's table
 * row, the name from the general's.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { GeneralTables } from "@/generals/GeneralTables";
import type { ItemInfo } from "@/home/items/protocol";
import { figureOf } from "@/pve/common/figureOf";
import { AdventurePto } from "./AdventurePto";

/** The top prize of a place, from the hands of the general who is met there. */
export class AdventureFoundSpView extends ResultWindow {
  @BindView(SpriteExtends) private imgGeneral!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblContent!: Label;
  @BindView(ItemBase) private itemReward!: ItemBase;

  override initView(entry: ViewInfo | undefined, found: { placeId: number; reward: ItemInfo }) {
    super.initView(entry, found);
    // The prize is filled in before the place is looked up, so it appears even when the place has
    // no row.
    this.itemReward.updateData(found.reward.id, found.reward.amount, true, false, true);
    this.itemReward.updateEft();
    const place = AdventurePto.getPlace(found.placeId);
    if (!place) return;
    this.imgGeneral.loadSpriteFrame(figureOf(place.generalId));
    // A general without a row leaves the part after the dot empty.
    this.lblName.text = `${place.desc} · ${GeneralTables.getGenTable(place.generalId)?.name ?? ""}`;
    this.lblContent.text = place.specialDesc;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ADVENTURE_FOUND_SP_VIEW: AdventureFoundSpView;
  }
}
