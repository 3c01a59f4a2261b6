/*
 * Shows one slot of the catch ground and lets the player tame the horse in it. The parent calls
 * updateData with a record and its place, which are kept for later clicks. A click on the tame
 * button runs through the checks for room and price and then a possible question before the
 * request goes out; the other buttons open the preview. Since the offers can change while the
 * question is open, HorseCatchPto.tame compares the kind of the horse once more.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, openView, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ItemPto } from "@/home/items/ItemPto";
import { askFirst } from "@/startup/rpc/askFirst";
import { showAttributes } from "../cells/HorseAttr";
import { HorseFigure } from "../cells/HorseFigure";
import { HorsePto } from "../HorsePto";
import { catchPath } from "../horseDots";
import type { HorseRecord } from "../protocol";
import { HorseStablePto } from "../stable/HorseStablePto";
import { horseRow, pickCostOf, qualityOf, qualityRow } from "../tables";
import { HorseCatchPto } from "./HorseCatchPto";

/** A quality's colour on paper. */
const NAME_COLORS: Record<number, string> = { 2: "#628141", 3: "#4b75c1", 4: "#9863b3", 5: "#cc8831" };

/** A horse on offer: it stands in the meadow, with its card below it. */
export class HorseCatchtem extends BaseComponent {
  @BindView(Button) private btnHorse!: Button;
  @BindView(HorseFigure) private iconHorse!: HorseFigure;
  @BindView() private aura!: Node;
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblName!: Label;
  @BindView(CellRack) private listAttr!: CellRack;
  @BindView() private tagOwned!: Node;
  @BindView() private tagTamed!: Node;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnTame!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private tameRed!: Node;

  private horse: HorseRecord | undefined;
  private index = 0;

  /** Shows the horse of this slot, from 0. */
  updateData(horse: HorseRecord, index: number) {
    const quality = qualityOf(horse);
    // A horse without a hid is still to be had. This one flag decides between the price with its
    // button and the "tamed" tag, so the two do not show together.
    const isWild = horse.hid === "";
    const { id, amount } = pickCostOf(horse);
    this.horse = horse;
    this.index = index;
    this.iconHorse.showHorse(horse.tmpId);
    this.aura.active = isWild && quality === GeneralQuality.ORANGE;
    this.imgQuality.loadSpriteFrame(qualityRow(quality)?.catchQuaBg, UrlConfig.HORSE_ATLAS);
    this.lblLv.text = `${horse.lv}级`;
    this.lblName.text = horseRow(horse.tmpId)?.name ?? "";
    // Qualities outside 2 to 5 have no entry and get the light grey.
    this.lblName.color = NAME_COLORS[quality] ?? "#E0E0E0";
    showAttributes(this.listAttr, horse);
    this.tagOwned.active = isOwned(horse);
    this.tagTamed.active = !isWild;
    this.cost.node.active = isWild;
    this.btnTame.node.active = isWild;
    if (isWild) this.cost.show(id, amount);
    // Comes after the button has been switched on or off, so that listeners find its new state.
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.btnTame.node);
    // The dot's path belongs to the slot and not to the horse, so a new horse in the same slot
    // keeps the same path.
    followDot(this, catchPath(index), this.tameRed);
  }

  override onClickHandler(button: Button) {
    const { horse } = this;
    // A click before the first updateData has no horse to act on.
    if (!horse) return;
    playClick();
    if (button === this.btnTame) this.tame(horse);
    else if (button === this.btnTips || button === this.btnHorse) openView(ViewConfig.HORSE_CATCH_PRE, horse);
    // Sent for a click on whichever button, after its own action; the index counts from 0, unlike
    // the slot in the request.
    EventManager.Instance.emit(EventConfig.HORSE_CATCH_CHANGE, this.index);
  }

  private tame(horse: HorseRecord) {
    const { id, amount } = pickCostOf(horse);
    // The kind is that of the horse clicked, while the slot is read on confirming. If the horse
    // has left, tame shows a tip and returns true, so this gives false; if a refresh is under way,
    // tame returns false and this gives true.
    const sureFun = () => !HorseCatchPto.tame(this.index, horse.tmpId);
    // Room comes before price: with a full bag the cost is not even looked at.
    if (HorseStablePto.isBagFulled()) showTips("当前坐骑背包已满");
    else if (ItemPto.checkItemEnough(id, amount)) {
      // Only a second horse of a kind already owned gets the text, which tells that it can serve
      // for fusing.
      const text = isOwned(horse) ? "已拥有该坐骑，同名坐骑用于【融合】，提升坐骑星级与技能等级" : "";
      const question = { text, showTickKey: "horse_catch_tips", sureFun };
      // The request is named with the argument that tame will send: index 0 is slot 1. The two
      // must stay in step.
      askFirst(question, HorseCatchPto.rpc_server_horse_accquire, this.index + 1);
    }
  }
}

/**
 * Compares kinds, not single horses: one horse with the same tmpId is enough, whatever its level
 * or stars.
 */
const isOwned = (horse: HorseRecord) => HorsePto.getHorseList().some(({ tmpId }) => tmpId === horse.tmpId);

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.HORSE_CATCH_CHANGE]: [index: number];
  }
}
