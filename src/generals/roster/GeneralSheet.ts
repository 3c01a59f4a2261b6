import { getFightName } from "@/foundation/text/QualityArt";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { GeneralFigure } from "../details/GeneralFigure";
import { GeneralStarUpView } from "../details/GeneralStarUpView";
import { GeneralPto } from "../GeneralPto";

/** Base of the dialogs that show one general: the figure in its land above the panel with its stars. */
export abstract class GeneralSheet extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(GeneralFigure) protected head!: GeneralFigure;
  @BindView(GeneralStarUpView) protected starPanel!: GeneralStarUpView;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  /** Writes the title and puts the general on the pedestal. */
  protected showGeneral(gTmpId: number, name = "") {
    this.bg.setTitle(`${getFightName(GeneralPto.getGenTable(gTmpId)?.fightType ?? 0)}将详情`);
    this.head.show(gTmpId, name);
  }
}
