import { RichText } from "@/engine/components/RichText";
import { ClickEventHandler } from "@/foundation/dialog/ClickEventHandler";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ChatType } from "../ChatType";

/** Room that a bubble has beside its text, and above and below it. */
const BESIDE = 48;
const ABOVE = 19;
/** How far the tail at the writer's side pushes the text away. */
const TAIL = 6;

/** The bubble with the words of a message. */
export class ChatTextItem extends BaseComponent {
  @BindView(RichText) private lblText!: RichText;

  /** Fits the bubble to this rich text; its links may name one of `links`. */
  updateData(text: string, isOwn: boolean, tab: ChatType, links: Record<string, unknown>) {
    const { node, lblText } = this;
    lblText.wrap = tab === ChatType.PLAYER ? 300 : 460;
    lblText.text = text;
    const isLong = lblText.lineCount > 1;
    lblText.align = isLong ? "left" : "center";
    lblText.node.width = isLong ? lblText.wrap : 0;
    lblText.getComponent(ClickEventHandler)?.updateArgs(links);
    const picture = isOwn ? "frame_chat_dialog02" : "frame_chat_dialog01";
    this.getComponent(SpriteExtends)?.loadSpriteFrame(picture, UrlConfig.MAIN_ATLAS);
    node.resize(BESIDE + (isLong ? lblText.wrap : lblText.textWidth), lblText.textHeight + ABOVE);
    lblText.node.position = { x: isOwn ? -TAIL : TAIL, y: -node.height / 2 };
  }

  /** The bubble's height. */
  get nodeH() {
    return this.node.height;
  }
}
