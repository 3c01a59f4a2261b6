import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { BasicPto } from "../BasicPto";

/** Gives the player another name: the first time for nothing, later for a price. */
export class PlayerReviseNameView extends Popup {
  @BindView(EditBox) private edName!: EditBox;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private free!: Node;
  @BindView(Button) private btnSure!: Button;

  override onLoad() {
    super.onLoad();
    this.edName.clean = BasicPto.cleanName;
  }

  override onEnable() {
    hear(this, this.onRenamed, EventConfig.PLAYER_NAME_CHANGE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    const { price } = this;
    this.edName.limit = BasicPto.getPlayerTabel?.max_len ?? 0;
    this.edName.text = BasicPto.playerInfo?.name ?? "";
    this.free.active = !price;
    this.cost.node.active = price !== undefined;
    if (price) this.cost.show(price.id, price.amount);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnSure) return;
    playClick();
    const { price } = this;
    const { limit, text } = this.edName;
    const name = text.trim();
    if (!name) showTips("请输入名字");
    else if (name === BasicPto.playerInfo?.name) this.closeView();
    // The present name may be longer than a new one may be, and lends its length to the field.
    else if (limit && [...name].length > limit) showTips(`名字最多${limit}个字`);
    else if (!price || ItemPto.checkItemEnough(price.id, price.amount)) BasicPto.changeName(name);
  }

  /** What the next name costs; nothing for the first change. */
  private get price() {
    if (!BasicPto.playerInfo?.firstRename) return undefined;
    return rewardsToArray(BasicPto.getPlayerTabel?.rename_cost).at(0);
  }

  private onRenamed() {
    // The new name may come twice: with the player's record and with the answer.
    if (this.viewInfo?.closing) return;
    showTips("改名成功");
    this.closeView();
  }
}
