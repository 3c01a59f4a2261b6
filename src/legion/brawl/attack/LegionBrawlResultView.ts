import { Label } from "@/engine/components/Label";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { showBanner } from "../../parts/habits";
import { verdictText } from "../brawlTexts";
import { LegionBrawlPto } from "../LegionBrawlPto";

/** How an attack has ended. */
export class LegionBrawlResultView extends BaseView {
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblVerdict!: Label;
  @BindView(Label) private lblScore!: Label;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const end = LegionBrawlPto.lbme;
    if (!end) return;
    this.bg.setCrest(end.killCnt ? "win" : "defeat");
    showBanner(this.imgBanner, end.icon);
    this.lblVerdict.text = verdictText(end, LegionBrawlPto.misc.resultDesc);
    this.lblScore.text = `获得积分 +${end.score}`;
  }

  /** However it is closed, the player has seen it, and the attack's screen gives way to the brawl's. */
  override onDisable() {
    super.onDisable();
    LegionBrawlPto.lbme = undefined;
    if (ViewManager.Instance.isOpen(ViewConfig.LEGION_BRAWL_BATTLE))
      LegionBrawlPto.rpc_server_legion_brawl_user_info(1);
  }
}
