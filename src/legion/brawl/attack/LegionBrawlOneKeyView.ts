/*
 * Shows the vigor and the enemies left in the current attack, and sends the request to fight them
 * all when the player agrees.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";

/** Asks before the rest of an attack is fought at one stroke. */
export class LegionBrawlOneKeyView extends Popup {
  @BindView(Label) private lblFacts!: Label;
  @BindView(Button) private btnSure!: Button;
  @BindView(Button) protected btnCancel!: Button;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.lastsWhile(LegionBrawlPto.isBattle, EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    // Without an enemy record all three fall back to 0. With 30 members and 12 beaten, the text
    // says 18 are left.
    const { vigor = 0, totalMember = 0, killCnt = 0 } = LegionBrawlAttackPto.lbl ?? {};
    this.lblFacts.text = `剩余斗志 ${vigor}    剩余敌人 ${totalMember - killCnt}`;
  }

  override onClickHandler(button: Button) {
    playClick();
    // Any other button closes at once and sends nothing. The sure button sends the request first,
    // and the dialog stays open if the call returns a falsy value.
    if (button !== this.btnSure || LegionBrawlPto.rpc_server_legion_brawl_one_key_fight()) this.closeView();
  }
}
