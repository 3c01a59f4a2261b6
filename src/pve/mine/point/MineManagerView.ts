/*
 * Lists the player's miner groups and the own area's points, and sells one more miner. refresh
 * redraws everything from the area that MinePto holds, on opening and again at each
 * MINE_INFO_UPDATE. Buying changes nothing here by itself; the new numbers show when that event
 * comes. cardsOf and placeOf turn the area's data into rows for the two lists.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { onInk } from "@/foundation/kit/colors";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { fillList, hear, playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { MineCategory, MineType } from "@/pve/mine/MineConst";
import type { MineInfo, MinePoint, MinerGroup } from "@/pve/mine/protocol";
import { MineOrdersPto } from "../MineOrdersPto";
import { MinePto } from "../MinePto";
import { type CardSpot, MineItem } from "./MineItem";
import { MineManagerActor } from "./MineManagerActor";

/** The player's miners: how many there are, how rested, where they work, and the hiring of one more. */
export class MineManagerView extends Popup {
  @BindView(RichText) private lblMiners!: RichText;
  @BindView(ProgressBar) private barEnergy!: ProgressBar;
  @BindView(Label) private lblEfficiency!: Label;
  @BindView(Button) private btnHire!: Button;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private lblFull!: Node;
  @BindView(List) private groupList!: List;
  @BindView(List) private pointList!: List;

  /** Price of the next miner; nothing when all are hired. Reckoned twice: here and in standin/server/pve/mine.ts. */
  private get price() {
    // The key is the number of the miner to be bought: after 3 purchases, key 4 is read. Without
    // an area the count is taken as 0.
    return rewardsToArray(MinePto.misc.unlockMinerCost[(MinePto.getMineInfo()?.buyMinerNum ?? 0) + 1]).at(0);
  }

  override onEnable() {
    hear(this, this.refresh, EventConfig.MINE_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.refresh();
  }

  override onClickHandler(button: Button) {
    playClick();
    // Read once, because the getter works the price out anew at each access. The check and the
    // amount then belong together.
    const { price } = this;
    if (button === this.btnHire && price && ItemPto.checkItemEnough(price.id, price.amount))
      MineOrdersPto.rpc_server_buy_miner();
  }

  private refresh() {
    const area = MinePto.getMineInfo();
    // Until the area is known nothing is drawn; the update event calls this again.
    if (!area) return;
    const { price } = this;
    const { maxEnergy } = MinePto.misc;
    this.lblMiners.text = `矿工 ${MinePto.getTotalMinder()}    空闲 <color=${onInk.gain}>${MinePto.getLeftMiner()}</color>`;
    this.barEnergy.progress = area.energy / maxEnergy;
    // The bar needs a Label among its descendants, or this line throws.
    this.barEnergy.node.getComponentInChildren(Label)!.text = `精力 ${area.energy}/${maxEnergy}`;
    // The efficiency is a share of 1, so 0.456 is shown as 46%.
    this.lblEfficiency.text = `采集效率 ${Math.round(100 * MinePto.getMinerEff())}%`;
    this.btnHire.node.active = price !== undefined;
    this.lblFull.active = !price;
    if (price) this.cost.show(price.id, price.amount);
    // While nobody works, one empty row says so.
    const groups: (MinerGroup | undefined)[] = area.disInfos.length ? area.disInfos : [undefined];
    // A group is named by area and index together, as groups in two areas may have the same index.
    fillList(
      this.groupList,
      MineManagerActor,
      known(groups, (group, place) => (group ? `${group.oneId} ${group.idx}` : place)),
      (row, group) => row.updateData(group?.num ?? 0, group ? placeOf(group) : ""),
    );
    // The category belongs in the name of a card because both kinds of point count from 0.
    fillList(
      this.pointList,
      MineItem,
      known(cardsOf(area), ({ category, idx }) => `${category} ${idx}`),
      (row, card) => row.updateData(card),
    );
  }
}

/** The public points, the exclusive ones, and the next of those to be unlocked. */
function cardsOf({ ownerOneId: ownId, publicMines, proMines }: MineInfo): CardSpot[] {
  // `idx` is the place in the area's own list, which orders use to name a point. Sorting or
  // filtering the points before this step would make the cards order the wrong ones.
  const cards = (category: MineCategory, points: (MinePoint | undefined)[]) =>
    points.map((info, idx) => ({ type: MineType.OWN, category, ownId, idx, info }));
  // The added undefined becomes the locked card: with 2 exclusive points unlocked it gets index 2
  // and no `info`. It is there even when no further point is for sale.
  return [
    ...cards(MineCategory.PUBLIC, publicMines),
    ...cards(MineCategory.EXCLUSIVE, [...proMines, undefined]),
  ];
}

/** At home the resource, abroad the robbing. */
function placeOf({ oneId, idx }: MinerGroup): string {
  // Any area but the player's own counts as robbing. At home the index is looked up among the
  // public points, and a missing row leaves the name blank.
  const area = MinePto.getMineInfo();
  if (oneId !== area?.ownerOneId) return "抢夺中";
  return MinePto.getPointTable(area.publicMines[idx]?.mineTmp)?.name ?? "";
}
