/*
 * Draws one house of the trail and opens its stage when touched. Trail hands stage numbers to the
 * same houses again and again, so updateData sets both sides of each switch, and mark undoes what
 * an earlier stage had lit. The number is kept for the click, which passes it on to the challenge
 * popup.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ease, type Tween, tween } from "@/engine/tween";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { Rewards } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { housePicture } from "./houseSlots";
import { PvePto } from "./PvePto";

/** A stage on the road: its house, its number, and for the one to fight next a pin and the rewards. */
export class PassHouse extends ListItem {
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(SpriteExtends) private plate!: SpriteExtends;
  @BindView(Label) private titleLabel!: Label;
  @BindView(Button) private btnClick!: Button;
  @BindView() private now!: Node;
  @BindView() private light!: Node;
  @BindView() private boss!: Node;
  @BindView() private pass!: Node;
  @BindView() private prizes!: Node;

  private _passId = 0;
  private _tween: Tween<Node> | undefined;

  /** Shows a stage. */
  updateData(stageId: number) {
    const row = PvePto.getPassTable(stageId);
    // An unknown stage leaves the house as it was, and the click still opens the former stage.
    if (!row) return;
    this._passId = stageId;
    const { cid, lid, type = 0, rewards } = row;
    // The lower bound is excluded and the upper included: 101 and 200 are ordinary, while 100, 201
    // and a missing type, taken as 0, show the boss node.
    const isOrdinary = type > 100 && type <= 200;
    this.pass.active = isOrdinary;
    this.boss.active = !isOrdinary;
    this.img.loadSpriteFrame(housePicture(lid), UrlConfig.PASS_ATLAS);
    this.titleLabel.text = `${cid} - ${lid}`;
    // The second condition matters at the end of the road, where nowPassId still names the last
    // stage although it is cleared.
    this.mark(stageId === PvePto.nowPassId && !PvePto.isRoadCleared, rewards[3]);
  }

  /** Whether a touch opens the stage. */
  updateBtn(enabled = true) {
    this.btnClick.interactable = enabled;
  }

  override onClickHandler() {
    playClick();
    openView(ViewConfig.PASS_CHALLENGE, this._passId);
  }

  private mark(isNext: boolean, rewards: Rewards) {
    for (const node of [this.now, this.light, this.prizes]) node.active = isNext;
    this.plate.loadSpriteFrame(isNext ? "plate_now" : "plate", UrlConfig.PASS_ATLAS);
    this.prizes.getComponentInChildren(ItemRack)?.showItems(isNext ? rewards : []);
    // Made at the first call and reused, so repeated updates don't stack endless tweens on the
    // pin. One round moves it to -30 and back to 0 in a second.
    this._tween ??= tween(this.now)
      .to(0.5, { y: -30 }, ease.sineInOut)
      .to(0.5, { y: 0 }, ease.sineInOut)
      .forever();
    if (isNext) this._tween.start();
    else this._tween.stop();
  }
}
