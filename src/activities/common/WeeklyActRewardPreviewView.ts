import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { Rewards } from "@/foundation/text/MapTools";
import { fillList } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { lastEntry, type Weighted } from "../rules";
import { WeeklyActRewardPreviewItem } from "./WeeklyActRewardPreviewItem";

/** What the list of chances is opened with. */
export interface PreviewParams {
  weightList: Weighted[];
  /** A chance in ten-thousandths, and what it brings besides, if anything. */
  extraReward?: [rate?: number, reward?: Rewards] | null;
  /** The picture above the list; none when empty. */
  title: string;
  titleAtlas: string;
  /** The activity's word for one draw. */
  str: string;
}

/** Lists what one draw can bring, with the chances. */
export class WeeklyActRewardPreviewView extends Popup {
  @BindView(List) private list!: List;
  @BindView(Label) private lblDesc!: Label;
  @BindView(SpriteExtends) private imgTitle!: SpriteExtends;

  override initView(entry: ViewInfo, params: PreviewParams) {
    super.initView(entry, params);
    this.lblDesc.text = describeExtra(params);
    this.imgTitle.node.active = params.title !== "";
    if (params.title) this.imgTitle.loadSpriteFrame(params.title, params.titleAtlas);
    listChances(this.list, params.weightList);
  }
}

/** The line above the chances. */
export function describeExtra({ extraReward, str }: Pick<PreviewParams, "extraReward" | "str">): string {
  const [rate, reward = {}] = extraReward ?? [];
  const item = ItemPto.getTable(lastEntry(reward).id);
  if (!rate || !item) return "每次从如下奖励中获取一份";
  return `每次${str}${rate / 100}%几率额外获得${item.name}`;
}

/** Fills a list of `WeeklyActRewardPreviewItem`. */
export function listChances(list: List, lots: Weighted[]): void {
  const total = lots.reduce((sum, [weight]) => sum + weight, 0);
  fillList(
    list,
    WeeklyActRewardPreviewItem,
    known(lots, (_, place) => place),
    (row, lot) => row.updateData(lot, total),
  );
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_REWARD_PREVIEW: WeeklyActRewardPreviewView;
  }
}
