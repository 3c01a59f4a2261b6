import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { TableConfig } from "@/foundation/config/TableConfig";
import { wholeTable } from "@/foundation/service/tables";
import { bytesCount, cutToBytes } from "@/foundation/text/bytesCount";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillList, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { ChatMsgType } from "../ChatMsgType";
import { ChatPto } from "../ChatPto";
import { TextTools } from "../TextTools";
import { EmoItem } from "./EmoItem";
import { EmoType } from "./EmoType";

/** Where the player writes: words, or an emoticon from the panel above them. */
export class ChatInput extends BaseComponent {
  @BindView(EditBox) private editBox!: EditBox;
  @BindView(Button) private btnSmile!: Button;
  @BindView(Button) private btnSend!: Button;
  @BindView() private emoNode!: Node;
  @BindView(Button) private btnEmoClose!: Button;
  @BindView(List) private emoList!: List;

  /** Sends a message where the player is now, and answers whether it has left. */
  send: (message: string, type: ChatMsgType) => boolean = () => false;

  private emos: string[] = [];

  /** What the player has written and not sent. Whoever asks ends the writing: the keyboard may still compose a word. */
  get words() {
    this.editBox.blur();
    return this.editBox.text;
  }
  set words(words: string) {
    this.editBox.blur();
    this.editBox.text = words;
  }

  override onLoad() {
    this.editBox.limit = ChatPto.getChatTabel.msgLen;
    this.editBox.measure = bytesCount;
    this.emoList.repeatEventSingle = true;
    whenChosen(this.emoList, (index) => {
      this.send(this.emos[index], ChatMsgType.IMAGE);
      this.showEmos(false);
    });
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSend) this.sendText();
    else if (button === this.btnSmile) this.showEmos(!this.emoNode.active);
    else if (button === this.btnEmoClose) this.showEmos(false);
  }

  private showEmos(show: boolean) {
    this.emoNode.active = show;
    if (!show) return;
    this.emos = Object.keys(wholeTable(TableConfig.INFO_EMO));
    fillList(this.emoList, EmoItem, this.emos, (cell, id) => cell.updateData(Number(id), EmoType.LIST));
  }

  private sendText() {
    const { editBox } = this;
    if (!editBox.text) showTips("请先输入消息");
    else if (!TextTools.isReady) showTips("聊天准备中，请稍后再试");
    else {
      const text = cutToBytes(editBox.text, ChatPto.getChatTabel.msgLen);
      // Whoever has to wait keeps his words.
      if (!this.send(TextTools.fliterStr(text), ChatMsgType.TEXT)) return;
      editBox.text = "";
      // The second tap of a double tap has nothing more to send.
      engine.touches.ground.renew(this.btnSend.node);
    }
  }
}
