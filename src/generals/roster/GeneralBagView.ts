/*
 * Lists the collectable generals under one tab per camp and opens the one that is tapped. The
 * chosen tab's index is the camp number that `showRoster` passes to `rosterOf`; the result is kept
 * in `shown`, which turns a tapped index back into a template id. General updates rebuild that
 * list, whereas red dot changes only redraw the cells.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, follow, openView, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GeneralLookupPto } from "../GeneralLookupPto";
import { GeneralPto } from "../GeneralPto";
import { rosterOf } from "../orders";
import { GeneralBagItem } from "./GeneralBagItem";
import { GeneralBagTap } from "./GeneralBagTap";

/** All camps, then each by its number. */
const TABS = ["全部", "魏", "蜀", "吴", "群"];

/**
 * Camp 2 gives the key of the whole roster followed by `|2`; 0, the tab for all camps, gives the
 * bare key.
 */
const dotOf = (home: number) => (home ? `${RedDotConfig.GENERAL_BAG}|${home}` : RedDotConfig.GENERAL_BAG);

/** The roster: every general that can be collected, the player's own first. */
export class GeneralBagView extends Popup {
  @BindView(List) private tapList!: List;
  @BindView(List) private list!: List;

  private shown: number[] = [];

  override onLoad() {
    super.onLoad();
    this.tapList.repeatEventSingle = this.list.repeatEventSingle = true;
    whenChosen(this.tapList, () => {
      this.showRoster();
      // Only a change of tab goes back to the top; a rebuild after an event does not ask for it.
      this.list.scrollTo(0);
    });
    whenChosen(this.list, (i) => this.open(this.shown[i]));
    this.setRedCb(RedDotConfig.GENERAL_BAG, "roster", this.updateARedPointNum);
  }

  override onEnable() {
    const { GENERAL_UPDATE, GENERAL_STAR_UP, GENERAL_ADD_ALL } = EventConfig;
    follow(this, this.showRoster, GENERAL_UPDATE, GENERAL_STAR_UP, GENERAL_ADD_ALL);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    fillList(this.tapList, GeneralBagTap, TABS, (tab, caption, home) =>
      tab.updateData(caption, !tab.isLast, dotOf(home)),
    );
    this.tapList.selectedId = 0;
  }

  override updateARedPointNum() {
    this.tapList.updateAll();
    this.list.updateAll();
  }

  private showRoster() {
    // A negative index, with no tab chosen, counts as the tab for all camps.
    this.shown = rosterOf(Math.max(0, this.tapList.selectedId));
    fillList(this.list, GeneralBagItem, this.shown, (cell, gTmpId) => cell.updateData(gTmpId));
  }

  private open(gTmpId: number) {
    const own = GeneralPto.getGeneralInfoByTmpId(gTmpId);
    // The detail dialog works on the player's record and its `gid`, so a general without one goes
    // to the preview instead.
    if (!own) {
      GeneralLookupPto.showPreview(gTmpId, 0, 1, this);
      return;
    }
    GeneralLookupPto.awaitedCard = 0;
    openView(ViewConfig.GENERAL_BAG_DATAIL, own);
  }
}
