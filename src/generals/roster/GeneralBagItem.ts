import type { Node } from "@/engine/Node";
import { isRedDot } from "@/foundation/service/light";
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
    this.red.active = !!own && isRedDot(GeneralDots.getGeneralBagKey(home, own.gid));
  }
}
