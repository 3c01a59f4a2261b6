import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { TimeDescStyle, timestampToTime } from "@/foundation/text/DurationText";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerType } from "@/home/lord/PlayerType";
import { BasicPto } from "@/home/player/BasicPto";
import { isSelf } from "@/home/player/isSelf";
import { ChatMsgType } from "../ChatMsgType";
import { ChatType } from "../ChatType";
import { messageText, readArgs } from "../messageText";
import type { ChatMessage } from "../protocol";
import { ChatTextItem } from "./ChatTextItem";
import { EmoItem } from "./EmoItem";
import { EmoType } from "./EmoType";

/** Height of the line with the writer's name. */
const NAME = 36;
/** From the row's edge to the middle of the head, and to what stands beside it. */
const HEAD = 54;
const BESIDE_HEAD = 104;

/** What a player has written: head, name, time, and the words or an emoticon. The player's own stand at the right. */
export class ChatItem extends ListItem {
  @BindView(Button) private btnHead!: Button;
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(ChatTextItem) private textItem!: ChatTextItem;
  @BindView(EmoItem) private emoItem!: EmoItem;

  private uid = 0;

  /** Shows the message in the page of this kind. */
  updateData(message: ChatMessage, tab: ChatType) {
    this.uid = message.uid;
    this.node.width = tab === ChatType.PLAYER ? 500 : 750;
    this.showWriter(message);
    const { node } = message.type === ChatMsgType.TEXT ? this.showText(message, tab) : this.showEmo(message);
    this.textItem.node.active = node === this.textItem.node;
    this.emoItem.node.active = node === this.emoItem.node;
    node.x = this.from(BESIDE_HEAD + node.width / 2);
    this.node.height = NAME + node.height;
  }

  override onClickHandler() {
    playClick();
    const { uid } = this;
    if (!this.isOwn) openView(ViewConfig.PLAYER_INFO, { uid, type: PlayerType.RANK });
  }

  private get isOwn() {
    return isSelf(this.uid);
  }

  /** A place so far from the edge at which the writer's head is. */
  private from(distance: number) {
    return this.isOwn ? this.node.width - distance : distance;
  }

  private showWriter({ name, icon, time }: ChatMessage) {
    const { isOwn, lblName } = this;
    this.img.loadHeadSpriteFrame(isOwn ? BasicPto.headUrl : icon);
    this.btnHead.node.x = this.from(HEAD);
    lblName.text = `${isOwn ? "您" : name}(${timestampToTime(time, TimeDescStyle.STYLE_0)})`;
    lblName.fit = this.node.width - BESIDE_HEAD;
    lblName.color = isOwn ? "#487d4c" : "#825524";
    lblName.node.anchorX = isOwn ? 1 : 0;
    lblName.node.x = this.from(BESIDE_HEAD);
  }

  private showText(message: ChatMessage, tab: ChatType) {
    const args = readArgs(message.msgArgs);
    this.textItem.updateData(messageText(message, args), this.isOwn, tab, args.links);
    return this.textItem;
  }

  private showEmo({ message }: ChatMessage) {
    this.emoItem.updateData(Number(message), this.isOwn ? EmoType.SELF : EmoType.PLAYER);
    return this.emoItem;
  }
}
