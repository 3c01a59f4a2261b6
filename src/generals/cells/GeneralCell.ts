import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { onPaper } from "@/foundation/kit/colors";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { StarRow } from "@/foundation/widget/StarRow";
import { GeneralTables } from "../GeneralTables";
import { GeneralCard } from "./GeneralCard";

/** Base of the cells in lists of generals: card, stars and name. */
export abstract class GeneralCell extends ListItem {
  @BindView(GeneralCard) private card!: GeneralCard;
  @BindView(Label) private lblName!: Label;
  @BindView() private starGround!: Node;
  @BindView(StarRow) private stars!: StarRow;

  /** Shows a general with so many stars; without a number, as one that the player does not have. */
  protected showGeneral(gTmpId: number, star: number | undefined) {
    this.card.show(gTmpId, star === undefined);
    this.lblName.text = GeneralTables.getGenTable(gTmpId)?.name ?? "";
    this.lblName.color = star === undefined ? onPaper.minor : onPaper.title;
    this.starGround.active = !!star;
    this.stars.show(star ?? 0);
  }
}
