/*
 * Shows the manual as two linked lists: choosing a tab swaps in that page's topics, and choosing a
 * topic opens its rules. Opening the view is enough to mark the manual as read.
 */
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, showRules, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { TopicItem } from "./TopicItem";
import { TOPIC_PAGES, type Topic } from "./topics";
import { markRead } from "./unread";

/** Explains the game, topic by topic. */
export class GameDescView extends Popup {
  @BindView(List) private itemTap!: List;
  @BindView(List) private itemList!: List;

  /**
   * Topics of the chosen page. The handler of the topic list looks its index up here, so this must
   * change together with what `itemList` shows.
   */
  private topics: Topic[] = [];

  override onLoad() {
    super.onLoad();
    whenChosen(this.itemTap, (index) => {
      this.topics = TOPIC_PAGES[index].topics;
      fillList(this.itemList, TopicItem, knownBy(this.topics, "textId"), (cell, topic) =>
        cell.updateData(topic),
      );
    });
    this.itemList.repeatEventSingle = true;
    whenChosen(this.itemList, (index) => showRules(this.topics[index].textId));
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    fillTabs(this.itemTap, TOPIC_PAGES);
    // Follows `fillTabs`, so that the first page is there to be selected.
    this.itemTap.selectedId = 0;
    markRead();
  }
}
