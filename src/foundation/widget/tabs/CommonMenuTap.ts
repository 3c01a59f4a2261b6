import { playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonGameTap } from "./CommonGameTap";
import type { MenuTapData } from "./MenuTapData";
import { RedTap } from "./RedTap";

/** The effect under a finger. */
const FLASH = "tx_ui_zr_dianji";

/** A tab of a tabbed window. */
export class CommonMenuTap extends RedTap {
  @BindView(CommonGameTap) private gameTap!: CommonGameTap;

  /** Fills the tab with what it stands for. */
  updateData({ iconTitle, redConfig = "" }: MenuTapData<never>, width = 220) {
    this.node.width = width;
    this.gameTap.updateData(iconTitle, !this.isLast, width);
    this.bindRed(redConfig);
  }

  /** Lets the red dot show another path. */
  updateRedKey(path: string) {
    this.bindRed(path);
  }

  /** Shows the tab as the chosen one or not; a finger leaves a flash. */
  setSelect(chosen: boolean, byTouch = false) {
    this.gameTap.itemChoose(chosen);
    if (chosen && byTouch) playEffect(FLASH, this.node);
  }

  override itemChoose(chosen: boolean) {
    this.setSelect(chosen);
  }
}
