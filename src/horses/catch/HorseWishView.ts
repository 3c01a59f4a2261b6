/*
 * Offers the orange horses of the table as a list, and sends the chosen one to the server as the
 * wish. initView gathers the ids and marks the present wish; the selected index of the list is the
 * one record of the choice, read by the cells, the details and the sure button alike. Choosing a
 * row changes only what is shown, and nothing is sent before the sure button.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableIds } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { fillList, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { HorseFigure } from "../cells/HorseFigure";
import { HorseRender } from "../cells/HorseRender";
import { showName } from "../cells/showName";
import { type Inks, skillTextAt } from "../skills";
import { misc, qualityOf } from "../tables";
import { HorseCatchPto } from "./HorseCatchPto";

const INKS: Inks = { words: "#484848", values: "#019419" };

/** Lets the player choose the orange horse that is sure to come now and then. */
export class HorseWishView extends Popup {
  @BindView(HorseFigure) private iconHorse!: HorseFigure;
  @BindView(Label) private lblName!: Label;
  @BindView(RichText) private lblDesc!: RichText;
  @BindView(RichText) private lblLeft!: RichText;
  @BindView(List) private list!: List;
  @BindView(Button) private btnSure!: Button;

  /**
   * The ids in the order of the rows, so that the list's index finds the horse; it stays empty if
   * the view opens without catchInfo.
   */
  private tmpIds: number[] = [];

  override onLoad() {
    super.onLoad();
    whenChosen(this.list, (index) => this.onSelectItem(index));
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    if (!HorseCatchPto.catchInfo) return;
    const { wishTmpId, wishTrigLeft } = HorseCatchPto.catchInfo;
    // With 3 left, the text says that the wished horse is sure after three more orange ones; 0
    // means that the very next orange one is it.
    this.lblLeft.text = wishTrigLeft
      ? `<color=#484848>再出现<color=#029419>${wishTrigLeft}</color>次橙色坐骑必定为心愿坐骑</color>`
      : "下次出现橙色坐骑必定为心愿坐骑";
    this.tmpIds = tableIds(TableConfig.INFO_HORSE).filter(
      (tmpId) => qualityOf({ tmpId }) === GeneralQuality.ORANGE,
    );
    fillList(this.list, HorseRender, this.tmpIds, (cell, tmpId, i) => {
      cell.updateByConfig(tmpId);
      // Read at each drawing of the cell, which is why a new choice has to redraw the list.
      cell.updateSel(i === this.list.selectedId);
    });
    // Needs tmpIds to be filled. If the wish is not among them, as with 0 for none, indexOf gives
    // -1 and the first row is taken instead.
    this.list.selectedId = Math.max(0, this.tmpIds.indexOf(wishTmpId));
  }

  override onClickHandler(button: Button) {
    playClick();
    const tmpId = this.tmpIds[this.list.selectedId];
    // With an empty list there is no id at the selected index, and the button sends nothing.
    if (button === this.btnSure && tmpId)
      closeWhenDone(this, HorseCatchPto.rpc_server_horse_catch_set(tmpId));
  }

  private onSelectItem(index: number) {
    const tmpId = this.tmpIds[index];
    // Redraws the cells so that the mark leaves the old row and appears on the new one.
    this.list.updateAll();
    this.iconHorse.showHorse(tmpId);
    showName(this.lblName, tmpId);
    // The skill is described as for a horse of level 1: the map is asked for the value that holds
    // there, and 1 stands in if it gives none.
    this.lblDesc.text = skillTextAt(tmpId, getFloorValue(1, misc().lvSkillLvMap) ?? 1, INKS);
  }
}
