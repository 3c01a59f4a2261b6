/*
 * Shows the day's boss, a countdown to the end of the challenges, the attempts left and the
 * possible contents of the boxes. The state lives in AlienInvadePto: opening asks the server for
 * it and draws what is there already, and the update event draws again. The box contents come from
 * a design table, so they are filled once on opening. A tick each second renews the countdown
 * alone.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { wholeTable } from "@/foundation/service/tables";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { followDot, hear, openView, playClick, showRules, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { Rank_Type } from "@/pvp/Rank_Type";
import { AlienInvadePto } from "./AlienInvadePto";
import type { BoxRow } from "./rows";
import { BOSS_PICTURES, todaysBoss } from "./todaysBoss";

/** Units that the name plate is higher than its letters, and its least height. */
const PLATE_ROOM = 124;
const PLATE_LEAST = 243;

/** The day's boss, what his boxes may hold, and the way into the fight. */
export class AlienInvadeView extends Popup {
  @BindView(SpriteExtends) private imgBoss!: SpriteExtends;
  @BindView() private namePlate!: Node;
  @BindView(Label) private lblName!: Label;
  @BindView(RichText) private lblTip!: RichText;
  @BindView(RichText) private lblTimes!: RichText;
  @BindView(ItemRack) private boxes!: ItemRack;
  @BindView(Button) private btnFight!: Button;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnReward!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private fightRed!: Node;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.ALIEN_INVADE_FIGHT, this.fightRed);
  }

  override onEnable() {
    hear(this, this.refresh, EventConfig.ALIEN_INVADE_INFO_UPDATE);
    // The countdown needs its own timer, since no event comes as the seconds pass.
    this.schedule(this.tick, 1);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const rows = wholeTable<BoxRow>(TableConfig.INFO_ALIEN_INVADE_REWARD_LIST);
    // Joins the rewards of all rows into one list. An item that stands in two rows is passed to
    // the rack twice.
    const contents = Object.values(rows).flatMap(({ reward }) => rewardsToArray(reward));
    this.keepFresh(() => AlienInvadePto.rpc_server_alien_invade_info());
    this.refresh();
    this.boxes.showItems(contents.map(({ id }) => ({ id, amount: 0 })));
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnFight) fight();
    else if (button === this.btnRank) openView(ViewConfig.RANK, Rank_Type.ALIEN_INVADE);
    else if (button === this.btnReward) openView(ViewConfig.ALIEN_INVADE_REWARD);
    else if (button === this.btnTips) showRules(TextConfig.ALIEN_INVADE);
  }

  private refresh() {
    const { alienInvade, leftTimes, misc } = AlienInvadePto;
    // Until the server has answered, the widgets stay as they are; the update event then calls
    // this again.
    if (!alienInvade) return;
    const boss = todaysBoss();
    this.lblName.text = boss?.name ?? "";
    // The text has to be set before its height is read. Letters 100 high would need 224, so the
    // plate stays at 243; letters 150 high make it 274.
    this.namePlate.height = Math.max(PLATE_LEAST, this.lblName.textHeight + PLATE_ROOM);
    this.imgBoss.loadSpriteFrame(boss?.image, BOSS_PICTURES);
    this.lblTimes.text = `<color=#5A4C31>今日次数：</color><color=#548D58>${leftTimes}/${misc.fightTimes}</color>`;
    // Called directly so that the countdown does not wait for the next second of the timer.
    this.tick();
  }

  /**
   * An arrow function, because the timer gets it as a bare value and it must keep its `this`.
   */
  private readonly tick = () => {
    const { alienInvade } = AlienInvadePto;
    if (!alienInvade) return;
    // Seconds on the server's clock, as endTime is; at exactly 0 the text already changes to the
    // settling notice.
    const left = alienInvade.endTime - ServerTime.now();
    this.lblTip.text =
      left > 0
        ? `<color=#41D532>${TimeUtils.CD2Str(left)}</color><color=#F2EBBD>后停止挑战，进行奖励结算</color>`
        : "停止挑战，奖励结算中";
  };
}

/**
 * Does nothing while the invasion is unknown. With no attempts left the player gets a tip and no
 * request is sent.
 */
function fight() {
  if (!AlienInvadePto.alienInvade) return;
  if (AlienInvadePto.leftTimes > 0) AlienInvadePto.rpc_server_alien_invade_fight();
  else showTips("今日挑战次数已用尽");
}
