/*
 * Shows one member of a legion seen from outside. PersonLine draws the player's part, and the row
 * itself adds position and presence, all from the one record that LegionOtherView hands over.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ONLINE } from "../LegionConst";
import { PersonLine } from "../parts/PersonLine";
import type { LegionMember } from "../protocol";
import { positionRow } from "../rows";

/** A member of another legion. */
export class LegionOtherItem extends ListItem {
  @BindView(PersonLine) private person!: PersonLine;
  @BindView(Label) private lblPos!: Label;
  @BindView(Label) private lblState!: Label;
  @BindView(SpriteExtends) private imgState!: SpriteExtends;

  /** Shows a member. */
  updateData(member: LegionMember) {
    // Once the member has left the game the field holds a time in seconds, so only the exact
    // marker ONLINE means presence; a value of 5 shows as offline.
    const isOnline = member.offlineTime === ONLINE;
    this.person.show(member);
    this.lblPos.text = positionRow(member.position)?.name ?? "";
    this.lblState.text = isOnline ? "在线" : "离线";
    this.imgState.loadSpriteFrame(
      isOnline ? "icon_sign_online" : "icon_sign_offline",
      UrlConfig.COMMON_ATLAS,
    );
  }
}
