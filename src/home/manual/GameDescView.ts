import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { playClick, showRules, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { CommonTabItem } from "@/foundation/widget/tabs/CommonTabItem";
import { TopicItem } from "./TopicItem";
import { TOPIC_PAGES, type Topic } from "./topics";
import { markRead } from "./unread";

/** Explains the game, topic by topic. */
export class GameDescView extends Popup {
  @BindView(List) private itemTap!: List;
  @BindView(List) private itemList!: List;

  private topics: Topic[] = [];

  override onLoad() {
    super.onLoad();
    this.itemTap.setRenderHandler(this, (row, index) =>
      row.getComponent(CommonTabItem)?.updateData(TOPIC_PAGES[index].name, true),
    );
    whenChosen(this.itemTap, (index) => {
      this.topics = TOPIC_PAGES[index].topics;
      this.itemList.numItems = this.topics.length;
    });
    this.itemList.repeatEventSingle = true;
    this.itemList.setRenderHandler(this, (row, index) =>
      row.getComponent(TopicItem)?.updateData(this.topics[index]),
    );
    this.itemList.setSelectHandler(this, (_, index) => {
      playClick();
      showRules(this.topics[index].textId);
    });
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.itemTap.numItems = TOPIC_PAGES.length;
    this.itemTap.selectedId = 0;
    markRead();
  }
}
