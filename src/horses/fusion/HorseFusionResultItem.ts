import { Growth } from "@/foundation/widget/Growth";
import { bonusText } from "../skills";

/** An attribute before and after a fusion. */
export class HorseFusionResultItem extends Growth {
  /** The values count hundredths of a percent. */
  updateData({ name, pre, now }: { name: string; pre: number; now: number }) {
    this.show(bonusText(pre), bonusText(now), name);
  }
}
