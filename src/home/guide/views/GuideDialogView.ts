import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Arrival } from "@/home/main/Arrival";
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
    this.isSilent = Arrival.isAwaited;
  }

  /** Nobody speaks to a player who is still looking at his home. */
  override update() {
    if (!this.isSilent || Arrival.isAwaited) return;
    this.isSilent = false;
    engine.touches.ground.change();
    this.node.opacity = 0;
    tween(this.node).to(0.2, { opacity: 255 }).start();
  }

  private get isSilent() {
    return !this.btnNext.node.active;
  }
  private set isSilent(isSilent: boolean) {
    for (const part of this.node.children) part.active = !isSilent;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnNext) return;
    // The second finger of a double tap has not meant what lay below the words.
    engine.touches.ground.change();
    EventManager.Instance.emit(EventConfig.GUIDE_STEP_FINISH);
  }
}
