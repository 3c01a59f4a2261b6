/*
 * Draws one head frame as a list row over a general's portrait and offers it for wearing. Each
 * fill stores the two ids that a later click sends to the server, so a row filled again sends the
 * new pair. The click changes nothing on screen by itself; the row looks different only once
 * `updateData` runs again.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { onPaper } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GeneralFramePto } from "../GeneralFramePto";
import { GeneralTables } from "../GeneralTables";
import type { HeadFrame } from "../headFrames";
import type { GeneralRecord } from "../protocol";

/** A head frame, tried on the general's head. */
export class GeneralStyleItem extends ListItem {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(SpriteExtends) private imgFrame!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblGain!: Label;
  @BindView(Button) private btnUse!: Button;
  @BindView() private worn!: Node;
  @BindView() private locked!: Node;

  private gid = "";
  private frameId = 0;

  /** Shows a frame for this general. */
  updateData(frame: HeadFrame, general: GeneralRecord) {
    // A `headSkinId` of 0 falls back to 1, so a general with no choice stored shows frame 1 as
    // worn.
    const isWorn = frame.id === (general.headSkinId || 1);
    this.gid = general.gid;
    this.frameId = frame.id;
    this.imgHead.loadSpriteFrame(
      GeneralTables.getGenResTable(general.gTmpId)?.card,
      `${UrlConfig.GENERAL_PATH}/round_head`,
    );
    this.imgFrame.loadSpriteFrame(frame.icon, UrlConfig.QUALITY_ATLAS);
    this.lblName.text = frame.desc;
    this.lblGain.text = frame.gain_src;
    this.lblGain.color = frame.isEarned ? onPaper.minor : onPaper.short;
    // At most one of the three marks is on. Worn wins over everything; of the other frames an
    // earned one gets the button and an unearned one the lock.
    this.worn.active = isWorn;
    this.locked.active = !isWorn && !frame.isEarned;
    this.btnUse.node.active = !isWorn && frame.isEarned;
  }

  override onClickHandler() {
    playClick();
    GeneralFramePto.rpc_server_general_set_head(this.gid, this.frameId);
  }
}
