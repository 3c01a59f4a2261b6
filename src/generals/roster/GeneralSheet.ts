import { getFightName } from "@/foundation/text/QualityArt";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { GeneralFigure } from "../details/GeneralFigure";
import { GeneralStarUpView } from "../details/GeneralStarUpView";
import { GeneralTables } from "../GeneralTables";

/** Base of the dialogs that show one general: the figure in its land above the panel with its stars. */
export abstract class GeneralSheet extends Popup {
  @BindView(GeneralFigure) protected head!: GeneralFigure;
  @BindView(GeneralStarUpView) protected starPanel!: GeneralStarUpView;

  /** Writes the title and puts the general on the pedestal. */
  protected showGeneral(gTmpId: number, name = "") {
    this.bg.setTitle(`${getFightName(GeneralTables.getGenTable(gTmpId)?.fightType ?? 0)}将详情`);
    this.head.show(gTmpId, name);
  }
}
