/*
 * Shows one friend's presence and gift state and sends the player's choices on to friends, chat or
 * battle. The row keeps no state of its own about gifts: a press only sends the request, and the
 * buttons change when updateData gets the friend anew. Parting is the one choice that asks for
 * confirmation first.
 */
import { BattleManager } from "@/battle/BattleManager";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { onPaper } from "@/foundation/kit/colors";
import { ServerTime } from "@/foundation/service/ServerTime";
import { getTimeDesc, TimeType } from "@/foundation/text/DurationText";
import { StringUtils } from "@/foundation/text/StringUtils";
import { setUsable } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ChatPto } from "@/home/chat/ChatPto";
import { askFirst } from "@/startup/rpc/askFirst";
import { FriendGift } from "./FriendGift";
import { FriendPto } from "./FriendPto";
import { PersonItem } from "./PersonItem";
import type { Friend } from "./protocol";

/** A friend: to talk to, to spar with, to give a gift, or to part from. */
export class FriendItem extends PersonItem {
  @BindView(Label) private lblState!: Label;
  @BindView(Button) private btnDelete!: Button;
  @BindView(Button) private btnFight!: Button;
  @BindView(Button) private btnChat!: Button;
  @BindView(Button) private btnGive!: Button;
  @BindView(Label) private lblGive!: Label;
  @BindView(Button) private btnTake!: Button;

  override updateData(friend: Friend) {
    super.updateData(friend);
    const { leaveTime, gift } = friend;
    // A leaveTime of 0 means that the friend is here now; otherwise the text tells how long ago
    // they left.
    this.lblState.text = leaveTime ? getTimeDesc(ServerTime.now() - leaveTime, TimeType.TIME_6) : "在线";
    this.lblState.color = leaveTime ? onPaper.minor : onPaper.gain;
    const isDone = gift === FriendGift.DONE;
    // Take and give exclude each other: WAITING shows only the first, OPEN and DONE only the
    // second.
    this.btnTake.node.active = gift === FriendGift.WAITING;
    this.btnGive.node.active = gift !== FriendGift.WAITING;
    this.lblGive.text = isDone ? "已互赠" : "赠 送";
    // With DONE the give button stays visible to carry its text, but cannot be pressed.
    setUsable(this.btnGive, !isDone);
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    const { uid, name, avatar } = this.person;
    // Both buttons send the same request, which gives and takes at once.
    if (button === this.btnGive || button === this.btnTake) FriendPto.rpc_server_friend_gift(uid);
    else if (button === this.btnChat) ChatPto.openPrivateChat({ uid, name, avatar });
    else if (button === this.btnFight) BattleManager.Instance.gotoFriendBattle(uid);
    else if (button === this.btnDelete) this.part(uid, name);
  }

  private part(uid: number, name: string) {
    // The name is the friend's own text, so it is escaped lest its characters be read as rich text
    // markup.
    const text = `确定与 ${StringUtils.escapeRichText(name)} 解除好友关系吗？`;
    // The request is passed uncalled with its uid, and goes out only when the player confirms.
    askFirst({ text }, FriendPto.rpc_server_friend_delete, uid);
  }
}
