import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { GeneralItem } from "@/generals/cells/GeneralItem";
import { GeneralNameItem } from "@/generals/cells/GeneralNameItem";
import { GeneralPto } from "@/generals/GeneralPto";
import { GeneralTables } from "@/generals/GeneralTables";
import { MainForce } from "./MainForce";
import { MainHorse } from "./MainHorse";
import { MainMagical } from "./MainMagical";

/** The player's four generals, what they ride and carry, and what makes them stronger together. */
export class LineUp extends BaseComponent {
  @BindView(List) private generalList!: List;
  @BindView() private nameList!: Node;
  /** Light behind the generals of the highest quality. */
  @BindView() private actList!: Node;
  @BindView(MainMagical) private magicalNode!: MainMagical;
  @BindView(MainForce) private forceNode!: MainForce;
  @BindView(MainHorse) private horseNode!: MainHorse;

  /** Shows the team as it is now; later its cells follow it by themselves, so they are there before the team is. */
  redraw() {
    const plates = this.nameList.children;
    this.generalList.numItems = plates.length;
    for (const [i, plate] of plates.entries())
      plate.getComponent(GeneralNameItem)?.updateData(GeneralPto.teamGenerals[i], i + 1);
    this.magicalNode.init();
    this.forceNode.init();
    this.horseNode.init();
    this.showRare();
  }

  override onLoad() {
    this.generalList.setRenderHandler(this, this.fill);
  }

  override onEnable() {
    hear(this, this.onTeamChange, EventConfig.GENERAL_UPDATE);
  }

  /** Each general stands at the height of the name plate. */
  private fill(row: Node, index: number) {
    row.children[0].y = this.nameList.children[index].y - this.generalList.node.y;
    row.getComponent(GeneralItem)?.updateData(GeneralPto.teamGenerals[index], index + 1);
  }

  private onTeamChange() {
    this.forceNode.init();
    this.showRare();
  }

  private showRare() {
    for (const [i, light] of this.actList.children.entries()) {
      const { gid, gTmpId = 0 } = GeneralPto.teamGenerals[i] ?? {};
      light.active = !!gid && GeneralTables.getGenTable(gTmpId)?.quality === GeneralQuality.RED;
    }
  }
}
