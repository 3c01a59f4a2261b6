/*
 * Offers the horses that can be fused into a given main horse and sends the chosen pair to the
 * server after the questions it needs. Opening the window stores the main horse's hid, and
 * updateList then rebuilds the main card and the candidates, as it does after the followed events.
 * The list's selected index points into the horses array, so the two have to be refreshed
 * together.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { fillList, follow, playClick, showRules, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { askFirst } from "@/startup/rpc/askFirst";
import { HorseApplyItem } from "../cells/HorseApplyItem";
import { HorseFormationPto } from "../HorseFormationPto";
import { HorsePto } from "../HorsePto";
import { HorsePatrolPto } from "../patrol/HorsePatrolPto";
import type { HorseRecord } from "../protocol";
import { mayOverwrite } from "../skills";
import { HorseStablePto } from "../stable/HorseStablePto";

/** Lets the player choose the horse that is fused into a ridden one. */
export class HorseFusionView extends Popup {
  @BindView(HorseApplyItem) private mainItem!: HorseApplyItem;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) private btnFusion!: Button;
  @BindView(Button) private btnTips!: Button;

  private hid = "";
  private horses: HorseRecord[] = [];

  override onLoad() {
    super.onLoad();
    this.list.alwaysChosen = true;
    whenChosen(this.list);
  }

  override onEnable() {
    const { HORSE_UPDATE_INFO, HORSE_DELETE_BACK, HORSE_APPLY_UPDATE, GAME_RECONNECT } = EventConfig;
    follow(this, this.updateList, HORSE_UPDATE_INFO, HORSE_DELETE_BACK, HORSE_APPLY_UPDATE, GAME_RECONNECT);
  }

  override initView(entry: ViewInfo, hid: string) {
    super.initView(entry, hid);
    this.hid = hid;
    // The old choice is dropped before the list is filled; an index of -1 finds no horse, so fuse
    // would stop there.
    this.list.selectedIdNoCallBack = -1;
    this.updateList();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnFusion) this.fuse();
    else if (button === this.btnTips) showRules(TextConfig.HORSE_FUSION);
  }

  private updateList() {
    const { hid, list } = this;
    const horseItem = HorsePto.getHorseItem(hid);
    // If the main horse is no longer in the bag, its card keeps what it showed, and fuse finds no
    // main horse and stops.
    if (horseItem)
      this.mainItem.updateData({ fightType: HorseFormationPto.formationMap.get(hid) ?? 0, horseItem });
    // The lowest level comes first: levels 12, 3 and 7 are listed as 3, 7, 12.
    this.horses = HorseStablePto.getFusionList(hid).sort((a, b) => a.lv - b.lv);
    const isEmpty = !this.horses.length;
    NodeUtils.setGray(this.btnFusion.node, isEmpty);
    list.node.active = !isEmpty;
    // The candidates get fightType 0, the same value the main card uses for a horse without a
    // slot.
    fillList(
      list,
      HorseApplyItem,
      knownBy(this.horses, "hid"),
      (row, horseItem) => row.updateData({ fightType: 0, horseItem }),
      this.nodeEmpty,
    );
  }

  private fuse() {
    const main = HorsePto.getHorseItem(this.hid);
    const sub = this.horses[this.list.selectedId];
    if (!main || !sub || !HorsePatrolPto.hookInfo) return;
    // Both questions carry the same request, main horse first and the one to be used up second.
    // The pair is fixed at the tap, so a list refreshed meanwhile does not change it.
    const ask = (text: string, sureFun?: () => unknown) =>
      askFirst({ text, sureFun }, HorseStablePto.rpc_server_horse_fusion, main.hid, sub.hid);
    const loss = mayOverwrite(main, sub) ? "部分副坐骑被动效果将覆盖主坐骑被动效果，是否继续" : "";
    // The patrol question comes first, and its sureFun asks about overwritten skills; that second
    // question has no sureFun of its own, which ends the chain.
    ask(HorsePatrolPto.isOnPatrol(sub.hid) ? "该坐骑正在巡视中，是否继续融合" : "", () => ask(loss));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    HORSE_FUSION: HorseFusionView;
  }
}
