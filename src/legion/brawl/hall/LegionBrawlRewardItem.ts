import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { bracketText } from "../brawlTexts";
import { BrawlLadder } from "../rows";

/** Cells in a line, and the units that each further line adds to the row. */
const PER_LINE = 5;
const LINE = 98;

/** A ladder's rewards by the first place of each bracket. */
export function ladderRewards(type: BrawlLadder): Record<string, { reward: Rewards }> {
  const { INFO_LEGION_BRAWL_PERSON_RANK_REWARD: person, INFO_LEGION_BRAWL_LEGION_RANK_REWARD: legion } =
    TableConfig;
  return wholeTable(type === BrawlLadder.Person ? person : legion);
}

/** What a bracket of places brings. */
export class LegionBrawlRewardItem extends ListItem {
  @BindView(Label) private lblBracket!: Label;
  @BindView(ItemRack) private cells!: ItemRack;

  /** Shows the bracket that begins at `id`; `nextId` is −1 for the last one. */
  updateData({ id, nextId, type }: { id: number; nextId: number; type: BrawlLadder }) {
    const rewards = rewardsToArray(ladderRewards(type)[id].reward);
    const lowest = this.list.tmpPrefab.root.settings.height ?? 0;
    this.node.height = lowest + LINE * (Math.ceil(rewards.length / PER_LINE) - 1);
    this.lblBracket.text = bracketText(id, nextId);
    this.cells.showItems(rewards);
  }
}
