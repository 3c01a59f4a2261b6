/*
 * Fills one reward cell from the table row with the given key. The row's fight type picks the flag
 * picture and the text colour, its reward type decides whether the flag is seen, and the goods are
 * sorted by quality before they are shown.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { LegionBattlePto } from "../LegionBattlePto";

/** What one outcome brings. */
export class LegionBattleRewardItem extends ListItem {
  @BindView(SpriteExtends) private imgFlag!: SpriteExtends;
  @BindView(Label) private lblDesc!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;

  /** Shows the row of `info_legion_battle_reward` with this key. */
  updateData(key: number) {
    const row = LegionBattlePto.fightReward(key);
    // A key without a row leaves the cell as it was, with whatever it showed before.
    if (!row) return;
    const isWin = row.fightType === 1;
    // Only rows of reward type 1, which LegionBattleRewardView puts in its legion rack, show the
    // flag.
    this.imgFlag.node.active = row.rewardType === 1;
    this.imgFlag.loadSpriteFrame(isWin ? "img_jtz_flag02" : "img_jtz_flag03", UrlConfig.LEGION_BATTLE_ATLAS);
    this.lblDesc.text = row.desc;
    this.lblDesc.color = isWin ? "#fffaaf" : "#ffffff";
    this.rewards.show(sortByQuality(row.reward));
  }
}
