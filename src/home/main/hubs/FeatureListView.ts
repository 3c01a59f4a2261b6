/*
 * Shows a list of features in a popup and leads to the one that is chosen. Subclasses supply only
 * the entries; the row's index ties the list to them, both when a row is filled and when it is
 * touched.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { openView, saysLocked, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import type { FeatureEntry } from "./FeatureEntry";
import { FeatureItem } from "./FeatureItem";

/** A door of the home screen behind which several features lie. */
export abstract class FeatureListView extends Popup {
  @BindView(List) private list!: List;

  /**
   * A subclass's field is set after this class's constructor has run, so it may be read from
   * onLoad on, but not in a constructor here.
   */
  protected abstract readonly entries: FeatureEntry[];

  override onLoad() {
    super.onLoad();
    this.list.repeatEventSingle = true;
    this.list.setRenderHandler(this, this.fill);
    whenChosen(this.list, (index) => this.choose(this.entries[index]));
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.list.numItems = this.entries.length;
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  /**
   * Filling the rows again also reads each entry's state and lock anew, not just its dot.
   */
  override updateARedPointNum() {
    this.list.updateAll();
  }

  private fill(row: Node, index: number) {
    row.getComponent(FeatureItem)?.updateData(this.entries[index]);
  }

  /**
   * A locked feature leaves the popup open, so that the player can choose another.
   */
  private choose({ lock, view }: FeatureEntry) {
    if (saysLocked(lock)) return;
    openView(view);
    this.closeView();
  }
}
