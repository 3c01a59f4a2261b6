import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { GamePto } from "../GamePto";
import { BattleUiDropItem } from "./BattleUiDropItem";
import { DeployBarModel, type DropRow } from "./DeployBarModel";

/** Rows that fit beside the button at their full size, and the width of each. */
const FULL_SIZE_ROWS = 5;
const PITCH = 122;

/** The player's generals and soldiers below the map: who is deployed next, and how those fare who are out. */
export class DeployBar extends BaseComponent {
  @BindView(CellRack) private fighterList!: CellRack;
  @BindView(Button) private btnDropAll!: Button;

  /** Whether the scene stands and the fight has not ended. */
  isOpen = false;
  /** Who is left, and who is next. */
  model = new DeployBarModel([], []);

  private readonly pickers = new WeakSet<Button>();

  /** Shows the attacking side, with its first row chosen. */
  setDropListData(): void {
    this.model = new DeployBarModel(GamePto.getAttackGeneralDatas(), GamePto.getAttackSoldierDatas());
    const { rows } = this.model;
    this.btnDropAll.node.active = true;
    this.fighterList.node.scale = Math.min(1, FULL_SIZE_ROWS / rows.length);
    this.fighterList.show(knownBy(rows, "key"), (cell, row, index) =>
      this.onDropListRender(cell, row, index),
    );
    this.paint();
  }

  /** Deploys everybody who is left. */
  onDropAllClick(): void {
    if (!this.isOpen || !this.btnDropAll.node.active) return;
    this.btnDropAll.node.active = false;
    this.model.gotoCanDropPosition(true);
    this.paint();
    EventManager.Instance.emit(EventConfig.BATTLE_DROP_ALL_SOLDIER);
  }

  /** One of the chosen row is out. */
  onDropItemFinish(moveOn: boolean): void {
    this.model.onDropItemFinish(moveOn);
    this.paint();
    if (this.model.totalDropLeftCount > 0) return;
    this.btnDropAll.node.active = false;
    FeatureLinks.guide?.stopGuide();
  }

  /** The row of a general. */
  rowOf(gid: number): BattleUiDropItem | undefined {
    return this.fighterList.node.children[this.model.gid2Index(gid)]?.getComponent(BattleUiDropItem);
  }

  override onClickHandler() {
    playClick();
    this.onDropAllClick();
  }

  private onDropListRender(cell: Node, row: DropRow, index: number) {
    cell.x = (index + 0.5) * PITCH;
    cell.getComponent(BattleUiDropItem)?.setItemData(row);
    const button = cell.getComponent(Button);
    if (!button || this.pickers.has(button)) return;
    this.pickers.add(button);
    button.onClick(() => this.onDropListSelect(cell.siblingIndex));
  }

  private onDropListSelect(index: number) {
    // While all go out, the formation says who is next.
    if (!this.btnDropAll.node.active) return;
    playClick();
    this.model.curSelectIndex = index;
    this.paint();
  }

  private paint() {
    const { rows, curSelectIndex, totalDropLeftCount } = this.model;
    this.fighterList.node.children.forEach((cell, index) => {
      const item = cell.getComponent(BattleUiDropItem);
      item?.setItemLeft(rows[index].left);
      item?.selectChange(index === curSelectIndex && totalDropLeftCount > 0);
    });
  }
}
