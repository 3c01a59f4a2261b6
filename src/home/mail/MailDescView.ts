import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { ScrollView } from "@/engine/components/ScrollView";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { standClear } from "@/foundation/dialog/standClear";
import { StringUtils } from "@/foundation/text/StringUtils";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { MailPto } from "./MailPto";

/** Heights of the dialog: of a short letter, and the most before its text is scrolled. */
const LEAST = 460;
const MOST = 1100;
/** Room above the text, and below it without and with something that came with the letter. */
const ABOVE = 226;
const BELOW = 146;
const GIFTS = 170;

/** An opened letter: what it says, and what came with it. */
export class MailDescView extends Popup {
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblSender!: Label;
  @BindView(ScrollView) private text!: ScrollView;
  @BindView(RichText) private desc!: RichText;
  @BindView() private gifts!: Node;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Button) private btnDraw!: Button;
  @BindView(Button) private btnDelete!: Button;

  private mailId = 0;
  /** Where the player's finger was when it opened. */
  private finger?: Point;

  override onEnable() {
    hear(this, this.show, EventConfig.MAIL_UPDATE);
  }

  override initView(entry: ViewInfo, mailId: number) {
    super.initView(entry, mailId);
    this.mailId = mailId;
    this.finger = engine.touches.lastPlace;
    this.text.scrollToTop();
    this.show();
    if (MailPto.getMail(mailId)?.isRead === 0) MailPto.rpc_server_mail_read(mailId);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnDraw) MailPto.rpc_server_mail_draw([this.mailId]);
    else if (button === this.btnDelete) MailPto.rpc_server_mail_delete([this.mailId]);
  }

  private show() {
    const mail = MailPto.getMail(this.mailId);
    if (!mail) {
      this.closeView();
      return;
    }
    const { sender, message } = mail;
    this.lblTitle.text = message.title;
    this.lblSender.text = `${sender.name}  ${TimeUtils.toDateString2(mail.time)}`;
    // Only the game itself writes in colours.
    this.desc.text = sender.uid ? StringUtils.escapeRichText(message.content) : message.content;
    this.gifts.active = mail.items.length > 0;
    this.btnDraw.node.active = MailPto.hasItems(mail);
    this.btnDelete.node.active = !MailPto.hasItems(mail);
    this.fit(BELOW + (this.gifts.active ? GIFTS : 0));
    this.rewards.show(mail.items, mail.isDrawn === 1);
  }

  /** Makes the dialog as high as the letter needs with so much room below the text. */
  private fit(below: number) {
    const edges = this.text.getComponent(Edges);
    if (edges) edges.bottom = below;
    this.node.height = Math.max(LEAST, Math.min(MOST, ABOVE + this.desc.textHeight + below));
    // Nobody throws a letter away that he has not read. Where one button takes the other's place, nothing moves.
    const { btnDraw, btnDelete } = this;
    standClear(this.node, (btnDraw.node.active ? btnDraw : btnDelete).node, this.finger);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MAIL_DESC: MailDescView;
  }
}
