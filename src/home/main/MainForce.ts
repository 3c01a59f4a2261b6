import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { KIT } from "@/foundation/kit/basics";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralPto } from "@/generals/GeneralPto";

/** Generals of one camp from whom on the team is stronger together. */
const ALLIES = 3;

/** The camp that most of the team belongs to, while that makes it stronger; a touch tells by how much. */
export class MainForce extends BaseComponent {
  @BindView(Sprite) private camp!: Sprite;
  @BindView(Label) private lblCount!: Label;

  /** Counts the camps of the team. */
  init() {
    const homes = GeneralPto.teamGenerals.map(({ gTmpId }) => GeneralPto.getGenTable(gTmpId)?.home);
    const count = (home: number) => homes.filter((one) => one === home).length;
    const home = [1, 2, 3, 4].find((one) => count(one) >= ALLIES);
    this.node.active = home !== undefined;
    if (!home) return;
    this.camp.picture = `${KIT}/camp_${home}`;
    this.lblCount.text = `×${count(home)}`;
  }

  override onLoad() {
    this.getComponent(Button)?.onClick(() => {
      playClick();
      openView(ViewConfig.TEAM_BUFF);
    });
  }
}
