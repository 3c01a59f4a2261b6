/*
 * Shows the room in which the player fights: its enemies, the other players, the best three and
 * the time left. Opening it asks for the room and the best three; the answers are stored in
 * FightAlienPto, and their events call the matching drawing methods here. A single changed enemy
 * is redrawn by his own YizhuEnemyItem, while this view renews just the number still standing. A
 * tick each second drives the countdowns and the regular request for the best three.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableIds } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { timeUntil } from "./crusadeText";
import { FightAlienPto } from "./FightAlienPto";
import type { YzRoomPlayer } from "./protocol";
import { YizhuEnemyItem } from "./YizhuEnemyItem";
import { YzCrowd } from "./YzCrowd";
import { YzTopItem } from "./YzTopItem";

/** Seconds between two looks at the best three. */
const RANK_PERIOD = 61;

/** A room of the crusade: ten enemies, the players who fight them, and the best three. */
export class YizhuPassView extends BaseView {
  @BindView() private enemies!: Node;
  @BindView(YzCrowd) private crowd!: YzCrowd;
  @BindView() private top!: Node;
  @BindView(Label) private lblLeft!: Label;
  @BindView(Label) private lblEnd!: Label;
  @BindView(SpriteExtends) private wait!: SpriteExtends;
  @BindView(Label) private lblWait!: Label;
  @BindView(Label) private lblWaitFor!: Label;
  @BindView(Button) private btnRank!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnClose!: Button;

  /**
   * Ticks since the last request for the best three, from 0 to RANK_PERIOD - 1.
   */
  private rankCounter = 0;

  override onEnable() {
    // The end of the crusade takes the same way out as the close button, so the server is told in
    // both cases.
    hear(this, this.leave, EventConfig.YZ_END);
    hear(this, this.showTop, EventConfig.YZ_RANK_TOP);
    hear(this, this.showRoom, EventConfig.YZ_ROOM_UPDATE);
    hear(this, this.showLeft, EventConfig.YZ_PASS_UPDATE, EventConfig.YZ_ROOM_TIME_END);
    hear(this, this.showPlayers, EventConfig.YZ_ROOM_PLAYER);
    this.schedule(this.tick, 1);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // The room tells only those who have entered it on this connection.
    this.keepFresh(() => {
      // Entering the room is what makes the server send it, so this request belongs to every
      // refresh and not to the first opening alone.
      FightAlienPto.rpc_server_fight_alien_room();
      FightAlienPto.rpc_server_fetch_fight_alien_player_small_rank();
    });
    this.rankCounter = 0;
    // Nobody stands there yet, but who knows before the answer?
    if (FightAlienPto.topInfos.length) this.showTop();
    // This first tick already moves the counter from 0 to 1. Sixty more bring it to 61, which
    // wraps to 0 and sends the request; from then on 61 ticks lie between two of them.
    this.tick();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnRank) openView(ViewConfig.YZ_RANK);
    else if (button === this.btnTips) showRules(TextConfig.YZ);
    else if (button === this.btnClose) this.leave();
  }

  /**
   * Both the close button and the end of the crusade come here: the server hears that the player
   * leaves, then the view closes.
   */
  private leave() {
    FightAlienPto.rpc_server_fight_alien_leave_room();
    this.end();
  }

  private showRoom() {
    // Slots are matched to the ids of the design table by position. Ids beyond the last slot are
    // passed over, and an enemy not found in the room is still drawn, with the defaults of
    // YizhuEnemyItem.
    enemyIds().forEach((id, i) => {
      const slot = this.enemies.children.at(i);
      if (slot) slot.active = true;
      slot?.getComponent(YizhuEnemyItem)?.updateData(id);
    });
    this.showLeft();
    this.showWait();
  }

  private showLeft() {
    // The total comes from the design table and the number standing from the room, so before the
    // room is known the label would read 0 of all.
    this.lblLeft.text = `剩余敌军 ${FightAlienPto.getDealNum()}/${enemyIds().length}`;
  }

  /**
   * The event carries a player when one has joined and nothing when the whole list was replaced. A
   * newcomer is added alone, which leaves the crowd already shown in place.
   */
  private showPlayers(newcomer?: YzRoomPlayer) {
    if (newcomer) this.crowd.add(newcomer);
    else this.crowd.show(FightAlienPto.roomP);
  }

  private showTop() {
    // With fewer than three in the ranking the remaining rows receive undefined along with their
    // place.
    for (const [i, row] of this.top.getComponentsInChildren(YzTopItem).entries())
      row.updateData(FightAlienPto.topInfos[i], i + 1);
  }

  /** The seconds to the next wave, else those until the player may attack again. */
  private showWait() {
    const now = ServerTime.now();
    const toWave = (FightAlienPto.roomInfo?.nextWaveTime ?? 0) - now;
    // The wave goes first. At 1000, with a wave at 1030 and an attack allowed from 1010, it shows
    // 30; with the wave at 990 it shows the 10 seconds of rest.
    const left = toWave > 0 ? toWave : (FightAlienPto.yzInfo?.nextFightTime ?? 0) - now;
    this.wait.node.active = left > 0;
    // Nothing to wait for: the panel is hidden, and its picture and texts keep their old values
    // until the next wait sets them.
    if (left <= 0) return;
    this.wait.loadSpriteFrame(toWave > 0 ? "img_crusade_ed01" : "img_crusade_ed02", UrlConfig.YZ_ATLAS);
    this.lblWaitFor.text = toWave > 0 ? "敌军来袭" : "休整中";
    this.lblWait.text = `${left}`;
  }

  private readonly tick = () => {
    this.rankCounter = (this.rankCounter + 1) % RANK_PERIOD;
    if (!this.rankCounter) FightAlienPto.rpc_server_fetch_fight_alien_player_small_rank();
    this.lblEnd.text = `${timeUntil(FightAlienPto.endTime)} 后结束`;
    this.showWait();
  };
}

/**
 * The enemies' ids in the table's order, which decides who stands in which slot.
 */
const enemyIds = () => tableIds(TableConfig.INFO_YZ_ENEMY);
