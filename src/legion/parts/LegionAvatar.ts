/*
 * Draws one banner as a cell of BannerPicker's list and shows or hides its mark as the choice
 * changes; the chosen name itself is kept by the picker, not here.
 */
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { showBanner } from "./habits";

/** A banner to choose. */
export class LegionAvatar extends ListItem {
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView() private chosen!: Node;

  /** Shows the banner of this picture name. */
  updateData(icon: string) {
    showBanner(this.imgBanner, icon);
  }

  override itemChoose(chosen: boolean) {
    this.chosen.active = chosen;
  }
}
