/*
 * Fills one row of the bonus list with a camp's banner and name, and passes each of its bonuses to
 * the child at the same index.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getGeneralCity } from "@/foundation/text/QualityArt";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GENERAL_ART } from "../cells/GeneralCard";
import type { TeamBuffRow } from "../rows";
import { HomeBuffItem } from "./HomeBuffItem";

/** A camp with its bonuses. */
export class TeamBuffItem extends ListItem {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblCamp!: Label;
  @BindView() private bonuses!: Node;

  /** Fills the row. */
  updateData(home: number, rows: TeamBuffRow[]) {
    this.imgBanner.picture = `${GENERAL_ART}/banner_${home}`;
    this.lblCamp.text = `【${getGeneralCity(home)}国阵营】`;
    // The number of children sets the limit: a bonus without a child is skipped, and a child
    // without a bonus keeps its state, since nothing here hides it.
    for (const [i, row] of rows.entries())
      this.bonuses.children[i]?.getComponent(HomeBuffItem)?.updateData(row);
  }
}
