/*
 * Turns one message into a row of rich text: the arguments are parsed once, serve both the wording
 * and the links that can be tapped, and the row then takes its height from the text.
 */
import { RichText } from "@/engine/components/RichText";
import { ClickEventHandler } from "@/foundation/dialog/ClickEventHandler";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { messageText, readArgs } from "../messageText";
import type { ChatMessage } from "../protocol";

/** A line of the legion's channel that the game itself has written. */
export class ChatSystemItem extends ListItem {
  @BindView(RichText) private lblText!: RichText;

  updateData(message: ChatMessage) {
    const args = readArgs(message.msgArgs);
    this.lblText.text = messageText(message, args);
    this.lblText.getComponent(ClickEventHandler)?.updateArgs(args.links);
    // Read last, because textHeight depends on the text just set.
    this.node.height = this.lblText.textHeight + 20;
  }
}
