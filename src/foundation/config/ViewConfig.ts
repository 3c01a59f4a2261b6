/*
 * Holds the table by which views are opened: each entry tells the view manager which layout to
 * load, which class drives it, which layer it lies on and how it comes and goes. Small factories
 * build the entries, each adding its defaults to those of a simpler one, and the entry's own
 * options are spread last, so they win. The finished table is then typed anew, so that each entry
 * also carries the parameters its view's initView takes; those come from the ViewClasses
 * interface, which the views extend themselves. The enums are plain numbers shared with the code
 * that opens views, shops and menus.
 */
import { RedDotConfig as Dot } from "./RedDotConfig";

/** The layers that views lie on, from the bottom up. */
export enum VIEW_LAYER {
  /**
   * The value 0 is falsy, but an absent layer means the content layer too, so a truthiness test
   * cannot mix up two different layers here. The screen factory sets no layer at all, so full
   * screens reach this one by default. As a numeric enum it also maps back at run time:
   * VIEW_LAYER[0] is "CONTENT", and Object.values gives the five names along with the five
   * numbers, so a loop that builds the layers has to filter one half out.
   */
  CONTENT = 0,
  /**
   * Both popup and dialog put their views here; they differ in the sliding, not in the layer.
   * WAITING_VIEW is a popup as well, so it lies here among the windows and not on the loading
   * layer, and a cover or a tip can still come above it. The options showEffect and remainedOpen
   * are about views on this layer.
   */
  DIALOG = 1,
  /**
   * The cover factory uses it for LOADING, RECONNECT_VIEW and BATTLE_LOADING. It lies above
   * screens and windows and hides them, but below the tips, so that a message can still be read
   * while a cover is up: SURE_TIP_NET_CLOSE on layer 3 shows over RECONNECT_VIEW on layer 2.
   * Raising a cover above the tips would hide such a question from the player.
   */
  LOADING = 2,
  /**
   * Besides small hints it carries windows that must stand over everything below.
   * SURE_TIP_NET_CLOSE uses the same class and layout as SURE_TIP, yet lies here and has a view
   * name of its own; so it gets its own node and can be open while an ordinary question is still
   * waiting on the dialog layer.
   */
  TIPS = 3,
  /**
   * The topmost layer, above the tips as well. No factory sets it: the entry BOX_VS is built as a
   * screen and passes this layer among its options, which override the defaults. TALENT_VS, by
   * contrast, is a popup and lies on the dialog layer, so tips and covers can appear over it.
   */
  BOX_VS = 4,
}

/** How a dialog comes in. */
export enum ViewShowAction {
  /**
   * Counting from 1 keeps a set effect truthy, so that an absent one, which is undefined, can be
   * told apart by a simple test. Entries made with dialog get it through SLIDING; those made with
   * popup or screen do not, and simply appear. A further direction needs a member here and also
   * its handling wherever the effect is played.
   */
  BottomToTop = 1,
}

/** How a view goes out. */
export enum ViewHideAction {
  /**
   * It has the same number as ViewShowAction.BottomToTop, but the compiler keeps the two enums
   * apart, so a way in cannot be given by mistake as a way out. The two are separate fields of an
   * entry: a view may slide out without having slid in. During the slide the view still exists,
   * which is what the closing flag of its entry tells.
   */
  TopToBottom = 1,
}

/** The part of the home screen that a fight returns to. */
export enum MainType {
  /**
   * Zero is a real choice here and not "none": code that takes an optional MainType must compare
   * it with undefined, since a truthiness test or a fallback with || would pass over PASS. A
   * fallback with ?? keeps it.
   */
  PASS = 0,
  GENERAL = 1,
  /**
   * All three names come back as keys of the view table, but nothing here links them: these are
   * numbers, those are entry objects. MainType.COPY is 2, while ViewConfig.COPY is a popup with a
   * path and red dots. Renaming or reordering one side leaves the other as it was.
   */
  COPY = 2,
}

/** Kinds of shops, and the pages of the top-up hub. */
export enum ShopType {
  /**
   * The kinds start at 1, so 0 is no shop. Each member has its value written out; that way a kind
   * can be moved or put in between without shifting the others, and a plain number held elsewhere
   * keeps its meaning. Without the written values, a new member placed before PVP_ID would turn 2
   * into 3 and renumber those after it.
   */
  SECRET_ID = 1,
  PVP_ID = 2,
  RES_ID = 3,
  /**
   * A different kind from LEGION_BRAWL, which is 7. Code that asks for this value does not catch
   * the other, so a rule meant for both has to name both.
   */
  LEGION_ID = 4,
  ACTIVITY_ID = 5,
  RECHANGE_ID = 6,
  /**
   * The last of the consecutive values, so the next kind can take 8. The view table has a key of
   * the same name, but that is the entry of a screen, not a shop number; the compiler does not
   * accept one for the other.
   */
  LEGION_BRAWL = 7,
  /**
   * Far away from the run of 1 to 7, so new kinds can follow there without ever meeting this value
   * or the next. It follows that the values are not positions: an array indexed by ShopType would
   * have a gap of almost a hundred thousand places, and a loop from the first to the last value
   * would run through numbers that name nothing.
   */
  PAY_VIEW_ID = 99999,
  /**
   * Directly follows PAY_VIEW_ID. A member added below without a value of its own would become
   * 100001, not 8, so a new kind of shop belongs above these two or needs its value written out.
   */
  AD_VIEW_ID = 100000,
}

/** Pages of the horse menu. */
export enum HorseMenuType {
  /**
   * The pages count from 1, so 0 and undefined both mean that no page was named, and a truthiness
   * test is enough to tell. Used as a position in a list that starts at 0, the value has to be
   * lowered by one: Strength is then 0 and Onhook 2.
   */
  Strength = 1,
  Catch = 2,
  /**
   * This is a page number and not a view. The table has entries of its own for HORSE_STRENGTH,
   * HORSE_CATCH and HORSE_ONHOOK, the first a screen and the other two dialogs, and this enum does
   * not lead to them by itself; whoever adds a page has to connect number and view where the menu
   * is built.
   */
  Onhook = 3,
}

/** What the view manager knows of a view. Whoever opens one by this alone must know by himself what it takes. */
export interface ViewEntry {
  /** The view's name: two entries with one name share one node. */
  viewName: string;
  /** The layout's path; its last part is the name of the view's root node. */
  path: string;
  /** Name of the component class that drives the view. */
  tsScript: string;
  /** The layer that it lies on; the content layer when absent. */
  layer?: VIEW_LAYER;
  /** How it slides in; on the dialog layer only. */
  showEffect?: ViewShowAction;
  /** How it slides out. */
  hideEffect?: ViewHideAction;
  /** The waiting cover shows until the view stands. */
  showLoading?: boolean;
  /** The red-dot paths that the view hears of. */
  redDot?: string[];
  /** Closed, it waits 5 to 6 seconds to be opened again before it is destroyed. */
  delayDestroy?: boolean;
  /** Its layout stays loaded when it is destroyed. So does every other one now: bundles stay open. */
  keepViewPrefab?: boolean;
  /** It is never destroyed, only hidden. */
  keepViewNode?: boolean;
  /** This dialog stays when a full screen opens. */
  remainedOpen?: boolean;
  /** It tells how something has gone, and stays when the view ends over which it was opened. */
  isResult?: boolean;
  /** Set while it is open: a jump has led here, away from the view below. */
  isElsewhere?: boolean;
  /** It sends one request on the terms with which it opened; after an outage these may not hold. */
  closesAfterOutage?: boolean;
  /** A touch beside this dialog does not close it. */
  disTouchOutClose?: boolean;
  /** The bundle of its layout; read from the path when absent. */
  bundle?: string;
  /** True while it slides out; written by the view manager. */
  closing?: boolean;
}

/** The entry of a view that takes this: of any view when nothing is said, of one that needs nothing with `[]`. */
export interface ViewInfo<Params extends unknown[] = never> extends ViewEntry {
  /** For the compiler alone. */
  readonly takes?: (...params: Params) => void;
}

/** What the view of this entry takes when it opens. */
export type ViewParams<Entry extends ViewEntry> = Entry extends { takes?: (...params: infer Params) => void }
  ? Params
  : unknown[];

/**
 * The views that take something: key → class, whose `initView` says what. Each view adds its entry; one without an entry
 * takes nothing.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the views fill it
export interface ViewClasses {}

/**
 * Works out what must be passed along when the view of a key opens: the parameters of its initView
 * without the first, which is the entry itself. With initView(entry?: ViewInfo, tid?: string) the
 * result is [tid?: string]; with initView(entry?: ViewInfo), as in TalentVsView, nothing is left
 * and it is []. A key that ViewClasses does not know also gives []. The keys therefore have to
 * match exactly: one that is misspelt in a view's declaration raises no error here, and the real
 * entry goes on claiming that its view takes nothing.
 */
type Taken<Key> = Key extends keyof ViewClasses
  ? Parameters<ViewClasses[Key]["initView"]> extends [entry?: unknown, ...params: infer Params]
    ? Params
    : never
  : [];

/**
 * Each field may be given, even viewName and layer, because the factories spread these options
 * after their own defaults. LOGIN uses that to be called "login" instead of "LoginView". An option
 * written out as undefined also counts as given: layer: undefined on a popup would erase the
 * dialog layer and leave the view on the content layer. Being made from ViewEntry and not from
 * ViewInfo, the type has no takes field, so an entry cannot state its parameters by hand.
 */
type More = Partial<ViewEntry>;

/**
 * The pair is kept together so that what slides in also slides out. The dialog factory spreads it
 * before the entry's own options, which lets a single dialog replace or drop either half.
 * Spreading copies the two values into each entry, so entries do not share this object and
 * changing one later does not touch the rest. QRCODE_PAY_VIEW spreads it by hand, because the tip
 * factory adds no sliding.
 */
const SLIDING = { showEffect: ViewShowAction.BottomToTop, hideEffect: ViewHideAction.TopToBottom };

/** A full screen. */
const screen = (tsScript: string, path: string, more?: More): ViewEntry => ({
  viewName: tsScript,
  tsScript,
  path,
  ...more,
});

/** A window over the screen that is simply there. */
const popup = (tsScript: string, path: string, more?: More) =>
  screen(tsScript, path, { layer: VIEW_LAYER.DIALOG, ...more });

/** A window over the screen that slides in and out. */
const dialog = (tsScript: string, path: string, more?: More) =>
  popup(tsScript, path, { ...SLIDING, ...more });

/** Something small over all windows. */
const tip = (tsScript: string, path: string, more?: More) =>
  screen(tsScript, path, { layer: VIEW_LAYER.TIPS, ...more });

/** What hides the game while it gets ready. */
const cover = (tsScript: string, path: string, more?: More) =>
  screen(tsScript, path, { layer: VIEW_LAYER.LOADING, ...more });

/**
 * Kept apart from ViewConfig so that the compiler can read the keys from it and give each its own
 * parameters. TALENT_DESC shows the defaults: view name and class "TalentDescView", dialog layer,
 * both slides. Since the name falls back to the class, entries that share a class need names of
 * their own to get separate nodes, as the three with SureTipView have. TREASURE_AFFAIRS and
 * TREASURE_AFFAIRS_VIEW both say "TreasureAffairs" and so share one node. Class names and paths
 * are plain strings that the compiler does not check: renaming a class or moving a layout means
 * changing them here too.
 */
const entries = {
  // Login
  LOGIN: screen("LoginView", "main_scene/prefab/login/login_view", {
    viewName: "login",
    keepViewPrefab: true,
  }),
  LOGIN_SELECT: dialog("LoginSelectView", "main_scene/prefab/login/login_select_view", {
    viewName: "loginSelect",
  }),
  PRIVATE_CONFIRM_VIEW: dialog("SureTipView", "main_scene/prefab/login/private_cornfirm_view", {
    viewName: "PrivateConfirmView",
    remainedOpen: true,
  }),
  PRIVATE_DETAIL_VIEW: popup("PrivateDetailView", "main_scene/prefab/login/private_detail_view"),

  // Dialogs, tips and covers that every screen uses
  LOADING: cover("LoadingView", "common/prefab/loading_view", { viewName: "loading", keepViewPrefab: true }),
  RECONNECT_VIEW: cover("ReconnectView", "common/prefab/reconnect_cover_view", {
    viewName: "reconnect",
    keepViewPrefab: true,
  }),
  SURE_TIP: dialog("SureTipView", "common/prefab/sure_tip_view", { keepViewPrefab: true }),
  VOUCHER_TIP: dialog("VoucherTipView", "common/prefab/voucher_tip_view", { closesAfterOutage: true }),
  SURE_TIP_NET_CLOSE: tip("SureTipView", "common/prefab/sure_tip_view", { viewName: "SureTipNetClseView" }),
  TIPS_VIEW: dialog("TipsView", "common/prefab/tips_view", { viewName: "TIPSVIEW" }),
  BUFF_TIP: tip("BuffTipView", "common/prefab/buff_tip_view", { delayDestroy: true }),
  GAIN_VIEW: dialog("ItemGetGain", "common/prefab/item_get_gain"),
  TIPS_TEXT_VIEW: dialog("TipsTextView", "common/prefab/tips_text_view"),
  WAITING_VIEW: popup("WattingCoverView", "common/prefab/watting_cover_view", {
    viewName: "WattingView",
    keepViewPrefab: true,
    keepViewNode: true,
  }),
  NOTICE: dialog("NoticeView", "common/prefab/notice_view"),
  FUNC_OPEN_TIPS: dialog("FuncOpenTipsView", "common/prefab/func_open_tips_view", { remainedOpen: true }),
  ITEM_FAST_BUY: dialog("ItemFastBuyView", "common/prefab/item_fast_buy_view", { closesAfterOutage: true }),
  COMMON_WEB_VIEW: popup("CommonWebView", "prefab/common/common_web_view"),

  // Home screen
  MAIN: screen("MainView", "prefab/main/main_view", {
    viewName: "main",
    redDot: [
      Dot.LEGION_BATTLE,
      Dot.COMLIANCE,
      Dot.DISCOUNT,
      Dot.MAIN_LIST,
      Dot.MAIN_LIST_PLAY,
      Dot.TASK,
      Dot.ZHUGONG,
      Dot.FENGJIN,
      Dot.ACTIVITY_CHARGE,
      Dot.YZ,
      Dot.GAME_DESC,
      Dot.MAIL,
      Dot.ACTIVITY,
      Dot.PASS,
      Dot.COPY,
      Dot.CHAT,
      Dot.BOX,
      Dot.ACTIVITY_NEW,
      Dot.SHOP,
      Dot.ACTIVITY_SIGN,
      Dot.RECRUIT,
      Dot.ACTIVITY_ZHZS,
      Dot.ACTIVITY_REC,
      Dot.GUY_HUNT,
      Dot.TREA_HUNT,
      Dot.WAR_SIM,
      Dot.MILLION_FORGE,
      Dot.ACT_TALENT,
      Dot.ACT_HORSE,
      Dot.ACT_TKT,
      Dot.LEGION,
      Dot.LEGION_BRAWL,
      Dot.BAG,
    ],
  }),
  LINGDI: popup("MainListView", "prefab/main/main_list_view", {
    redDot: [Dot.PRINT, Dot.MILITARY, Dot.TREASURE, Dot.TALENT],
  }),
  LILIAN: popup("MainPlayListView", "prefab/main/main_play_list_view", {
    redDot: [Dot.TASK, Dot.MINE, Dot.MAIN_PLAY_ADVENTURE],
  }),

  // Player
  PLAYER_INFO: dialog("PlayerInfoView", "prefab/player_info/player_info_view"),
  VISIT_DEFENCE: dialog("VisitDefenceView", "prefab/player_info/visit_defence_view"),
  GIFT_EXCHANGE: dialog("GiftExchangeView", "prefab/player_info/gift_exchange_view"),
  REVISE_NAME: dialog("PlayerReviseNameView", "prefab/player_info/player_revise_name_view"),
  SET_UP: dialog("SetUpView", "prefab/player_info/set_up_view"),
  TEXT_VIEW: dialog("TextView", "prefab/player_info/text_view"),
  GAME_DESC: dialog("GameDescView", "prefab/player_info/game_desc_view"),
  HEAD_CHANGE: dialog("HeadChangeView", "prefab/player_info/head_change_view"),
  PLAYER_UP: dialog("PlayerUpView", "prefab/player_info/player_up_view"),
  SELF_INFO: dialog("SelfInfoView", "prefab/player_info/self_info_view"),
  UP_RESUILT: popup("UpResultView", "prefab/player_info/up_result_view"),

  // Bag and items
  BAG: dialog("BagView", "prefab/bag/bag_view", { viewName: "bag" }),
  ITEM_WEAPON_TIPS: dialog("ItemWeaponTips", "prefab/bag/item_weapon_tips"),
  ITEM_GENERAL_TIPS: dialog("ItemGeneralTips", "prefab/bag/item_general_tips"),
  ITEM_COMMON_TIPS: popup("ItemCommonTips", "prefab/bag/item_common_tips"),
  ITEM_GET_VIEW: dialog("ItemGetView", "prefab/bag/item_get_view", { isResult: true }),
  ITEM_USE_VIEW: dialog("ItemUseView", "prefab/bag/item_use_view", { closesAfterOutage: true }),
  ITEM_SELECT_USE_VIEW: dialog("ItemSelectUseView", "prefab/bag/item_select_use_view", {
    closesAfterOutage: true,
  }),
  ITEM_BOX_USE: dialog("ItemBoxUseView", "prefab/bag/item_box_use_view", { closesAfterOutage: true }),
  ITEM_COMPOSE_VIEW: dialog("ItemComposeView", "prefab/bag/item_compose_view", { closesAfterOutage: true }),
  ITEM_RESOURCE_VIEW: dialog("ItemResourceView", "prefab/bag/item_resource_view"),

  // Missions
  MISSION_VIEW: dialog("MissionView", "prefab/mission/mission_view", {
    redDot: [Dot.TASK_DAILY, Dot.TASK_WEEK],
  }),
  MISSION_MAIN_TASK: screen("MissionMainTaskView", "prefab/mission/mission_main_task_panel", {
    viewName: "MissionMainTask",
  }),
  MISSION_DAILY_TASK: screen("MissionDailyTaskView", "prefab/mission/mission_daily_task_panel", {
    viewName: "MissionDailyTask",
  }),
  MISSION_PRE_VIEW: dialog("MissionRewardPreView", "prefab/mission/mission_reward_pre_view", {
    viewName: "MissionPreview",
  }),

  // Chat, mail and friends
  CHAT: popup("ChatView", "prefab/chat/chat_view", { redDot: [Dot.CHAT] }),
  MAIL: screen("MailView", "prefab/mail/mail_view", {
    redDot: [Dot.MAIL_TAG_0, Dot.MAIL_TAG_1, Dot.MAIL_TAG_2],
  }),
  MAIL_DESC: dialog("MailDescView", "prefab/mail/mail_desc_view"),
  FRIEND: screen("FriendView", "prefab/friend/friend_view"),
  FRIEND_INVITE: dialog("FriendInviteView", "prefab/friend/friend_invite_view"),
  FRIEND_APPLY: dialog("FriendApplyView", "prefab/friend/friend_apply_view"),
  FRIEND_REC: dialog("FriendRecommendView", "prefab/friend/friend_recommend_view"),
  SOCIALZE: popup("SocializeView", "prefab/friend/socialize_view", { redDot: [Dot.FRIEND, Dot.LEGION] }),

  // Battle
  BATTLE_LOADING: cover("BattleLoadingView", "battle/view/battle_loading_view", {
    viewName: "battleLoading",
    keepViewPrefab: true,
  }),
  BATTLE: screen("BattleView", "battle/view/battle_view", { viewName: "battle" }),
  SKIP_FIGHT_OVER: popup("BattleSkipFightOverView", "battle/view/battle_skipFight_over_view", {
    showLoading: true,
    keepViewPrefab: true,
    keepViewNode: true,
    isResult: true,
  }),

  // Generals
  GENERAL_DESC: dialog("GeneralDescView", "prefab/general/general_desc_view"),
  GENERAL_ATT: dialog("GeneralAttDetails", "prefab/general/general_att_details", { delayDestroy: true }),
  SKILL_TIP: tip("SkillDetailsView", "prefab/general/skill_details_view", { delayDestroy: true }),
  GENERAL: screen("GeneralView", "prefab/general/general_view", {
    showLoading: true,
    redDot: [Dot.GENERAL_TEAM, Dot.GENERAL_BAG, Dot.HORSE],
  }),
  GENERAL_TEAM: screen("GeneralTeamView", "prefab/general/general_team_view"),
  GENERAL_BAG: dialog("GeneralBagView", "prefab/general/general_bag_view"),
  ATLAS_DETAIL: dialog("AtlasDetailsView", "prefab/general/atlas_details_view"),
  STAR_UP_WIN: popup("StarUpEndView", "prefab/general/star_up_end_view"),
  GENERAL_DEAL: dialog("GeneralDealTipsView", "prefab/general/general_deal_tips_view"),
  ALL_ATT: dialog("GeneralAllAtt", "prefab/general/general_all_att", {
    showLoading: true,
    delayDestroy: true,
  }),
  STYLE: dialog("GeneralStyleView", "prefab/general/general_style_view"),
  ATLAS_TALENT: dialog("AtlasTalentView", "prefab/general/atlas_talent_view"),
  DEVELOP_IN: popup("DevelopInView", "prefab/general/develop_in_view", {
    redDot: [Dot.TREASURE, Dot.MILITARY, Dot.HORSE_CATCH, Dot.HORSE_ONHOOK],
  }),
  GENERAL_CHANGE: dialog("GeneralChangeView", "prefab/general/general_change_view"),
  GENERAL_BAG_DATAIL: dialog("GeneralDatailView", "prefab/general/general_datail_view"),
  TEAM_BUFF: dialog("TeamBuffView", "prefab/general/team_buff_view"),
  GENERAL_EXCHANGE: dialog("GeneralExchangeView", "prefab/general/general_exchange_view"),
  GENERAL_UP: popup("GeneralUpEndView", "prefab/general/general_up_end_view"),

  // Recruiting
  RECRUIT_VIEW: screen("RecruitView", "prefab/recruit/recruit_view"),
  RECRUIT_RESULT_VIEW: popup("RecruitResultView", "prefab/recruit/recruit_result_view"),
  RECRUIT_BUY_VIEW: dialog("RecruitBuyView", "prefab/recruit/recruit_buy_view", { closesAfterOutage: true }),
  RECRUIT_RATE: popup("RecruitRateView", "prefab/recruit/recruit_rate_view"),
  RECUIIT_WISH: dialog("RecruitWishView", "prefab/recruit/recruit_wish_view"),

  // Collection atlas and bonds
  GAME_ATLAS: dialog("GameAtlasView", "prefab/atlas/game_atlas_view"),
  ATLAS_AWARD: dialog("AtlasAwardView", "prefab/atlas/atlas_award_view"),
  ATLAS_WEAPON: dialog("AtlasWeaponView", "prefab/atlas/atlas_weapon_view"),
  ATLAS_UP: dialog("AtlasArrtUpView", "prefab/atlas/atlas_arrt_up_view"),
  COLLECT: dialog("CollectView", "prefab/collect/collect_view"),
  COLLECT_ATTR: dialog("CollectAttrView", "prefab/collect/collect_attr_view"),

  // Chapter road
  CHAPTER_TIP: popup("ChapterTipView", "prefab/pass/chapter_tip_view"),
  PASS_ONHOOK: dialog("PassOnhookView", "prefab/pass/pass_onhook_view"),
  PASS_CHALLENGE: dialog("PassChallengeView", "prefab/pass/pass_challenge_view"),
  TROOPS_GEN_CONF: dialog("TroopsGeneralConfView", "prefab/pass/troops_general_conf_view"),
  PASS_AWARD: dialog("PassAwardView", "prefab/pass/pass_award_view"),
  PASS_BUY_TIME: dialog("PassTimeBuyView", "prefab/pass/pass_time_buy_view"),
  PASS: screen("PassView", "prefab/pass/pass_view", { redDot: [Dot.CHAPTER, Dot.PASS_FREE] }),
  ONHOOK_BUY: dialog("PassOnhookGetView", "prefab/pass/pass_onhook_get_view"),

  // Side modes and their hub
  COPY: popup("CopyActivityView", "prefab/copyAct/copy_activity_view", {
    redDot: [Dot.MINE, Dot.MATCH_LOG, Dot.DEFENSE_PAVILION, Dot.MANEUVER, Dot.ALIEN_INVADE, Dot.Trial_MJ],
  }),
  MINE_VIEW: screen("MineView", "prefab/mine/mine_view", { viewName: "Mine", showLoading: true }),
  MINE_OHTER_VIEW: screen("MineOtherView", "prefab/mine/mine_other_view", { viewName: "MineOther" }),
  MINE_COLLECT: dialog("MineCollectView", "prefab/mine/mine_collect_view", { viewName: "MineCollect" }),
  MINE_ROB: dialog("MineRobView", "prefab/mine/mine_rob_view", { viewName: "MineRob", showLoading: true }),
  MINE_RECORD: dialog("MineRecordView", "prefab/mine/mine_record_view", { viewName: "MineRecord" }),
  MINE_MANAGER: dialog("MineManagerView", "prefab/mine/mine_manager_view"),
  MINE_LV: dialog("MineLvView", "prefab/mine/mine_lv_view"),
  ADVENTURE_VIEW: popup("AdventureView", "prefab/adventure/adventure_view", {
    redDot: [Dot.MAIN_PLAY_ADVENTURE],
  }),
  ADVENTURE_USE_VIEW: popup("AdventureUseView", "prefab/adventure/adventure_use_view"),
  ADVENTURE_REWARD_PREVIEW: popup("AdventureRewardPreview", "prefab/adventure/adventure_reward_preview"),
  ADVENTURE_FOUND_VIEW: popup("AdventureFoundView", "prefab/adventure/adventure_found_view"),
  ADVENTURE_FOUND_SP_VIEW: popup("AdventureFoundSpView", "prefab/adventure/adventure_found_sp_view"),
  ADVENTURE_RANK: dialog("AdventureRankView", "prefab/adventure_rank/adventure_rank"),
  MANEUVER_VIEW: dialog("ManeuverView", "prefab/maneuver/maneuver_view"),
  MANEUVER_CHALLENGE: dialog("ManeuverChallengeView", "prefab/maneuver/maneuver_challenge_view"),
  MANEUVER_REPORT: dialog("ManeuverReportView", "prefab/maneuver/maneuver_report_view"),
  MANEUVER_REWARD: dialog("ManeuverRewardView", "prefab/maneuver/maneuver_reward_view"),
  ALIEN_INVADE: dialog("AlienInvadeView", "prefab/alien_invade/alien_invade_view"),
  ALIEN_INVADE_REWARD: dialog("AlienInvadeRewardView", "prefab/alien_invade/alien_invade_reward_view"),
  YIZHU: dialog("YiZhuView", "prefab/yizhu/yizhu_view"),
  YZ_INFO: dialog("YizhuInfoView", "prefab/yizhu/yizhu_info_view"),
  YZ_RANK: dialog("YizhuRankView", "prefab/yizhu/yizhu_rank_view"),
  YZ_AWARD: dialog("YiZhuAwardView", "prefab/yizhu/yizhu_award_view"),
  YZ_PASS: screen("YizhuPassView", "prefab/yizhu/yizhu_pass_view"),
  TRIAL: screen("TrialView", "prefab/trial/trial_view"),
  TRIAL_REWARD: dialog("TrialRewardView", "prefab/trial/trial_reward_view"),
  TRIAL_MINGJIANG: dialog("TrialMingjiangView", "prefab/trial_mingjiang/trial_mingjiang_view"),

  // Buildings, soldiers and base defence
  MILITARY_VIEW: screen("MilitaryView", "prefab/military/military_view", { showLoading: true }),
  MILITARY_DETAIL_VIEW: popup("MilitaryDetailView", "prefab/military/military_details_view"),
  MILITARY_ARCHIVE_VIEW: popup("MilitaryArchiveView", "prefab/military/military_archive_view"),
  MILITARY_ADDITION_LIST: popup("MilitaryAdditionList", "prefab/military/military_addition_list_view"),
  DEFENCE_FORMAT_EDITOR: screen("DefenceFormatView", "prefab/editor/defence_format_view"),
  DEFENSE_PAVILION_VIEW: screen("DefensePavilionView", "prefab/defense_pavilion/defense_pavilion_view"),
  PAVILION_ADDITION_SEL_VIEW: popup("PavilionAddSelView", "prefab/defense_pavilion/pavilion_add_sel_view", {
    disTouchOutClose: true,
  }),
  PAVILION_ADDITION_SWAP_VIEW: popup(
    "PavilionAddSwapView",
    "prefab/defense_pavilion/pavilion_add_swap_view",
    { closesAfterOutage: true, disTouchOutClose: true },
  ),
  PAVILION_FAST_REWARD_VIEW: dialog(
    "PavilionFastRewardView",
    "prefab/defense_pavilion/pavilion_fast_reward_view",
  ),
  PAVILION_SCORE_RANK_VIEW: dialog(
    "PavilionScoreRankView",
    "prefab/defense_pavilion/pavilion_score_rank_view",
  ),

  // Fights against players, and rank boards
  PVP_MATCH: screen("PvpMatchView", "prefab/pvp_match/pvp_match_view", { viewName: "PvpMatch" }),
  PVP_MATCH_RANK: dialog("PvpMatchRankView", "prefab/pvp_match/pvp_match_rank_view", {
    viewName: "PvpMatchRank",
  }),
  PVP_MATCH_REWARD: dialog("PvpMatchRewardView", "prefab/pvp_match/pvp_match_reward_view", {
    viewName: "PvpMatchReward",
  }),
  PVP_MATCH_REPORT: dialog("PvpMatchReportView", "prefab/pvp_match/pvp_match_report_view", {
    viewName: "PvpMatchReport",
  }),
  CAPTURE_REWARD_PRE: dialog("CaptureRewardPreView", "prefab/capture/capture_reward_pre_view"),
  CAPTURE_RECORD: dialog("CaptureRecordView", "prefab/capture/capture_record_view"),
  CAPTURE: screen("CaptureView", "prefab/capture/capture_view", { showLoading: true }),
  CAPTURE_OFFICIAL: dialog("CaptureOfficailView", "prefab/capture/capture_officail_view"),
  RANK: dialog("RankView", "prefab/rank/rank_view"),

  // Legion
  LEGION_MENU: screen("LegionMenuView", "prefab/legion/legion_menu_view", { showLoading: true }),
  LEGION_CREATE_MENU: screen("LegionCreateMenuView", "prefab/legion/legion_create_menu_view", {
    showLoading: true,
  }),
  LEGION: screen("LegionView", "prefab/legion/legion_view"),
  LEGION_APPLY: dialog("LegionApplyView", "prefab/legion/legion_apply_view"),
  LEGION_SHOP: dialog("LegionShopView", "prefab/legion/legion_shop_view"),
  LEGION_OTHER: dialog("LegionOtherView", "prefab/legion/legion_other_view"),
  LEGION_SIGN: dialog("LegionSignView", "prefab/legion/legion_sign_view"),
  LEGION_CREATE: screen("LegionCreateView", "prefab/legion/legion_create_view"),
  LEGION_MANAGER: dialog("LegionManagerView", "prefab/legion/legion_manager_view"),
  LEGION_CHANGE_AVTAR: dialog("LegionChangeAvatarView", "prefab/legion/legion_change_avtar_view"),
  LEGION_INFO: screen("LegionInfoView", "prefab/legion/legion_info_view"),
  LEGION_LIST: screen("LegionListView", "prefab/legion/legion_list_view"),
  LEGION_MEMBER: screen("LegionMemberView", "prefab/legion/legion_member_view"),
  LEGION_BOSS: screen("LegionBossView", "prefab/legion/legion_boss_view"),
  LEGION_BOSS_RANK: dialog("LegionBossRankView", "prefab/legion/legion_boss_rank_view"),
  LEGION_BOSS_ACHIEVE: dialog("LegionBossAchieveView", "prefab/legion/legion_boss_achieve_view"),
  LEGION_BOSS_BUFF: dialog("LegionBossBuffView", "prefab/legion/legion_boss_buff_view", {
    closesAfterOutage: true,
  }),
  LEGION_MISSION: dialog("LegionMissionView", "prefab/legion/legion_mission_view"),
  LEGION_GIFT: dialog("LegionGiftView", "prefab/legion/legion_gift_view"),
  LEGION_RED_PACKET: dialog("LegionRedPacketView", "prefab/legion/legion_redpacket_view"),
  LEGION_RANK: dialog("LegionRankView", "prefab/legion/legion_rank_view"),
  LEGION_RED_PACKET_OPEN: dialog("LegionRedPacketOpenView", "prefab/legion/legion_redpacket_open_view", {
    closesAfterOutage: true,
  }),
  LEGION_RED_PACKET_RESULT: dialog(
    "LegionRedPacketResultView",
    "prefab/legion/legion_redpacket_result_view",
    { isResult: true },
  ),
  LEGION_BATTLE_MAIN: screen("LegionBattleMain", "prefab/legion_battle/legion_battle_main"),
  LEGION_BATTLE_REWARD: dialog("LegionBattleRewardView", "prefab/legion_battle/legion_battle_reward_view"),
  LEGION_BATTLE_RESULT: dialog("LegionBattleFightResult", "prefab/legion_battle/legion_battle_fight_result", {
    redDot: [Dot.LEGION_BATTLE_REWARD],
  }),
  LEGION_BATTLE_INFO: dialog("LegionBattleInfoView", "prefab/legion_battle/legion_battle_Info_view"),
  LEGION_BATTLE_REPORT: dialog("LegionBattleReportView", "prefab/legion_battle/legion_battle_report_view"),
  LEGION_BRAWL: screen("LegionBrawlView", "prefab/legion_brawl/legion_brawl_view", { showLoading: true }),
  LEGION_BRAWL_BATTLE: screen("LegionBrawlBattleView", "prefab/legion_brawl/legion_brawl_battle_view", {
    showLoading: true,
  }),
  LEGION_BRAWL_MATCH: popup("LegionBrawlMatchView", "prefab/legion_brawl/legion_brawl_match_view"),
  LEGION_BRAWL_BUFF: screen("LegionBrawlBuffSelView", "prefab/legion_brawl/legion_brawl_buff_sel_view", {
    closesAfterOutage: true,
  }),
  LEGION_BRAWL_RESULT: dialog("LegionBrawlResultView", "prefab/legion_brawl/legion_brawl_result_view", {
    isResult: true,
  }),
  LEGION_BRAWL_FIGHT_RESULT: dialog(
    "LegionBrawlFightResultView",
    "prefab/legion_brawl/legion_brawl_fight_result_view",
    { isResult: true },
  ),
  LEGION_BRAWL_RANK: dialog("LegionBrawlRankView", "prefab/legion_brawl/legion_brawl_rank_view"),
  LEGION_BRAWL_REWARD: dialog("LegionBrawlRewardView", "prefab/legion_brawl/legion_brawl_reward_view"),
  LEGION_BRAWL_ATT: dialog("LegionBrawlAttrView", "prefab/legion_brawl/legion_brawl_attr_view"),
  LEGION_BRAWL_SHOP: dialog("LegionBrawlShopView", "prefab/legion_brawl/legion_brawl_shop_view"),
  LEGION_BRAWL_ONEKEY: dialog("LegionBrawlOneKeyView", "prefab/legion_brawl/legion_brawl_onekey_view", {
    closesAfterOutage: true,
  }),

  // Horses
  HORSE_BUFF_TIP: tip("HorseBuffTipView", "prefab/horse/horse_buff_tip_view", { delayDestroy: true }),
  HORSE: dialog("HorseView", "prefab/horse/horse_view"),
  HORSE_MENU: screen("HorseMenuView", "prefab/horse/horse_menu_view", { showLoading: true }),
  HORSE_STRENGTH: screen("HorseStrengthView", "prefab/horse/horse_strength_view"),
  HORSE_BAG: dialog("HorseBagView", "prefab/horse/horse_bag_view"),
  HORSE_ONHOOK: dialog("HorseOnhookView", "prefab/horse/horse_onhook_view"),
  HORSE_CATCH: dialog("HorseCatchView", "prefab/horse/horse_catch_view"),
  HORSE_BREAK: dialog("HorseBreakView", "prefab/horse/horse_break_view"),
  HORSE_WISH: dialog("HorseWishView", "prefab/horse/horse_wish_view"),
  HORSE_FUSION: dialog("HorseFusionView", "prefab/horse/horse_fusion_view"),
  HORSE_GET: dialog("HorseGetView", "prefab/horse/horse_get_view"),
  HORSE_SKILL_DETAILS: tip("HorseSkillDetailsView", "prefab/horse/horse_skill_details_view"),
  HORSE_SKILL_PRE: dialog("HorseSkillPreView", "prefab/horse/horse_skill_pre_view"),
  HORSE_CATCH_RATE: popup("HorseCatchRateView", "prefab/horse/horse_catch_rate_view"),
  HORSE_ACTIVE_SKILL_DETAILS: dialog(
    "HorseActiveSkillDetailsView",
    "prefab/horse/horse_active_skill_details_view",
  ),
  HORSE_APPLY: dialog("HorseApplyView", "prefab/horse/horse_apply_view"),
  HORSE_DETAILS: dialog("HorseDetailsView", "prefab/horse/horse_details_view"),
  HORSE_FUSION_RESULT: dialog("HorseFusionResultView", "prefab/horse/horse_fusion_result_view"),
  HORSE_SKILL_UP: dialog("HorseSkillUpView", "prefab/horse/horse_skill_up_view"),
  HORSE_CATCH_PRE: dialog("HorseCatchPreView", "prefab/horse/horse_catch_pre_view"),
  HORSE_DESC: dialog("HorseDescView", "prefab/horse/horse_desc_view"),

  // Forge
  BOX_LV: dialog("BoxLvView", "prefab/box/box_lv_view", { redDot: [Dot.BOX_LV, Dot.BOX_FREE] }),
  BOX_SETTING: dialog("BoxSettingView", "prefab/box/box_setting_view"),
  BOX_TIME: dialog("BoxTimeUseView", "prefab/box/box_time_use_view", { closesAfterOutage: true }),
  BOX_AD_TIME: dialog("BoxAdTimeView", "prefab/box/box_ad_time_view"),
  BOX_VS: screen("BoxMaVsView", "prefab/box/box_ma_vs_view", { layer: VIEW_LAYER.BOX_VS }),
  SKILL_VS: tip("BoxSkillVsView", "prefab/box/box_skill_vs_view"),
  MAGIC_DESC: dialog("MagicDescView", "prefab/magic/magic_desc_view"),
  MAGIC: screen("MagicView", "prefab/magic/magic_view", { showLoading: true }),
  MAGIC_CJ: dialog("UpAchieveView", "prefab/magic/up_achieve_view"),
  MAGIC_ATTR: dialog("MagicAttrShowView", "prefab/magic/magic_attr_show_view"),
  MAGIC_ATTR_TIPS: dialog("MagicBuffTipsView", "prefab/magic/magic_buff_tips_view"),

  // Talents and tactics
  TALENT: screen("GeneralTalentView", "prefab/talent/general_talent_view", {
    showLoading: true,
    delayDestroy: true,
    redDot: [Dot.TALENT_ZHANFA, Dot.TALENT_DRAW],
  }),
  TALENT_VS: popup("TalentVsView", "prefab/talent/talent_vs_view"),
  TALENT_AUTO: dialog("TalentAutoView", "prefab/talent/talent_auto_view"),
  TALENT_DESC: dialog("TalentDescView", "prefab/talent/talent_desc_view"),
  TALENT_LEVEL: dialog("TalentLevelView", "prefab/talent/talent_level_view"),
  WAR_DESC: dialog("WarDescView", "prefab/talent/war_desc_view"),
  WAR_ARRT: dialog("WarArrtView", "prefab/talent/war_arrt_view"),
  WAR_DRAW: screen("WarDrawView", "prefab/talent/war_draw_view"),
  WAR_GET: popup("WarGetView", "prefab/talent/war_get_view"),
  TALENT_BUFF: dialog("TalentBuffView", "prefab/talent/talent_buff_view"),
  WAR_EQUIP: dialog("WarEquipView", "prefab/talent/war_equip_view"),
  WAR_SKILL: dialog("WarSkillView", "prefab/talent/war_skill_view"),

  // Seals and treasures
  SEAL_VIEW: popup("SealMain2", "prefab/seal/seal_main2", {
    redDot: [Dot.PRINT_UP_LEVEL, Dot.PRINT_UP_STEP],
  }),
  SEAL_STAGE_UPGRADE_TIPS: popup("SealUpgradeTips", "prefab/seal/seal_upgrade_tips"),
  SEAL_DESC: dialog("SealDescView", "prefab/seal/seal_desc_view"),
  SEAL_RUNE: dialog("SealRuneView", "prefab/seal/seal_rune_view"),
  TREASURE_EXCHANGE: dialog("TreasureExchangeView", "prefab/treasure/treasure_exchange_view", {
    viewName: "TreasureExchange",
  }),
  TREASURE: screen("TreasureView", "prefab/treasure/treasure_view"),
  TREASURE_MENU: screen("TreasureMenuView", "prefab/treasure/treasure_menu_view", { showLoading: true }),
  TREASURE_AFFAIRS: dialog("TreasureAffairsView", "prefab/treasure/treasure_affairs_view", {
    viewName: "TreasureAffairs",
  }),
  TREASURE_MAIN_VIEW: screen("TreasureMainView", "prefab/treasure/treasure_main_view", {
    viewName: "TreasureMain",
  }),
  TREASURE_DETAILS_VIEW: screen("TreasureDetailsView", "prefab/treasure/treasure_details_view", {
    viewName: "TreasureDetails",
  }),
  TREASURE_AFFAIRS_VIEW: screen("TreasureAffairsView", "prefab/treasure/treasure_affairs_view", {
    viewName: "TreasureAffairs",
  }),
  TREASURE_INFO_VIEW: dialog("TreasureInfoView", "prefab/treasure/treasure_info_view", {
    viewName: "TreasureInfo",
  }),
  TREASURE_RESULT: dialog("TreasureResultView", "prefab/treasure/treasure_result_view", {
    viewName: "TreasureResult",
  }),
  TREASURE_ATTR: dialog("TreasureAttrView", "prefab/treasure/treasure_attr_view", {
    viewName: "TreasureAttr",
  }),
  TREASURE_AFFAIRS_DISPATCH: dialog(
    "TreasureAffairsDispatchView",
    "prefab/treasure/treasure_affairs_dispatch_view",
    { viewName: "TreasureAffairsDispatch" },
  ),
  TREASURE_RECRUIT: screen("TreasureRecruitView", "prefab/treasure/treasure_recruit_view"),
  TREASURE_RECRUIT_RESULT: popup("TreasureRecruitResultView", "prefab/treasure/treasure_recruit_result_view"),
  TREASURE_RECRUIT_RATE: popup("TreasureRecruitRateView", "prefab/treasure/treasure_recruit_rate_view"),
  TREASURE_DESC: dialog("TreasureDescView", "prefab/treasure/treasure_desc_view"),

  // Timed activities
  WEEKLY_ACT_EXCHANGE: screen("WeeklyActExchangeView", "prefab/weekly_act/weekly_act_exchange_view"),
  WEEKLY_ACT_GIFT: screen("WeeklyActGiftView", "prefab/weekly_act/weekly_act_gift_view"),
  WEEKLY_ACT_CHALLENGE: screen("WeeklyActChallengeView", "prefab/weekly_act/weekly_act_challenge_view"),
  WEEKLY_ACT_RANK: dialog("WeeklyActRankView", "prefab/weekly_act/weekly_act_rank_view"),
  WEEKLY_ACT_RANK_REWARD: dialog("WeeklyActRankRewardView", "prefab/weekly_act/weekly_act_rank_reward_view"),
  WEEKLY_ACT_REWARD_PREVIEW: dialog(
    "WeeklyActRewardPreviewView",
    "prefab/weekly_act/weekly_act_reward_preview_view",
  ),
  WEEKLY_ACT_MISSION: dialog("WeeklyActMissionView", "prefab/weekly_act/weekly_act_mission_view"),
  WEEKLY_ACT_RATE: popup("WeeklyActRateView", "prefab/weekly_act/weekly_act_rate_view"),
  WEEKLY_RESULT: popup("WeeklyActResultView", "prefab/weekly_act/weekly_act_result_view", {
    isResult: true,
  }),
  GUY_HUNT_MENU: screen("GuyHuntMenuView", "prefab/weekly_act/guy_hunt/guy_hunt_menu_view", {
    showLoading: true,
  }),
  GUY_HUNT: screen("GuyHuntView", "prefab/weekly_act/guy_hunt/guy_hunt_view"),
  TREA_HUNT_MENU: screen("TreaHuntMenuView", "prefab/weekly_act/trea_hunt/trea_hunt_menu_view", {
    showLoading: true,
  }),
  TREWA_HUNT_VIEW: screen("TreaHuntView", "prefab/weekly_act/trea_hunt/trea_hunt_view"),
  TREWA_HUNT_EXCHANGE: screen("TreaHuntExchangeView", "prefab/weekly_act/trea_hunt/trea_hunt_exchange_view"),
  WAR_SIMULATE_MENU: screen("WarSimulateMenuView", "prefab/weekly_act/war_simulate/war_simulate_menu_view", {
    showLoading: true,
  }),
  WAR_SIMULATE_VIEW: screen("WarSimulateView", "prefab/weekly_act/war_simulate/war_simulate_view"),
  MILLION_FORGE_MENU: screen("MillionForgeMenuView", "prefab/million_forge/million_forge_menu_view", {
    showLoading: true,
  }),
  MILLION_FORGE_VIEW: screen("MillionForgeView", "prefab/million_forge/million_forge_view"),
  ACT_HORSE_MENU: screen("ActHorseMenuView", "prefab/act_horse/act_horse_menu_view", { showLoading: true }),
  ACT_HORSE: screen("ActHorseView", "prefab/act_horse/act_horse_view"),
  ACT_HORSE_GIFT: screen("ActHorseGiftView", "prefab/act_horse/act_horse_gift_view"),
  ACT_HORSE_MISSION: screen("ActHorseMissionView", "prefab/act_horse/act_horse_mission_view"),
  ACT_TALENT_MENU: screen("ActTalentMenuView", "prefab/act_talent/act_talent_menu_view", {
    showLoading: true,
  }),
  ACT_TALENT: screen("ActTalentView", "prefab/act_talent/act_talent_view"),
  ACT_TALENT_GIFT: screen("ActTalentGiftView", "prefab/act_talent/act_talent_gift_view"),
  ACT_TALENT_MISSION: screen("ActTalentMissionView", "prefab/act_talent/act_talent_mission_view"),
  ACT_TKT_MENU: dialog("ActTktMenuView", "prefab/act_tkt/act_tkt_menu_view", { showLoading: true }),
  ACT_TKT: screen("ActTktView", "prefab/act_tkt/act_tkt_view"),
  ACT_TKT_GIFT: screen("ActTktGiftView", "prefab/act_tkt/act_tkt_gift_view"),
  ACT_TKT_MISSION: screen("ActTktMissionView", "prefab/act_tkt/act_tkt_mission_view"),
  ACT_COMPLIANCE: screen("ActComplianceView", "prefab/act_compliance/act_compliance_view", {
    redDot: [Dot.COMLIANCE_TASK, Dot.COMLIANCE_GIFT],
  }),

  // Shop and paid offers
  SHOP: popup("ShopView", "prefab/shop/shop_view", { showLoading: true }),
  SHOP_BUY: dialog("ShopBuyView", "prefab/shop/shop_buy_view", {
    closesAfterOutage: true,
    viewName: "ShopBuy",
  }),
  // Its order may have been paid during the outage, and nobody tells so any more.
  QRCODE_PAY_VIEW: tip("QRCodePayView", "prefab/shop/qrcode_pay_view", {
    ...SLIDING,
    closesAfterOutage: true,
  }),
  RECHARGE_VIEW: screen("RechargeView", "prefab/recharge/recharge_view", { viewName: "Recharge" }),
  ACTIVITY: screen("ActivityView", "prefab/activity/activity_view", {
    showLoading: true,
    redDot: [Dot.ACTIVITY_ACT, Dot.SHOP_AD],
  }),
  SIGN_IN: popup("SignInView", "prefab/activity/sign_in_view", { showLoading: true, delayDestroy: true }),
  NEW_PEOPLE: dialog("NewPeopleGiftView", "prefab/activity/new_people_gift_view"),
  MONTH_CARD: dialog("MonthCardView", "prefab/activity/month_card_view"),
  DEVELOP: dialog("DevelopmentGiftView", "prefab/activity/development_gift_view"),
  GIFT_FEEDBACK: dialog("GiftFeedbackView", "prefab/activity/gift_feedback_view"),
  CZ_GIFT: dialog("ActivityCzView", "prefab/activity/activity_cz_view", {
    redDot: [Dot.ACTIVITY_CZ_DAILY, Dot.ACTIVITY_CZ_WEEK],
  }),
  RCMD_VIEW: dialog("GiftRecView", "prefab/activity/gift_rec_view"),
  START_UP: popup("OpenServerActView", "prefab/activity/open_server_act_view", {
    showLoading: true,
    delayDestroy: true,
    redDot: [Dot.ACTIVITY_ZHZS_TASK, Dot.ACTIVITY_ZHZS_WAR, Dot.ACTIVITY_ZHZS_GIFT],
  }),
  FENGJIN: screen("ActivityFengjinView", "prefab/activity/activity_fengjin_view", {
    showLoading: true,
    redDot: [Dot.FENGJIN_SCORE, Dot.FENGJIN_SHOP, Dot.FENGJIN_TASK],
  }),
  CHARGE: dialog("ChargeAwardView", "prefab/activity/charge_award_view", {
    redDot: [Dot.CHARGE_ADD, Dot.CHARGE_DAY],
  }),
  FL: dialog("ActivityFlView", "prefab/activity/activity_fl_view"),
  ACT_DISCOUNT: dialog("ActDiscountView", "prefab/act_discount/act_discount_view"),

  // Developer console
  DEBUG: dialog("DebugView", "prefab/debug/debug_view", { viewName: "debug" }),
  EXCUTE: dialog("ExecuteView", "prefab/debug/excute_view", { viewName: "excute" }),
};

/** Every screen, dialog and tip of the game. */
export const ViewConfig: { readonly [Key in keyof typeof entries]: ViewInfo<Taken<Key>> } = entries;
