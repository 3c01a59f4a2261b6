import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { KIT } from "@/foundation/kit/basics";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralPto } from "@/generals/GeneralPto";
import { CAMP_BONUS_FROM } from "@/generals/rows";

/** The camp that most of the team belongs to, while that makes it stronger; a touch tells by how much. */
export class MainForce extends BaseComponent {
  @BindView(Sprite) private camp!: Sprite;
  @BindView(Label) private lblCount!: Label;

  /** Counts the camps of the team. */
  init() {
    const counts = GeneralPto.getBuffInfo();
    const home = counts.findIndex((count) => count >= CAMP_BONUS_FROM) + 1;
    this.node.active = home > 0;
    if (!home) return;
    this.camp.picture = `${KIT}/camp_${home}`;
    this.lblCount.text = `×${counts[home - 1]}`;
  }

  override onLoad() {
    this.getComponent(Button)?.onClick(() => {
      playClick();
      openView(ViewConfig.TEAM_BUFF);
    });
  }
}
