import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { hear, writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { showStars } from "@/foundation/widget/StarRow";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralRecord } from "../protocol";

/** Name and stars at the foot of a general's tablet. */
export class GeneralNameItem extends ListItem {
  @BindView(SpriteExtends) private board!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView() private stars!: Node;

  private gid = "";
  private fightType = 0;
  private isOwn = true;

  /** Shows the general in this place of a team; a free place has no name. The player's own follows the team. */
  updateData(general: GeneralRecord | undefined, fightType: number, isOwn = true) {
    this.isOwn = isOwn;
    this.gid = general?.gid ?? "";
    this.fightType = fightType;
    const row = GeneralTables.getGenTable(general?.gTmpId ?? 0);
    const isThere = this.gid !== "" && row !== undefined;
    for (const { node } of [this.board, this.lblName]) node.active = isThere;
    this.stars.active = isThere;
    if (!isThere || !general) return;
    this.board.picture = `${KIT}/tablet_board_${row.quality}`;
    writeName(this.lblName, general.name || row.name, row.quality);
    showStars(this.stars, general.star);
  }

  override onEnable() {
    hear(this, this.onTeamChange, EventConfig.GENERAL_UPDATE);
    hear(this, this.onStarUp, EventConfig.GENERAL_STAR_UP);
    this.onTeamChange();
  }

  private onTeamChange() {
    const slot = GeneralPto.teamGenerals[this.fightType - 1];
    // The roster knows the stars better than the team does.
    if (this.isOwn && slot) this.updateData(GeneralPto.getGeneralInfoById(slot.gid) ?? slot, this.fightType);
  }

  private onStarUp({ gid, star }: GeneralRecord) {
    if (this.isOwn && gid === this.gid) showStars(this.stars, star);
  }
}
