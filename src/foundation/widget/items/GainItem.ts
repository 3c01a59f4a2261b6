/*
 * Turns a jump id into a row with a name, an icon and a button, and takes the player there on a
 * press. `updateData` has to run first, since it stores the id that the click handler later hands
 * to `JumpViewUtils.gotoView`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { JumpRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** One way to get an item, with a button that leads there. */
export class GainItem extends ListItem {
  @BindView(SpriteExtends) private bgIcon!: SpriteExtends;
  @BindView(Button) private btnGo!: Button;
  @BindView(Label) private vName!: Label;
  @BindView() private line!: Node;

  private jumpId = 0;

  /** Shows where a jump leads; a locked way is grey, and tells why when it is pressed. */
  updateData(jumpId: number, showLine: boolean) {
    this.jumpId = jumpId;
    const jump = tableRow<JumpRow>(TableConfig.INFO_JUMP, jumpId);
    this.vName.text = jump?.desc ?? "";
    this.bgIcon.loadSpriteFrame(jump?.Icon, UrlConfig.ARRAY_ATLAS);
    // `openLock` answers with an empty string for an open way, so other text greys the button. The
    // grey is only a look: the click handler does not check the lock, and a press still reaches
    // `gotoView`.
    NodeUtils.setGray(this.btnGo.node, openLock(jump?.openId ?? "") !== "");
    this.line.active = showLine;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnGo) return;
    // The list of ways closes only when `gotoView` reports success; after a refused jump it stays
    // open for another choice.
    if (JumpViewUtils.gotoView(this.jumpId)) ViewManager.Instance.closeView(ViewConfig.GAIN_VIEW);
    playClick();
  }
}
