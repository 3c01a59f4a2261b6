import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, hear, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FightTypeTapItem } from "@/foundation/widget/tabs/FightTypeTapItem";

/** A dialog of the crusade with a tab for legions and one for players; it closes when the crusade ends. */
export abstract class YzTabbedPopup extends Popup {
  @BindView(List) protected tabs!: List;

  /** Pictures of the two tabs. */
  protected abstract readonly pictures: [legions: string, players: string];

  /** Whether the tab of the legions is chosen. */
  protected get showsLegions() {
    return this.tabs.selectedId === 0;
  }

  /** A tab has been chosen. */
  protected abstract onTab(): void;

  override onEnable() {
    hear(this, this.end, EventConfig.YZ_END);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { tabs, pictures } = this;
    const width = tabs.node.width / pictures.length;
    fillList(tabs, FightTypeTapItem, pictures, (tab, picture) =>
      tab.updateDate(picture, UrlConfig.YZ_ATLAS, width),
    );
    whenChosen(tabs, () => this.onTab());
    tabs.selectedId = 0;
  }
}
