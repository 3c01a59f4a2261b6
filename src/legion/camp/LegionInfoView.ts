/*
 * Shows the state of the player's legion and opens the views behind its buttons. Opening the page
 * asks the server for the detail and at once draws whatever LegionPto already holds; later answers
 * arrive as events that draw it again. Drawing is split in two: one part reads the shared legion
 * detail, the other the player's own position, which decides what buttons are seen. Data for the
 * shop and the battle season is requested from here too, the latter only once its function is
 * open.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { ScrollView } from "@/engine/components/ScrollView";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, openView, playClick, saysLocked } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ChatType } from "@/home/chat/ChatType";
import { MarketPto } from "@/shop/market/MarketPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { LegionBattleSeasonPto } from "../battle/LegionBattleSeasonPto";
import { Legion_Op } from "../LegionConst";
import { LegionPto } from "../LegionPto";
import { showBanner } from "../parts/habits";
import { levelRow, memberLimit } from "../rows";

/** Seconds after which the page asks for a shop that has not come. */
const SHOP_DELAY = 0.15;

/** The legion's home page: a camp whose buildings lead to all that it offers. */
export class LegionInfoView extends BaseView {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblMembers!: Label;
  @BindView(ProgressBar) private barExp!: ProgressBar;
  @BindView(Label) private lblExp!: Label;
  @BindView(Label) private lblNotice!: Label;
  @BindView(ScrollView) private notice!: ScrollView;
  @BindView(Button) private btnManager!: Button;
  @BindView(Button) private btnHead!: Button;
  @BindView(Button) private btnApply!: Button;
  @BindView(Button) private btnSign!: Button;
  @BindView(Button) private btnShop!: Button;
  @BindView(Button) private btnChat!: Button;
  @BindView(Button) private btnMission!: Button;
  @BindView(Button) private btnRedBag!: Button;
  @BindView(Button) private btnBattle!: Button;
  @BindView(Button) private btnRank!: Button;

  override onLoad() {
    super.onLoad();
    const marks = {
      noticeRed: RedDotConfig.LEGION_NOTICE,
      signRed: RedDotConfig.LEGION_SIGN,
      requestJoinRed: RedDotConfig.LEGION_REQUEST_JOIN,
      missionRed: RedDotConfig.LEGION_MISSION,
      packetRed: RedDotConfig.LEGION_RED_PACKET,
      shopRed: RedDotConfig.LEGION_SHOP,
      battleRed: RedDotConfig.LEGION_BATTLE,
    };
    // Each key of marks is the name of a node in the prefab, so renaming a node there means
    // renaming its key here.
    for (const [name, path] of Object.entries(marks)) followDot(this, path, this.node.seek(name)!);
    // While JTJS is locked the season's overview is not asked for; onFuncOpen makes up for it when
    // the lock opens with the page in use.
    if (!openLock(UnLockConfig.JTJS)) LegionBattleSeasonPto.reqOverview();
  }

  override onEnable() {
    const events = EventManager.Instance;
    // Detail and member list lead to showLegion, which reads only detailInfo. A change of status
    // leads to showPrivileges, which reads only myInfo.
    events.on(EventConfig.LEGION_DETAIL_INFO_UPDATE, this.showLegion, this);
    events.on(EventConfig.LEGION_MEMBER_LIST_UPDATE, this.showLegion, this);
    events.on(EventConfig.LEGION_STATUS_UPDATE, this.showPrivileges, this);
    events.on(EventConfig.FUNC_OPEN, this.onFuncOpen, this);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    // The request is handed over as a function, so the legion's id is read when the request is
    // made and not fixed at opening.
    this.keepFresh(() => LegionPto.rpc_server_legion_detail(LegionPto.myInfo?.legionId ?? ""));
    this.showPrivileges();
    this.showLegion();
    // A market that is already held is not fetched again.
    if (!MarketPto.getMarketInfo(ShopType.LEGION_ID))
      this.scheduleOnce(() => MarketPto.fetch(ShopType.LEGION_ID), SHOP_DELAY);
  }

  /** Whoever has been here has read the notice. */
  override onDisable() {
    super.onDisable();
    // The click is reported only while the notice is flagged as unread, so leaving the page at
    // other times sends nothing.
    if (LegionPto.noticeRedFlag)
      UserCmdPto.rpc_server_common_tips_click(CommonTipsConfig.LEGION_INTRO_CHANGE);
  }

  override onClickHandler(button: Button) {
    playClick();
    // Holds the views that open without arguments. Chat is missing because it needs its channel,
    // and so it must be handled before the lookup. A new button needs an entry here, or the lookup
    // yields undefined.
    const doors = new Map<Button, ViewInfo<[]>>([
      [this.btnManager, ViewConfig.LEGION_MANAGER],
      [this.btnHead, ViewConfig.LEGION_CHANGE_AVTAR],
      [this.btnApply, ViewConfig.LEGION_APPLY],
      [this.btnSign, ViewConfig.LEGION_SIGN],
      [this.btnShop, ViewConfig.LEGION_SHOP],
      [this.btnMission, ViewConfig.LEGION_MISSION],
      [this.btnRedBag, ViewConfig.LEGION_RED_PACKET],
      [this.btnBattle, ViewConfig.LEGION_BATTLE_MAIN],
      [this.btnRank, ViewConfig.LEGION_RANK],
    ]);
    // The lock is asked about for the battle button alone, since the first half of the condition
    // already lets the others through. When saysLocked answers true, nothing opens.
    if (button === this.btnChat) openView(ViewConfig.CHAT, ChatType.LEGION);
    else if (button !== this.btnBattle || !saysLocked(UnLockConfig.JTJS)) openView(doors.get(button)!);
  }

  private showLegion() {
    const detail = LegionPto.detailInfo;
    // Without a detail the page stays as it is until LEGION_DETAIL_INFO_UPDATE brings the next
    // call.
    if (!detail) return;
    const { name, icon, intro, lv, exp, totalMember } = detail;
    // Empty at the highest level, which has no row after it. With exp 300 and costExp 1200 the
    // label reads "300/1200" and the bar stands at 0.25; at the top they show "满级" and 1. A cost
    // of 0 counts as the top too, which keeps it from being a divisor.
    const need = levelRow(lv + 1) && levelRow(lv)?.costExp;
    showBanner(this.imgBanner, icon);
    this.lblName.text = name;
    this.lblMembers.text = `成员：${totalMember}/${memberLimit(lv)}`;
    this.lblLv.text = `军团等级: Lv.${lv}`;
    this.lblExp.text = need ? `${exp}/${need}` : "满级";
    this.barExp.progress = need ? exp / need : 1;
    this.lblNotice.text = `公告: ${intro}`;
    // Must follow the new text, because the height is measured from it; the scrolled area then
    // grows and shrinks with the notice.
    this.notice.content.height = this.lblNotice.textHeight;
  }

  private showPrivileges() {
    // A player whose info has not come is treated as holding position 0.
    const may = (op: Legion_Op) => LegionPto.checkPosPrivilege(LegionPto.myInfo?.pos ?? 0, op);
    this.btnApply.node.active = may(Legion_Op.Agree);
    this.btnManager.node.active = may(Legion_Op.Edit);
    this.btnHead.node.active = may(Legion_Op.Edit);
  }

  private onFuncOpen(unlockId: string) {
    // The event names whichever function has opened, so other ids are passed over.
    if (unlockId === UnLockConfig.JTJS) LegionBattleSeasonPto.reqOverview();
  }
}
