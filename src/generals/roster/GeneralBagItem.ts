/*
 * Fills one roster cell from a template id, combining the table's row with the player's own record
 * if there is one.
 */
import type { Node } from "@/engine/Node";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralCell } from "../cells/GeneralCell";
import { GeneralDots } from "../GeneralDots";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";

/** A general in the roster, owned or not. */
export class GeneralBagItem extends GeneralCell {
  @BindView() private inTeam!: Node;
  @BindView() private red!: Node;

  /** Fills the cell. */
  updateData(gTmpId: number) {
    const own = GeneralPto.getGeneralInfoByTmpId(gTmpId);
    const home = GeneralTables.getGenTable(gTmpId)?.home ?? 0;
    this.showGeneral(gTmpId, own?.star);
    this.inTeam.active = GeneralPto.isInTeam(gTmpId);
    // The dot's key needs the record's `gid`, so a general not yet owned gets no key, just as it
    // gets no star above.
    showDot(this.red, own ? GeneralDots.getGeneralBagKey(home, own.gid) : undefined);
  }
}
