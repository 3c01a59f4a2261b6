import { BuffTipView } from "@/foundation/dialog/BuffTipView";

/** Says what a passive skill does, beside its cell. */
export class HorseBuffTipView extends BuffTipView {}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_BUFF_TIP: HorseBuffTipView;
  }
}
