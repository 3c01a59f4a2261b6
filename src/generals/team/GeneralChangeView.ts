/*
 * Lets the player pick a substitute for one place of the team and sends the choice to the server.
 * Opening stores the place, clears the old choice and fills the list; choosing a row then reveals
 * the confirm button. Changes to the generals fill the list again while the dialog is open. The
 * array of generals and the list share their indices, so both are renewed together.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot, light } from "@/foundation/service/light";
import { fillList, follow, playClick, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GeneralDots } from "../GeneralDots";
import { GeneralPto } from "../GeneralPto";
import { substitutesFor } from "../orders";
import type { GeneralRecord } from "../protocol";
import { GeneralChangeItem } from "./GeneralChangeItem";

/** Puts another general into one place of the team. */
export class GeneralChangeView extends Popup {
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView() private lblHint!: Node;
  @BindView(Button) private btnSure!: Button;

  private fightType = 0;
  private generals: GeneralRecord[] = [];

  override onLoad() {
    super.onLoad();
    whenChosen(this.list, () => this.choose());
  }

  override onEnable() {
    const { GENERAL_UPDATE, GENERAL_STAR_UP, GENERAL_ADD_ALL } = EventConfig;
    follow(this, this.onTeamChange, GENERAL_UPDATE, GENERAL_STAR_UP, GENERAL_ADD_ALL);
  }

  override initView(entry: ViewInfo, fightType: number) {
    super.initView(entry, fightType);
    this.fightType = fightType;
    const dot = GeneralDots.getGeneralChangeKey(fightType);
    // Opening the dialog counts as having seen the hint, so its dot goes out.
    if (isRedDot(dot)) light(dot, false);
    // The old choice must go before the list is filled, because showGenerals reads the selected
    // index to decide between button and hint.
    this.list.selectedIdNoCallBack = -1;
    this.showGenerals();
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  override onClickHandler(button: Button) {
    // With nothing chosen the index is −1, which finds no general, and the click is ignored.
    const general = this.generals[this.list.selectedId];
    if (button !== this.btnSure || !general) return;
    playClick();
    // The dialog closes only if the call reports success; otherwise it stays open with the choice
    // intact.
    if (GeneralPto.rpc_server_general_set(this.fightType, general.gid)) this.closeView();
  }

  /**
   * The gid identifies a row across refills, so the choice follows the general and not the index:
   * if the one at index 0 leaves, a choice at 1 becomes 0. Button and hint are then set from the
   * index as it stands after the fill, and an empty list shows neither.
   */
  private showGenerals() {
    this.generals = substitutesFor(this.fightType);
    fillList(
      this.list,
      GeneralChangeItem,
      knownBy(this.generals, "gid"),
      (cell, general) => cell.updateData(general),
      this.nodeEmpty,
    );
    const hasChoice = this.list.selectedId >= 0;
    this.list.node.active = this.generals.length > 0;
    this.btnSure.node.active = hasChoice;
    this.lblHint.active = this.generals.length > 0 && !hasChoice;
  }

  /** Whoever has just been chosen may still be on the way to the team when the dialog is opened again. */
  private onTeamChange() {
    if (!this.viewInfo?.closing) this.showGenerals();
  }

  private choose() {
    this.lblHint.active = false;
    this.btnSure.node.active = true;
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.btnSure.node);
  }
}

/**
 * Adds the entry to the interface by declaration merging; it exists for the type checker and does
 * nothing at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    GENERAL_CHANGE: GeneralChangeView;
  }
}
