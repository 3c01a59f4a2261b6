/*
 * Lists the rewards for the places of the crusade, with one tab for legions and one for players. A
 * change of tab picks a design table and the matching rank from FightAlienPto, and passes both to
 * the list.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BracketList } from "@/pvp/cells/BracketList";
import { bracketsOf } from "@/pvp/cells/brackets";
import { FightAlienPto } from "./FightAlienPto";
import type { CrusadeRewardRow } from "./rows";
import { YzTabbedPopup } from "./YzTabbedPopup";

/** What the places of the crusade's boards bring. */
export class YiZhuAwardView extends YzTabbedPopup {
  @BindView(BracketList) private list!: BracketList;

  protected override readonly pictures: [string, string] = ["img_crusade_paging03", "img_crusade_paging04"];

  protected override onTab() {
    const { yzInfo } = FightAlienPto;
    // Table and place are chosen together, so that a legion's rank is not measured against the
    // players' brackets. The place is undefined until the server has told of the crusade.
    const [table, place] = this.showsLegions
      ? [TableConfig.INFO_YZ_LEGION, yzInfo?.legionRank]
      : [TableConfig.INFO_YZ_PLAYER, yzInfo?.playerRank];
    this.list.show(
      bracketsOf<CrusadeRewardRow>(table, ({ rankScope }) => rankScope),
      place,
    );
  }
}
