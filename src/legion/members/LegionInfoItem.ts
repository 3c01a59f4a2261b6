/*
 * Draws one member of the legion and turns clicks into a help call or an event. updateData keeps
 * the member; a click on btnHelp sends his uid, and any other button emits LEGION_OPERATE with him
 * and the arrow's position, from which LegionMemberView opens the menu. Whether that menu is open
 * comes back through itemChoose and shows in the arrow's angle.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { isSelf } from "@/home/player/isSelf";
import { LegionHelpPto } from "../daily/LegionHelpPto";
import { ONLINE } from "../LegionConst";
import { dressCard } from "../parts/habits";
import { PersonLine } from "../parts/PersonLine";
import type { LegionMember } from "../protocol";
import { positionRow } from "../rows";
import { absenceText, type MemberEntry } from "./memberRules";

/** A member of the player's legion. */
export class LegionInfoItem extends ListItem {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(PersonLine) private person!: PersonLine;
  @BindView(SpriteExtends) private imgPos!: SpriteExtends;
  @BindView(SpriteExtends) private imgState!: SpriteExtends;
  @BindView() private imgOnline!: Node;
  @BindView(Label) private lblTime!: Label;
  @BindView(Button) private btnCheck!: Button;
  @BindView(Button) protected btnPos!: Button;
  @BindView(Button) private btnHelp!: Button;

  /**
   * Set by updateData, which has to run before a click, since the handler passes this member on.
   */
  private member!: LegionMember;

  /** Shows a member. */
  updateData({ info, helpTag }: MemberEntry) {
    // offlineTime has two meanings: ONLINE marks someone who is present, any other value is a time
    // to be subtracted from the server's. The test must therefore come before the absence is
    // worked out.
    const isOnline = info.offlineTime === ONLINE;
    this.member = info;
    dressCard(this.bgSp, isSelf(info.uid));
    this.person.show(info);
    // A position without a row gives an empty frame name instead of failing on nameIcon.
    this.imgPos.loadSpriteFrame(positionRow(info.position)?.nameIcon ?? "", UrlConfig.LEGION_ATLAS);
    this.imgState.loadSpriteFrame(isOnline ? "text_legion_07" : "text_legion_06", UrlConfig.LEGION_ATLAS);
    this.imgOnline.active = isOnline;
    this.lblTime.text = isOnline ? "" : absenceText(ServerTime.now() - info.offlineTime);
    this.btnHelp.node.active = helpTag;
  }

  /** Where the member's menu hangs, in the world. */
  get arrow(): Point {
    // Worked out at every read, as rows move. LegionMemberView reads it again after a rebuild to
    // put the menu beside the row's new place.
    return this.btnCheck.node.toWorld();
  }

  /** The chosen member is the one whose menu is open. */
  override itemChoose(isOpen: boolean) {
    // Half a turn marks the open menu; recoverCheck sets the angle to 0 outright, so calling it
    // twice does no harm.
    if (isOpen) this.btnCheck.node.angle = 180;
    else this.recoverCheck();
  }

  /** Turns the arrow back, when its menu has gone. */
  recoverCheck() {
    this.btnCheck.node.angle = 0;
  }

  override onClickHandler(button: Button) {
    // btnCheck and btnPos share the second branch, and the menu hangs at btnCheck whichever was
    // pressed.
    if (button === this.btnHelp) LegionHelpPto.rpc_server_legion_help_do_help(this.member.uid);
    else EventManager.Instance.emit(EventConfig.LEGION_OPERATE, this.member, this.arrow);
    playClick();
  }
}

/**
 * Gives the event's arguments their types. Their order is that of the emit above and of openMenu
 * in LegionMemberView, so all three must change together.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_OPERATE]: [member: LegionMember, arrow: Point];
  }
}
