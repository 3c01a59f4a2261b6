import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { GeneralPto } from "@/generals/GeneralPto";
import type { ItemInfo } from "@/home/items/protocol";
import { figureOf } from "@/pve/common/figureOf";
import { AdventurePto } from "./AdventurePto";

/** The top prize of a place, from the hands of the general who is met there. */
export class AdventureFoundSpView extends BaseView {
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(SpriteExtends) private imgGeneral!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblContent!: Label;
  @BindView(ItemBase) private itemReward!: ItemBase;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo | undefined, found: { placeId: number; reward: ItemInfo }) {
    super.initView(entry, found);
    this.itemReward.updateData(found.reward.id, found.reward.amount, true, false, true);
    this.itemReward.updateEft();
    const place = AdventurePto.getPlace(found.placeId);
    if (!place) return;
    this.imgGeneral.loadSpriteFrame(figureOf(place.generalId));
    this.lblName.text = `${place.desc} · ${GeneralPto.getGenTable(place.generalId)?.name ?? ""}`;
    this.lblContent.text = place.specialDesc;
  }
}
