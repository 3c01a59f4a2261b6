/*
 * Adds up the attributes of the tactics of one fight type and lists the levels of its suit.
 * `initView` stores the fight type and draws; the three tactic events draw again through the same
 * `show`. The sums come from `tacticAttrs`, the ladder from `allSuits`, and `suitLevel` tells
 * which rung is reached.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { getFightName } from "@/foundation/text/QualityArt";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { LadderItem } from "./LadderItem";
import { allSuits, sortedTactics, suitLevel, tacticAttrs } from "./rules";
import { ZhanfaPto } from "./ZhanfaPto";

/** What all tactics of a fight type give together, and the levels of its suit. */
export class WarArrtView extends Popup {
  @BindView(Label) private lblTotal!: Label;
  @BindView() private attNode!: Node;
  @BindView(List) private list!: List;

  private fightType = 1;

  override onEnable() {
    const { ZHANFA_LIST, ZHANFA_UPDATE, ZHANFA_SUIT_UPDATE } = EventConfig;
    follow(this, this.show, ZHANFA_LIST, ZHANFA_UPDATE, ZHANFA_SUIT_UPDATE);
  }

  override initView(entry: ViewInfo, fightType: number) {
    super.initView(entry, fightType);
    this.fightType = fightType;
    this.show();
  }

  private show() {
    const { fightType } = this;
    this.bg.setTitle(`${getFightName(fightType)}将战法`);
    this.lblTotal.text = `战法总等级 ${ZhanfaPto.getSuitLv(fightType) ?? 0}`;
    // Tactics that share an attribute end in one entry: 10 and 15 of the same key become 25. The
    // map keeps the order in which keys are first met, and that order picks the cells.
    const sums = new Map<string, number>();
    for (const { key, value } of sortedTactics(fightType).flatMap(tacticAttrs))
      sums.set(key, (sums.get(key) ?? 0) + value);
    // A sum beyond the last child of `attNode` finds no cell and is skipped.
    [...sums].forEach(([key, sum], i) => {
      this.attNode.children[i]
        ?.getComponent(AttItem)
        ?.updateData({ name: attrName(key), num: attrValueText(key, sum) });
    });
    const rungs = allSuits().map(([level, { desc, condition }]) => ({
      level,
      effect: desc[fightType],
      condition: `战法总等级达到${condition[fightType]}`,
    }));
    // `LadderItem.fill` scrolls to the reached level when the list was still empty, so a later
    // update does not scroll again.
    LadderItem.fill(this.list, rungs, suitLevel(fightType));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WAR_ARRT: WarArrtView;
  }
}
