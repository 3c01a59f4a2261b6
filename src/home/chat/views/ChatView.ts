import { Button } from "@/engine/components/Button";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear, playClick, whenChosen } from "@/foundation/view/habits";
import { onTapBeside } from "@/foundation/view/tapBeside";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { FightTypeTapItem } from "@/foundation/widget/tabs/FightTypeTapItem";
import { LegionPto } from "@/legion/LegionPto";
import { playersKey } from "@/startup/playersKey";
import { type ChatLine, ChatPto } from "../ChatPto";
import { ChatType } from "../ChatType";
import { ChatInput } from "./ChatInput";
import { ChatItem } from "./ChatItem";
import { ChatSystemItem } from "./ChatSystemItem";
import { PlayerTapItem } from "./PlayerTapItem";

/** Seconds in which the window comes and goes, and in which it moves on to a new message. */
const SLIDE = 0.2;
const SCROLL = 0.5;
/** Units from the end within which the list moves on to a new message: the newest one is in view there. */
const NEAR = 150;

const TABS = [
  { type: ChatType.WORLD, picture: "txt_chat_tab01", isThere: () => true },
  { type: ChatType.LEGION, picture: "txt_chat_tab02", isThere: () => LegionPto.inLegion() },
  { type: ChatType.PLAYER, picture: "txt_chat_tab03", isThere: () => ChatPto.privateInfo.size > 0 },
];
/** Whether the player can write there now: on a channel, or to a partner by the uid. */
const isThere = (place: string | number) =>
  typeof place === "number"
    ? ChatPto.privateInfo.has(place)
    : TABS.some((tab) => tab.type === place && tab.isThere());
/** Begins the device key of what was half written. */
const UNSENT = "chat_unsent";
/** Width of a tab, and what its trough is wider than all of them. */
const TAB = 210;
const TROUGH = 8;

/** The chat: a page for each channel, and one for the conversations with single players. */
export class ChatView extends BaseView {
  /**
   * What was half written when the connection was lost, and the place for which it was meant. The device keeps it: a new
   * build often cuts the connection and begins the game anew.
   */
  private static get unsent(): { words: string; place: string | number } | undefined {
    try {
      return JSON.parse(DeviceStore.get(playersKey(UNSENT)) ?? "null") ?? undefined;
    } catch {
      // A broken text must keep nobody from the chat.
      return undefined;
    }
  }

  private static set unsent(unsent) {
    if (unsent) DeviceStore.set(playersKey(UNSENT), JSON.stringify(unsent));
    else DeviceStore.remove(playersKey(UNSENT));
  }

  /** Layouts of what players write, and of the game's own lines. */
  chatItem!: Prefab;
  systemItem!: Prefab;

  @BindView() private touchNode!: Node;
  @BindView() private chatNode!: Node;
  @BindView(Button) private btnClose!: Button;
  @BindView() private contentTap!: Node;
  @BindView(List) private tapList!: List;
  @BindView() private playerBg!: Node;
  @BindView(List) private playerList!: List;
  @BindView(List) private chatList!: List;
  @BindView(ChatInput) private input!: ChatInput;

  private tabs: typeof TABS = [];
  private tab = ChatType.WORLD;
  private messages: ChatLine[] = [];
  /** Uids of those with whom the player talks, and the one whose conversation shows. */
  private partners: number[] = [];
  private partner = 0;

  override onLoad() {
    super.onLoad();
    whenChosen(this.tapList, (index) => this.showPage(this.tabs[index].type));
    this.playerList.repeatEventSingle = true;
    whenChosen(this.playerList, (index) => this.showPartner(this.partners[index]));
    this.chatList.setProviderHandler(this, (index) => {
      const { uid } = this.messages[index];
      return this.tab === ChatType.LEGION && uid === 0 ? this.systemItem : this.chatItem;
    });
    this.chatList.setRenderHandler(this, (row, index) => {
      row.getComponent(ChatSystemItem)?.updateData(this.messages[index]);
      row.getComponent(ChatItem)?.updateData(this.messages[index], this.tab);
    });
    this.chatList.scrollView.scrolled.on(this.noticeRead, this);
    this.input.send = (message, type) => {
      const extra = this.tab === ChatType.PLAYER ? JSON.stringify({ targetUid: this.partner }) : "";
      const hasLeft = ChatPto.sendChat(this.tab, message, type, extra);
      // Where it will stand: what the player does until it comes is his decision.
      if (hasLeft) this.showNewest();
      return hasLeft;
    };
  }

  override onEnable() {
    hear(this, this.onChannelNews, EventConfig.CHAT_UPDATE);
    hear(this, this.onPrivateNews, EventConfig.CHAT_PRIVATE_UPDATE);
    hear(this, () => this.playerList.updateAll(), EventConfig.CHAT_PRIVATE_RED_UPDATE);
    hear(this, this.followLegion, EventConfig.LEGION_STATUS_UPDATE);
    hear(this, this.onLost, EventConfig.GAME_NETWORK_DISCONN);
    onTapBeside(this.touchNode, this.leave, this);
    this.slide(this.chatNode.height);
  }

  override onDisable() {
    super.onDisable();
    this.touchNode.touch.offOwner(this);
  }

  /**
   * Opens on a channel by its `ChatType`, or on the conversation with a player by the uid, a number; otherwise where the
   * player was writing when the connection was lost, or on the world.
   */
  override initView(entry?: ViewInfo, wish?: string | number) {
    const { unsent } = ChatView;
    // After a new start the server may have yet to tell of the place: until then the words wait.
    const goal = wish ?? (unsent && isThere(unsent.place) ? unsent.place : ChatType.WORLD);
    super.initView(entry, goal);
    const isPartner = typeof goal === "number";
    if (isPartner) this.partner = goal;
    this.showTabs();
    const index = this.tabs.findIndex(({ type }) => type === (isPartner ? ChatType.PLAYER : goal));
    this.tapList.selectedId = Math.max(0, index);
    // The conversation that has just come into view may have been the last unread one.
    this.tapList.updateAll();
    if (this.place !== unsent?.place) return;
    this.input.words = unsent.words;
    ChatView.unsent = undefined;
  }

  override updateARedPointNum() {
    this.showTabs();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.leave();
  }

  /** Where the player reads and writes now: a channel, or a partner's uid. */
  private get place() {
    return this.tab === ChatType.PLAYER ? this.partner : this.tab;
  }

  // ---- pages -------------------------------------------------------------------------------------------------------

  private showTabs() {
    this.tabs = TABS.filter(({ isThere }) => isThere());
    this.contentTap.width = this.tabs.length * TAB + TROUGH;
    fillList(this.tapList, FightTypeTapItem, knownBy(this.tabs, "type"), (tab, { type, picture }) =>
      tab.updateDate(
        picture,
        UrlConfig.MAIN_ATLAS,
        TAB,
        type === ChatType.PLAYER ? RedDotConfig.CHAT : undefined,
      ),
    );
  }

  private showPage(tab: ChatType) {
    const isPrivate = tab === ChatType.PLAYER;
    this.tab = tab;
    this.playerBg.active = isPrivate;
    this.playerList.node.active = isPrivate;
    this.chatList.node.width = isPrivate ? 500 : 750;
    this.chatList.node.x = isPrivate ? 124 : 0;
    this.chatList.scrollView.stopAutoScroll();
    if (isPrivate) this.showPartners();
    else this.showMessages();
  }

  /** What is held of the channel or the conversation that shows. */
  private get held() {
    return this.tab === ChatType.PLAYER
      ? ChatPto.getPrivateInfo(this.partner)
      : ChatPto.getChatInfos(this.tab);
  }

  private showMessages() {
    this.listMessages(this.held);
    this.showNewest();
  }

  private listMessages(messages: ChatLine[]) {
    this.messages = messages;
    this.chatList.ids = messages.map(({ id }) => id);
  }

  private showNewest(seconds = 0) {
    this.chatList.scrollTo(this.messages.length - 1, seconds);
  }

  private listPartners() {
    this.partners = [...ChatPto.privateInfo.keys()];
    fillList(this.playerList, PlayerTapItem, this.partners, (tab, uid) =>
      tab.updateData(ChatPto.getNameInfo(uid), ChatPto.getRed(uid) > 0),
    );
  }

  private showPartners() {
    this.listPartners();
    const index = Math.max(0, this.partners.indexOf(this.partner));
    this.playerList.selectedId = index;
    this.playerList.scrollTo(index);
  }

  private showPartner(uid: number) {
    this.partner = uid;
    this.showMessages();
    ChatPto.updateRed(uid, 0);
  }

  // ---- news --------------------------------------------------------------------------------------------------------

  private onChannelNews(channel: string) {
    if (channel === this.tab) this.addNews();
  }

  private onPrivateNews(isNew: boolean) {
    if (isNew) this.showTabs();
    if (this.tab !== ChatType.PLAYER) return;
    if (isNew) this.listPartners();
    this.addNews();
    this.noticeRead();
  }

  /** What the partner writes is read once the player comes to it, and not while he reads what was said before. */
  private noticeRead() {
    const { offset, aim = offset, range } = this.chatList.scrollView;
    if (this.tab === ChatType.PLAYER && range - aim < NEAR) ChatPto.updateRed(this.partner, 0);
  }

  /** Whoever reads the newest message goes on to the next one; all others keep what they read, also what the chat forgets. */
  private addNews() {
    const { held, messages } = this;
    if (held.at(-1)?.id === messages.at(-1)?.id) return;
    const { aim, range } = this.chatList.scrollView;
    const isNear = aim !== undefined && range - aim < NEAR;
    const forgotten = messages.filter(({ id }) => id < held[0]?.id);
    this.listMessages(isNear ? held : [...forgotten, ...held]);
    if (isNear) this.showNewest(SCROLL);
  }

  /** Whoever is in no legion any more is back in the world, and what was meant for the legion is for nobody there. */
  private followLegion() {
    this.showTabs();
    if (this.tapList.selectedId >= 0) return;
    this.input.words = "";
    this.tapList.selectedId = 0;
  }

  private onLost() {
    const { words } = this.input;
    if (words) ChatView.unsent = { words, place: this.place };
    this.closeView();
  }

  // ---- coming and going --------------------------------------------------------------------------------------------

  private leave() {
    this.touchNode.touch.offOwner(this);
    this.slide(0, () => this.closeView());
  }

  /** Moves the window's upper edge so far above the lower edge of the screen. */
  private slide(y: number, then = () => {}) {
    stopTweens(this.chatNode);
    tween(this.chatNode).to(SLIDE, { y }).call(then).start();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    CHAT: ChatView;
  }
}
