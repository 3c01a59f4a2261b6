import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralTables } from "@/generals/GeneralTables";
import { type LordRow, lordRow } from "./lordRank";

/** What a rank adds to the attributes: name and share. */
const bonusesOf = ({ buffs }: LordRow) =>
  Object.entries(buffs).map(([buff, value]) => ({
    name: GeneralTables.getBuffDescTabel(buff)?.name ?? "",
    share: `${value / 100}%`,
  }));

/** A rank as a lord beside the next one, with what each adds to the attributes. */
export class RankPanel extends BaseComponent {
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblNextTitle!: Label;
  @BindView(Label) private lblNextLevel!: Label;
  /** A line for each attribute: its name, its share now, its share at the next rank. */
  @BindView() private bonuses!: Node;

  show(lordLv: number) {
    const rank = lordRow(lordLv);
    const next = lordRow(lordLv + 1);
    if (!rank) return;
    this.lblTitle.text = rank.name;
    this.lblLevel.text = `等级：${rank.maxLv}`;
    this.lblNextTitle.text = next?.name ?? "MAX";
    this.lblNextLevel.text = next ? `等级：${next.maxLv}` : "MAX";
    const now = bonusesOf(rank);
    const then = next ? bonusesOf(next) : [];
    this.bonuses.children.forEach((line, place) => {
      const bonus = now[place];
      line.active = bonus !== undefined;
      line.find("arrow")!.active = then[place] !== undefined;
      const texts = [bonus?.name, bonus?.share, then[place]?.share];
      line.getComponentsInChildren(Label).forEach((label, i) => {
        label.text = texts[i] ?? "";
      });
    });
  }
}
