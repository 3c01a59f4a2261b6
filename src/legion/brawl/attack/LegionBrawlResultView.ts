import { Label } from "@/engine/components/Label";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { GameConst } from "@/startup/config/GameConst";
import { showBanner } from "../../parts/habits";
import { verdictText } from "../brawlTexts";
import { LegionBrawlPto } from "../LegionBrawlPto";

/** How an attack has ended. */
export class LegionBrawlResultView extends ResultWindow {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblVerdict!: Label;
  @BindView(Label) private lblScore!: Label;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const end = LegionBrawlPto.lbme;
    if (!end) return;
    this.bg.setCrest(end.killCnt ? "win" : "defeat");
    showBanner(this.imgBanner, end.icon);
    this.lblVerdict.text = verdictText(end, LegionBrawlPto.misc.resultDesc);
    this.lblScore.text = `获得积分 +${end.score}`;
  }

  /**
   * However the player closes it, he has seen it; a fight only clears it away. The attack's screen, if it is still there,
   * leaves with the answer.
   */
  override onDisable() {
    super.onDisable();
    if (GameConst.IS_IN_BATTLE) return;
    LegionBrawlPto.lbme = undefined;
    if (ViewManager.Instance.isOpen(ViewConfig.LEGION_BRAWL_BATTLE)) LegionBrawlPto.reqUser();
  }
}
