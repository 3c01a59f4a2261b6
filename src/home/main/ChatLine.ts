/*
 * Puts the message picked by messageToShow into a single rich text label, the channel in colour
 * and the words after it. The line is rebuilt as a whole on CHAT_NEW or when redraw is called.
 */
import { RichText } from "@/engine/components/RichText";
import { EventConfig } from "@/foundation/config/EventConfig";
import { StringUtils } from "@/foundation/text/StringUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { chatPreview, messageToShow } from "./chatPreview";

/** The newest chat message in one line. */
export class ChatLine extends BaseComponent {
  @BindView(RichText) private chatLabel!: RichText;

  /** Shows the message that is the newest now. */
  redraw() {
    const message = messageToShow();
    const [channel, words] = message ? chatPreview(message) : ["", ""];
    // The words are escaped so that markup typed in a message shows as plain text; without a
    // message both parts are empty.
    this.chatLabel.text = `<color=#7FD6C0>${channel}</color>${StringUtils.escapeRichText(words)}`;
  }

  override onEnable() {
    hear(this, this.redraw, EventConfig.CHAT_NEW);
  }
}
