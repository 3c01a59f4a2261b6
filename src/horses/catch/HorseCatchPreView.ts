/*
 * Fills a popup for one horse from the record that its opener hands over. Everything is drawn once
 * in initView, and the popup listens for no events, so a later change to the horse does not show
 * until it is opened again.
 */
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { HorseRender } from "../cells/HorseRender";
import { showName } from "../cells/showName";
import type { HorseRecord } from "../protocol";
import { ON_INK, skillText } from "../skills";

/** What a horse on offer can do. */
export class HorseCatchPreView extends Popup {
  @BindView(HorseRender) private horseItem!: HorseRender;
  @BindView(Label) private lblName!: Label;
  @BindView(RichText) private lblDesc!: RichText;

  override initView(entry: ViewInfo, horse: HorseRecord) {
    super.initView(entry, horse);
    this.horseItem.updateData(horse);
    showName(this.lblName, horse.tmpId);
    this.lblDesc.text = skillText(horse, ON_INK);
  }
}

/**
 * Ties the view key to this class for the type checker; the merged interface adds nothing at run
 * time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_CATCH_PRE: HorseCatchPreView;
  }
}
