import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { DialogRow } from "../rows";
import type { StepEntry } from "../steps/StepEntry";

/** Somebody of the three kingdoms tells the player something; a touch anywhere goes on. */
export class GuideDialogView extends BaseComponent {
  @BindView(SpriteExtends) private speaker!: SpriteExtends;
  @BindView(Label) private lblDesc!: Label;
  @BindView(Button) private btnNext!: Button;

  /** Lets the one speak whom the step names. */
  initView({ params }: StepEntry) {
    const row = tableRow<DialogRow>(TableConfig.INFO_DIALOG_GUIDE, params?.npcId ?? 0);
    this.speaker.loadSpriteFrame(row && `${UrlConfig.GENERAL_BIG_IMG}/${row.avatar}`);
    this.lblDesc.text = row?.desc ?? "";
  }

  override onClickHandler(button: Button) {
    if (button === this.btnNext) EventManager.Instance.emit(EventConfig.GUIDE_STEP_FINISH);
  }
}
