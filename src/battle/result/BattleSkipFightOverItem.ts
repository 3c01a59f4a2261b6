/*
 * Fills a shortcut cell from its table row and settles at that moment what a press will do. An
 * open row hands its id to the callback of whoever shows the cell, so the cell itself knows
 * nothing of leaving or closing.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { JumpRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";

/** A way to grow stronger, offered after a defeat; one that is locked is grey and says why. */
export class BattleSkipFightOverItem extends BaseComponent {
  @BindView(Button) protected btnGo!: Button;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblName!: Label;

  /**
   * Does nothing until the cell has been filled.
   */
  private go = () => {};

  /** Shows a row of `info_jump`; `take` leads there. */
  updateData(jumpId: number, take: (jumpId: number) => void): void {
    // A missing row gives an empty caption and counts as open.
    const { Icon, desc = "", openId } = tableRow<JumpRow>(TableConfig.INFO_JUMP, jumpId) ?? {};
    // The lock is its own reason as text, and empty means open. It is not asked again on a press.
    const lock = openId ? openLock(openId) : "";
    this.icon.loadSpriteFrame(Icon, UrlConfig.ARRAY_ATLAS);
    this.icon.gray = lock !== "";
    this.lblName.text = desc;
    this.go = () => (lock ? showTips(lock) : take(jumpId));
  }

  override onClickHandler() {
    playClick();
    this.go();
  }
}
