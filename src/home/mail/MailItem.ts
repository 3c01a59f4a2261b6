/*
 * Draws one letter as a row of the list: title, sender with date, and what came with it. MailPto
 * decides whether the letter still waits, and the look of the card follows from that one answer.
 */
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { MailPto } from "./MailPto";
import type { Mail } from "./protocol";

/** A letter in the list; once it waits for nothing its card is dull. */
export class MailItem extends ListItem {
  @BindView() private dull!: Node;
  @BindView(Sprite) private icon!: Sprite;
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblSender!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView() private red!: Node;

  updateData(mail: Mail) {
    // A letter that was read but still holds untaken items counts as new, so its card stays bright
    // and keeps the dot.
    const isNew = MailPto.isNew(mail);
    this.dull.active = !isNew;
    this.icon.grey = !isNew;
    this.red.active = isNew;
    this.lblTitle.text = mail.message.title;
    this.lblSender.text = `${mail.sender.name}  ${TimeUtils.toDateString2(mail.time)}`;
    this.rewards.show(mail.items, mail.isDrawn === 1);
  }
}
