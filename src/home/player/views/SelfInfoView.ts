/*
 * Draws the player's card from the server's answer and leads from its buttons to other views. The
 * card is asked for through keepFresh, tied to FORCE_UPDATE, while a changed name or head is
 * painted straight from BasicPto without another request. The server list goes a way of its own,
 * since it needs data gathered from the login first.
 */
import { BattleType } from "@/battle/BattleType";
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { latest } from "@/foundation/service/latest";
import { followDot, hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ProfileCard } from "@/home/lord/ProfileCard";
import { ViewPto } from "@/home/lord/ViewPto";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { LoginPto } from "@/startup/login/LoginPto";
import { BasicPto } from "../BasicPto";

/** The player's own card, and the way to all that belongs to the account. */
export class SelfInfoView extends Popup {
  @BindView(ProfileCard) private card!: ProfileCard;
  @BindView(Button) private btnHeadRefresh!: Button;
  @BindView(Button) private btnSocial!: Button;
  @BindView() private socialRed!: Node;
  @BindView(Button) private btnRevise!: Button;
  @BindView(Button) private btnSetUp!: Button;
  @BindView(Button) private btnServer!: Button;
  @BindView(Button) private btnGift!: Button;

  private readonly request = latest();

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.FRIEND, this.socialRed);
  }

  override onEnable() {
    hear(this, this.showName, EventConfig.PLAYER_NAME_CHANGE);
    hear(this, this.showHead, EventConfig.PLAYER_HEAD_CHANGE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => this.askForCard(), EventConfig.FORCE_UPDATE);
  }

  private askForCard() {
    // Taken before the request leaves, so that each answer is judged by its own check and one that
    // a later request has overtaken is dropped.
    const isWanted = this.request();
    ViewPto.getPlayerScInfo(BasicPto.playerInfo?.uid ?? 0, BattleType.Friend, ({ vinfo }) => {
      // The answer may also come after the popup is gone, when there is no card left to draw on.
      if (isWanted() && this.isValid) this.card.show(vinfo);
    });
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnServer) {
      openServerList();
      return;
    }
    const views = new Map([
      [this.btnHeadRefresh, ViewConfig.HEAD_CHANGE],
      [this.btnSocial, ViewConfig.SOCIALZE],
      [this.btnRevise, ViewConfig.REVISE_NAME],
      [this.btnSetUp, ViewConfig.SET_UP],
      [this.btnGift, ViewConfig.GIFT_EXCHANGE],
    ]);
    // A button that is not in the map gets the click sound and nothing more.
    const view = views.get(button);
    if (view) openView(view);
  }

  private showName() {
    this.card.showName(BasicPto.playerInfo?.name ?? "");
  }

  private showHead() {
    this.card.showHead(BasicPto.headUrl);
  }
}

/** Lets the player choose another server, for the next login. */
function openServerList() {
  const { hostId } = LoginHandler.ins;
  // Until the player's record is there, the defaults serve: uid 0, an empty name and grade 0.
  const { uid = 0, name = "", grade = 0 } = BasicPto.playerInfo ?? {};
  LoginPto.updateHostCache(hostId, uid, name, grade);
  const [all, userAc, recomment] = LoginPto.getServerList();
  const choice = { all, userAc, recomment, handleSelect: true, curHostId: hostId };
  openView(ViewConfig.LOGIN_SELECT, choice);
}
