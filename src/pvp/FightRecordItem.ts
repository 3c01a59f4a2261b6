/*
 * Fills the parts that rows about a fight share: result mark, head, name and age. A subclass calls
 * showFight with its record and decides itself what counts as won. Clicks come in through
 * onClickHandler, which a subclass with more buttons extends.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import type { MatchReport } from "./protocol";

/** Base of the rows that tell of a fight with another player: with whom, when, and who won. */
export abstract class FightRecordItem extends ListItem {
  @BindView(SpriteExtends) private iconRet!: SpriteExtends;
  @BindView(PlayerHead) private headImg!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblTime!: Label;
  @BindView(Button) private btnReplay!: Button;

  /** Shows the fight; without `isWon` it has no mark of a result. */
  protected showFight(fight: Pick<MatchReport, "uid" | "name" | "avatar" | "createTime">, isWon?: boolean) {
    const mark = isWon ? "bg_fuben_win" : "bg_fuben_lost";
    // Undefined differs from false: false shows the mark of a lost fight, undefined passes an
    // empty picture name.
    this.iconRet.loadSpriteFrame(isWon === undefined ? "" : mark, UrlConfig.MATCH_ATLAS);
    this.headImg.updateData(fight.avatar, fight.uid);
    this.lblName.text = fight.name;
    // The label tells the fight's age, not its date: at server time 5000 a createTime of 4400
    // gives 600.
    this.lblTime.text = TimeUtils.CD2StrNoSec(ServerTime.now() - fight.createTime);
  }

  /**
   * Plays the click sound for every button, so an override that calls super must not play it
   * again.
   */
  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnReplay) showTips("敬请期待");
  }
}
