/*
 * Fills a popup about one player from two answers: the line-up gives the profile, the generals and
 * their force, and the magicals fill the rows below them. `initView` asks for both and drops
 * answers that are no longer wanted. The line-up is kept, since the chat button and a choice in
 * the list of generals read it later. Places tie everything together: one index means the same
 * general in the list, the force labels, the magicals and the records.
 */
import { BattleType } from "@/battle/BattleType";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { latest } from "@/foundation/service/latest";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { fillList, openView, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GeneralItem } from "@/generals/cells/GeneralItem";
import { GeneralInfoType } from "@/generals/GeneralInfoType";
import { ChatPto } from "@/home/chat/ChatPto";
import { AddFriendButton } from "@/home/friend/AddFriendButton";
import { BasicPto } from "@/home/player/BasicPto";
import { GeneralMagicals } from "./GeneralMagicals";
import type { PlayerType } from "./PlayerType";
import { ProfileCard } from "./ProfileCard";
import type { PlayerLineUp, PlayerMagicals } from "./protocol";
import { ViewPto } from "./ViewPto";

export { PlayerType } from "./PlayerType";

/** Another player's card, team and magicals, and the way to talk or to be friends. */
export class PlayerInfoView extends Popup {
  @BindView(ProfileCard) private card!: ProfileCard;
  @BindView(Label) private lblForce!: Label;
  @BindView(List) private generalList!: List;
  /** The force of each general. */
  @BindView() private forceList!: Node;
  /** The magicals below each general. */
  @BindView() private magicalList!: Node;
  /** What the player can do with somebody else. */
  @BindView() private actions!: Node;
  @BindView(Button) private btnChat!: Button;
  @BindView(AddFriendButton) private btnAdd!: AddFriendButton;

  /**
   * Undefined until the first answer; chat and the explanation of a general depend on it.
   */
  private lineUp: PlayerLineUp | undefined;
  private readonly request = latest();

  override onLoad() {
    super.onLoad();
    this.generalList.repeatEventSingle = true;
    whenChosen(this.generalList, (index) => this.explain(index));
  }

  override initView(entry: ViewInfo, { uid, type }: { uid: number; type: PlayerType }) {
    super.initView(entry, { uid, type });
    // While the player's own info is missing, the comparison holds and the actions are shown.
    this.actions.active = uid !== BasicPto.playerInfo?.uid;
    this.btnAdd.show(uid);
    // Taken before asking and consulted when an answer arrives, so each opening judges its answers
    // by its own check.
    const isWanted = this.request();
    const ifWanted =
      <T>(show: (answer: T) => void) =>
      (answer: T) => {
        // The view may also have been destroyed while the answer was on its way; its nodes must
        // not be touched then.
        if (isWanted() && this.isValid) show(answer);
      };
    ViewPto.getPlayerScInfo(
      uid,
      BattleType.Friend,
      ifWanted((lineUp: PlayerLineUp) => this.showLineUp(lineUp)),
      ifWanted((magicals: PlayerMagicals) => this.showMagicals(magicals)),
    );
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button !== this.btnChat) return;
    // Name and avatar for the chat come from the answer, not from the opening parameters, so there
    // is nothing to pass on before it.
    if (!this.lineUp) return showTips("请稍候");
    const { uid, name, avatar } = this.lineUp.vinfo;
    this.closeView();
    ChatPto.openPrivateChat({ uid, name, avatar });
  }

  private showLineUp(lineUp: PlayerLineUp) {
    this.lineUp = lineUp;
    this.card.show(lineUp.vinfo);
    this.lblForce.text = getNumberSimplify(lineUp.vinfo.force);
    // Tablets count from 1: the general at index 0 gets 1.
    fillList(this.generalList, GeneralItem, knownBy(lineUp.gis, "gid"), (tablet, general, i) =>
      tablet.updateData(general, i + 1, false),
    );
    // Goes by the labels, not by the generals, so that labels beyond the end of `gis` are set to 0
    // as well.
    this.forceList.getComponentsInChildren(Label).forEach((force, place) => {
      const general = lineUp.gis[place];
      // A free place has a record too.
      force.text = getNumberSimplify(general?.gid ? general.force : 0);
    });
  }

  private showMagicals({ mis, atkSbs, defSbs, decSbs }: PlayerMagicals) {
    // An empty id means no magical; without the check on `id` it could match a record whose `sbid`
    // is empty too.
    const find = (id: string) => mis.find(({ sbid }) => id && sbid === id);
    this.magicalList.children.forEach((node, place) => {
      // The three lists are parallel: place 0 takes the first id of each, in the order that
      // `Magicals` expects.
      const ids = [atkSbs[place], defSbs[place], decSbs[place]];
      const [ack, def, dec] = ids.map(find);
      node.getComponent(GeneralMagicals)?.show([ack, def, dec]);
    });
  }

  private explain(place: number) {
    const gen = this.lineUp?.gis[place];
    const arrt = this.lineUp?.pis[place];
    // Does nothing for a free place, or before the line-up has come.
    if (gen?.gid) openView(ViewConfig.GENERAL_DESC, { type: GeneralInfoType.WJ, gen, arrt });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PLAYER_INFO: PlayerInfoView;
  }
}
