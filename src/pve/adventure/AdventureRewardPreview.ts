/*
 * Fills a popup for one place of the map from the place's table row: its picture, the general who
 * may be met, the item he may give and a list of possible finds. AdventureView opens it when a
 * place's button is clicked.
 */
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { GeneralTables } from "@/generals/GeneralTables";
import { ItemPto } from "@/home/items/ItemPto";
import { figureOf } from "@/pve/common/figureOf";
import { AdventurePto } from "./AdventurePto";
import { placePicture } from "./placePicture";

/** A place of the map: who may be met there, and what may be found. */
export class AdventureRewardPreview extends Popup {
  @BindView(Sprite) private imgPlace!: Sprite;
  @BindView(SpriteExtends) private imgGeneral!: SpriteExtends;
  @BindView(Label) private lblGeneral!: Label;
  @BindView(ItemRack) private rewards!: ItemRack;

  /**
   * The id is a string because it is cut out of the button's node name; getPlace takes strings as
   * well as numbers.
   */
  override initView(entry: ViewInfo | undefined, params: { placeId: string }) {
    super.initView(entry, params);
    const place = AdventurePto.getPlace(params.placeId);
    // Without a row nothing below is filled in, and the later lines may rely on the place.
    if (!place) return;
    this.bg.setTitle(place.desc);
    this.imgPlace.picture = placePicture(params.placeId);
    this.imgGeneral.loadSpriteFrame(figureOf(place.generalId));
    // A general without a row is called by the general word for a famous general, so the sentence
    // still reads well.
    this.lblGeneral.text = `偶遇${GeneralTables.getGenTable(place.generalId)?.name ?? "名将"}可获赠${ItemPto.nameOf(place.jackpotItemId)}`;
    // Each entry may unfold into several items; flatMap joins them into one list in the table's
    // order.
    this.rewards.showItems(place.showRewardList.flatMap(rewardsToArray));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ADVENTURE_REWARD_PREVIEW: AdventureRewardPreview;
  }
}
