/*
 * Draws the base camp from the building record, its table row, the saved defence layout and the
 * player's level, and leads to the defence editor. `show` reads all of these afresh and keeps no
 * copy, so it has to be called again after one of them changes. The editor's red dot is a flag
 * held in PvpPto, which this panel displays and puts out.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick, saysLocked } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { BasicPto } from "@/home/player/BasicPto";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { BuildingPto } from "../BuildingPto";
import { combatValues } from "../bonuses";
import { MilitaryPicture } from "../cells/MilitaryPicture";
import { UpgradeControl } from "../cells/UpgradeControl";
import { DefensePto } from "../editor/DefensePto";
import { BASECAMP_ID } from "../MilitaryConst";
import { countPlaced } from "../placeCounts";

/** The upper part of the buildings' tab: the base camp, its upgrade, and the way into the defence editor. */
export class BaseCampPanel extends BaseComponent {
  @BindView(MilitaryPicture) private camp!: MilitaryPicture;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblNeeds!: Label;
  @BindView(AttItem) private hp!: AttItem;
  @BindView(AttItem) private towers!: AttItem;
  @BindView(AttItem) private walls!: AttItem;
  @BindView(UpgradeControl) private upgrade!: UpgradeControl;
  @BindView(Button) private btnCamp!: Button;
  @BindView(Button) private btnEditor!: Button;
  @BindView() private redEditor!: Node;

  /** Shows the base camp and the saved layout's counts as they are now. */
  show() {
    const [row, record] = [BuildingPto.getTable(BASECAMP_ID), BuildingPto.recordOrLocked(BASECAMP_ID)];
    // Without a table row the panel stays as it was last drawn.
    if (!row) return;
    const placed = countPlaced(DefensePto.getDefenseData());
    const allowed = BuildingPto.allowance;
    // The player's level needed for the next upgrade; 0 where the table gives none, which leaves
    // the label below empty.
    const needs = BuildingPto.getMinValue(record.grade, row.upGradeCond) ?? 0;
    this.camp.showBuilding(BASECAMP_ID, record.grade);
    this.lblLv.text = `#${record.grade}`;
    // A player not yet known counts as level 0. If 12 is needed, level 9 shows the text and level
    // 12 clears it.
    this.lblNeeds.text = (BasicPto.playerInfo?.grade ?? 0) < needs ? `主公${needs}级可升级` : "";
    this.hp.updateData({ name: "血量", num: getNumberSimplify(combatValues(record.extra).hp) });
    this.towers.updateData({ name: "城防", num: `${placed.towers}/${allowed.towers}` });
    this.walls.updateData({ name: "城墙", num: `${placed.walls}/${allowed.walls}` });
    this.upgrade.show(row, record);
    this.redEditor.active = PvpPto.defenseRed;
  }

  /**
   * Both buttons open the same editor, and a click on another button is ignored without a sound.
   */
  override onClickHandler(button: Button) {
    if (button !== this.btnCamp && button !== this.btnEditor) return;
    playClick();
    // Leaves before the dot is cleared, so a locked feature keeps its dot until the editor can
    // really be opened.
    if (saysLocked(UnLockConfig.CF)) return;
    openView(ViewConfig.DEFENCE_FORMAT_EDITOR);
    // The flag and the node are cleared together, since the node follows the flag only when `show`
    // runs.
    PvpPto.defenseRed = false;
    this.redEditor.active = false;
  }
}
