import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { GeneralInfoType } from "../GeneralInfoType";
import type { GeneralProperty, GeneralRecord } from "../protocol";
import { GeneralSheet } from "./GeneralSheet";

/** Any general, with its attributes. */
export interface GeneralDescParams {
  type: GeneralInfoType;
  gen: GeneralRecord;
  /** Nothing while the server has not told. */
  arrt?: GeneralProperty;
}

/** The card of a general to look at: one still to be won, another player's, a boss. */
export class GeneralDescView extends GeneralSheet {
  override initView(entry: ViewInfo, params: GeneralDescParams) {
    super.initView(entry, params);
    const { gen, arrt } = params;
    this.showGeneral(gen.gTmpId, gen.name);
    this.head.showForce(gen.force);
    this.starPanel.setInfo(gen, GeneralInfoType.WJ, false);
    this.starPanel.setAttr(arrt, gen.grade);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    GENERAL_DESC: GeneralDescView;
  }
}
