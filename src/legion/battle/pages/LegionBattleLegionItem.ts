import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { showBanner } from "../../parts/habits";
import { SeasonState } from "../LegionBattleData";
import type { BattleLegion } from "../protocol";

/** One side of a turn under its banner. */
export class LegionBattleLegionItem extends BaseComponent {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblScore!: Label;

  /** Shows a legion: with its score once it fights, before that with its force. Without one the place is open. */
  initLegionInfo(state: number, legion: BattleLegion | undefined) {
    showBanner(this.imgBanner, legion?.icon ?? "img_juntuanqz0");
    this.lblName.text = legion?.name ?? "暂无对手";
    if (!legion) this.lblScore.text = "";
    else if (state >= SeasonState.Fight) this.lblScore.text = `摧毁度 ${legion.score}%`;
    else this.lblScore.text = `战力 ${getNumberSimplify(legion.force)}`;
  }
}
