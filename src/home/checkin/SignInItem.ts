import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillChildren, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { CheckinPto } from "./CheckinPto";
import { SignState } from "./signWeek";

/** One day of the week of check-ins: its rewards, and the button on the day whose turn it is. */
export class SignInItem extends ListItem {
  /** The light behind the day whose turn it is. */
  @BindView() private canGet!: Node;
  @BindView() private dull!: Node;
  @BindView() private red!: Node;
  @BindView(SpriteExtends) private dayImg!: SpriteExtends;
  @BindView() private itemList!: Node;
  @BindView(Button) private btnSign!: Button;
  /** The mark of a day that was rewarded. */
  @BindView() private getNode!: Node;

  /** Shows a day, counted from 0. */
  updateData(day: number, state: SignState) {
    const isOpen = state === SignState.OPEN;
    for (const node of [this.btnSign.node, this.red, this.canGet]) node.active = isOpen;
    const isTaken = state === SignState.GOT;
    for (const node of [this.getNode, this.dull]) node.active = isTaken;
    this.dayImg.loadSpriteFrame(`text_date0${day + 1}`, UrlConfig.ACTIVITY_ATLAS);
    const rewards = rewardsToArray(CheckinPto.weekRewards[day]);
    fillChildren(this.itemList, ItemBase, rewards, (cell, { id, amount }) => {
      cell.updateData(id, amount);
      cell.setTaken(isTaken);
    });
  }

  override onClickHandler() {
    playClick();
    CheckinPto.rpc_server_day_check_in();
  }
}
