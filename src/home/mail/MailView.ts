import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear, openView, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { noticeOthers } from "@/foundation/view/noticeOthers";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { MailItem } from "./MailItem";
import { MailPto } from "./MailPto";
import { MAIL_PAGES } from "./mailPages";
import type { Mail } from "./protocol";

/** All letters; what came with those of a page can be taken at once. */
export class MailView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(List) private itemTap!: List;
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) private btnDelete!: Button;
  @BindView(Button) private btnDraw!: Button;

  private mails: Mail[] = [];

  override onLoad() {
    super.onLoad();
    whenChosen(this.itemTap, () => {
      this.itemList.scrollView.scrollToTop();
      this.showMails();
    });
    this.itemList.repeatEventSingle = true;
    whenChosen(this.itemList, (index) => openView(ViewConfig.MAIL_DESC, this.mails[index].id));
  }

  override onEnable() {
    hear(this, this.showMails, EventConfig.MAIL_UPDATE);
  }

  /** Opens on the first page where something waits. */
  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillTabs(this.itemTap, MAIL_PAGES);
    const waiting = MAIL_PAGES.findIndex((_, tag) => MailPto.getMails(tag).some(MailPto.isNew));
    this.itemTap.selectedId = Math.max(0, waiting);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
    else if (button === this.btnDraw)
      this.send(MailPto.rpc_server_mail_draw, MailPto.hasItems, "没有可领取的附件");
    else if (button === this.btnDelete) this.send(MailPto.rpc_server_mail_delete, isDone, "没有已读邮件");
  }

  private idsOf(isFor: (mail: Mail) => boolean) {
    return this.mails.filter(isFor).map(({ id }) => id);
  }

  /** Sends the request for those letters of the page that it is for; when there are none, a tip says so. */
  private send(request: (ids: number[]) => void, isFor: (mail: Mail) => boolean, none: string) {
    const ids = this.idsOf(isFor);
    if (ids.length) request(ids);
    else showTips(none);
  }

  private showMails() {
    this.mails = MailPto.getMails(this.itemTap.selectedId);
    fillList(this.itemList, MailItem, this.mails, (row, mail) => row.updateData(mail), this.nodeEmpty);
    // The second half of a double tap has meant those that have just been taken or deleted.
    noticeOthers(this.btnDraw.node, this.idsOf(MailPto.hasItems));
    noticeOthers(this.btnDelete.node, this.idsOf(isDone));
  }
}

const isDone = (mail: Mail) => !MailPto.isNew(mail);
