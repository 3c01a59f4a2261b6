/*
 * Lists the avatars and shows the picked one with its portrait, a word on its state and a button
 * to put it on. initView settles the order of the ids, showList fills the list from them and picks
 * a cell, and the pick comes back through the listener of onLoad to showAvatar. Confirming sends a
 * request and changes nothing here; PLAYER_HEAD_CHANGE then runs showList again.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { avatarRow, sortAvatars } from "../avatars";
import { BasicPto } from "../BasicPto";
import { Portrait } from "../Portrait";
import { HeadChangeItem } from "./HeadChangeItem";

/** Lets the player choose an avatar. */
export class HeadChangeView extends Popup {
  @BindView(Portrait) private portrait!: Portrait;
  @BindView(List) private headList!: List;
  /** Says that the avatar is in use, or how it is earned. */
  @BindView(Label) private getLa!: Label;
  @BindView(Button) private btnSure!: Button;

  private avatarIds: string[] = [];

  override onLoad() {
    super.onLoad();
    // showList counts on this after a change of avatar: it assigns the index that is selected
    // already, and showAvatar must run for it once more.
    this.headList.repeatEventSingle = true;
    whenChosen(this.headList, (index) => this.showAvatar(this.avatarIds[index]));
  }

  override onEnable() {
    hear(this, this.showList, EventConfig.PLAYER_HEAD_CHANGE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.avatarIds = sortAvatars(BasicPto.avatarIds);
    this.showList();
  }

  override onClickHandler() {
    playClick();
    BasicPto.rpc_server_player_set_avatar(this.avatarIds[this.headList.selectedId]);
  }

  private showList() {
    const { headList, avatarIds } = this;
    const { avatar } = BasicPto.playerInfo ?? {};
    fillList(headList, HeadChangeItem, avatarIds, (cell, avatarId) => cell.updateData(avatarId));
    // Without a known avatar the first cell is picked; one that is missing from the ids gives −1.
    const inUse = avatar ? avatarIds.indexOf(avatar) : 0;
    // Chosen again, the avatar tells anew whether it is in use.
    headList.selectedId = headList.selectedId < 0 ? inUse : headList.selectedId;
  }

  private showAvatar(avatarId: string) {
    const isUsed = avatarId === BasicPto.avatarId;
    const isOwned = BasicPto.avatarIds.includes(avatarId);
    // An owned avatar that is not in use hides this label and shows the button; in the other cases
    // it is the reverse.
    this.getLa.node.active = isUsed || !isOwned;
    this.getLa.text = isUsed ? "穿戴中" : (avatarRow(avatarId)?.conditionDes ?? "");
    this.btnSure.node.active = !isUsed && isOwned;
    this.portrait.show(avatarId);
  }
}
