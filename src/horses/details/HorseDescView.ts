import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { HorsePto } from "../HorsePto";
import type { HorseRecord } from "../protocol";
import { HorseSheetView } from "./HorseSheetView";

/** The horse that an item stands for, with these stars and this level. */
export interface HorseDescParams {
  hid?: string;
  itemId: number;
  star: number;
  lv: number;
}

/** A horse as the server says that it would be. */
export class HorseDescView extends HorseSheetView {
  override initView(entry: ViewInfo, params: HorseDescParams) {
    super.initView(entry, params);
    const { hid, itemId, star, lv } = params;
    // Its passive skills are a matter of chance.
    const draw = (horse: HorseRecord) => this.draw({ ...horse, passiveSkills: [] });
    this.keepFresh(() => HorsePto.getHorseInfo(hid, itemId, star, lv, draw, this));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_DESC: HorseDescView;
  }
}
