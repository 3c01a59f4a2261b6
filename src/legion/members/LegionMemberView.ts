/*
 * Shows the members with their online count and total force, and keeps one menu in step with them.
 * A row's LEGION_OPERATE leads to openMenu, which selects the row and fills opView. New member or
 * help data lead to rebuild, which fills the rows again and then moves the menu or hides it. Both
 * rely on list.selectedId, where a negative value means that no menu is open.
 */
import { Label } from "@/engine/components/Label";
import type { Point } from "@/engine/geometry";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { isSelf } from "@/home/player/isSelf";
import { LegionHelpPto } from "../daily/LegionHelpPto";
import { Legion_Op, ONLINE } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import type { LegionMember } from "../protocol";
import { LegionInfoItem } from "./LegionInfoItem";
import { LegionOpView } from "./LegionOpView";
import { operationsFor, sortMembers } from "./memberRules";

/** The members of the player's legion, and what can be done with each. */
export class LegionMemberView extends BaseView {
  @BindView(List) private list!: List;
  @BindView(LegionOpView) private opView!: LegionOpView;
  @BindView(Label) private lblCount!: Label;
  @BindView(Label) private lblTotal!: Label;

  override onEnable() {
    hear(this, this.rebuild, EventConfig.LEGION_MEMBER_LIST_UPDATE, EventConfig.LEGION_HELP_INFO_UPDATE);
    hear(this, this.openMenu, EventConfig.LEGION_OPERATE);
    // Clearing the selection when the menu hides keeps the next rebuild from opening it again.
    hear(this, () => this.choose(-1), EventConfig.LEGION_OPVIEW_HIDE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.opView.hide();
    this.keepFresh(
      () => LegionPto.rpc_server_legion_member(LegionPto.myInfo?.legionId ?? ""),
      EventConfig.FORCE_UPDATE,
    );
    this.rebuild();
  }

  private rebuild() {
    const members = LegionPto.memberList;
    // Until the members have arrived, counts and rows stay as they are; the list event calls this
    // again.
    if (!members) return;
    const online = members.filter(({ offlineTime }) => offlineTime === ONLINE).length;
    this.lblCount.text = `在线成员：${online}/${members.length}`;
    this.lblTotal.text = `总战力：${getNumberSimplify(LegionPto.getMembersCntAndForce()[1])}`;
    // Read before the rows are filled, to know whether a menu was open. Keyed by uid, the
    // selection goes along with its member, so selectedId is read once more afterwards: if 8 moves
    // from place 2 to 1, entries[1] is 8. For a member who is gone there is no entry, and
    // undefined is passed on.
    const hasMenu = this.list.selectedId >= 0;
    const entries = sortMembers(members, LegionHelpPto.needHelp);
    fillList(
      this.list,
      LegionInfoItem,
      known(entries, ({ info }) => info.uid),
      (row, one) => row.updateData(one),
    );
    if (hasMenu) this.followMember(entries[this.list.selectedId]?.info);
  }

  /** The menu stays beside its member wherever he stands now, with what can be done with him now. */
  private followMember(target: LegionMember | undefined) {
    // The menu needs both a member and a row. Without a row there is no arrow to hang it on, so it
    // hides even if the member is still in the legion.
    const row = this.list.getItemByListId(this.list.selectedId)?.getComponent(LegionInfoItem);
    if (target && row) this.openMenu(target, row.arrow);
    else this.opView.hide();
  }

  private openMenu(target: LegionMember, arrow: Point) {
    // Looked up by uid, as a new answer brings new objects. A uid that is not listed gives -1,
    // which selects nothing.
    this.choose(this.list.ids.indexOf(target.uid));
    // Wrapped in a function so that it is worked out for other members alone; the player's own row
    // offers just Leave.
    const others = () => operationsFor(LegionPto.myInfo?.pos ?? 0, target, LegionPto.memberList ?? []);
    this.opView.updateInfo(isSelf(target.uid) ? [{ id: Legion_Op.Leave }] : others(), target.uid, arrow);
  }

  private choose(place: number) {
    this.list.selectedIdNoCallBack = place;
  }
}
