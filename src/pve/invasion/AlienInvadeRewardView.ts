/*
 * Draws the reward brackets of the invasion ranking, the player's own row and the day's boss.
 * Opening draws at once from what RankPto and AlienInvadePto already hold, and the rank request
 * passed to keepFresh brings newer data. That comes back as events, which run the same two drawing
 * methods again, so both must bear repeated calls and missing data.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { BracketList } from "@/pvp/cells/BracketList";
import { bracketsOf } from "@/pvp/cells/brackets";
import { Rank_Type } from "@/pvp/Rank_Type";
import { RankPto } from "@/pvp/rank/RankPto";
import { RankAlienInvadeItem } from "./RankAlienInvadeItem";
import type { InvasionRewardRow } from "./rows";
import { BOSS_PICTURES, todaysBoss } from "./todaysBoss";

/** What the places of the day's invasion bring, and where the player stands. */
export class AlienInvadeRewardView extends Popup {
  @BindView(SpriteExtends) private imgBoss!: SpriteExtends;
  @BindView(BracketList) private list!: BracketList;
  @BindView(RankAlienInvadeItem) private mine!: RankAlienInvadeItem;

  override onEnable() {
    hear(this, this.refresh, EventConfig.UPDATE_RANK_INFO);
    hear(this, this.showBoss, EventConfig.ALIEN_INVADE_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showBoss();
    this.keepFresh(
      () => RankPto.rpc_server_fetch_rank_info(Rank_Type.ALIEN_INVADE),
      EventConfig.FORCE_UPDATE,
    );
    this.refresh(Rank_Type.ALIEN_INVADE);
  }

  private showBoss() {
    // Before the invasion is known there is no boss, and the picture is loaded with undefined.
    this.imgBoss.loadSpriteFrame(todaysBoss()?.image, BOSS_PICTURES);
  }

  private refresh(type: Rank_Type) {
    // The event carries the type of the board that changed, and other boards must not redraw this
    // one.
    if (type !== Rank_Type.ALIEN_INVADE) return;
    const own = RankPto.getRank(type)?.mine;
    this.list.show(
      bracketsOf<InvasionRewardRow>(TableConfig.INFO_ALIEN_INVADE_REWARD, ({ scope }) => scope),
      own?.rankOrder,
    );
    // A player without a place has no own row, so the cell is hidden and not filled.
    this.mine.node.active = own !== undefined;
    if (own) this.mine.updateData(own, true);
  }
}
