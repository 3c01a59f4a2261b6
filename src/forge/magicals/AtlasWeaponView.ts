import { Label } from "@/engine/components/Label";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import type { BoxItemType } from "../BoxItemType";
import { BoxItem, BoxScale } from "../cells/BoxItem";
import { MagicalPto } from "./MagicalPto";

/** The magical that an item stands for. */
export interface AtlasWeaponParams {
  /** Empty: it belongs to nobody. */
  id?: "";
  type?: BoxItemType;
  /** The item's own data. */
  general: { sbTmpId?: number; qua?: number; grade?: number };
  /** Always true: only the design table knows it. */
  isTabel?: true;
}

/** A magical that nobody owns yet, as the design table knows it. */
export class AtlasWeaponView extends Popup {
  @BindView(BoxItem) private boxItem!: BoxItem;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblDesc!: Label;

  override initView(entry: ViewInfo, params: AtlasWeaponParams) {
    super.initView(entry, params);
    const { sbTmpId = 0, qua = GeneralQuality.WHILE, grade = 1 } = params.general;
    const row = MagicalPto.getMagicalTabel(sbTmpId);
    const magical = { sbid: "", sbTmpId, qua, grade, force: [0, 0], extra: "", isSkills: [] };
    this.boxItem.updateData(magical, params.type, false, BoxScale.L);
    writeName(this.lblName, row?.name ?? "", qua);
    this.lblDesc.text = row?.desc ?? "";
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ATLAS_WEAPON: AtlasWeaponView;
  }
}
