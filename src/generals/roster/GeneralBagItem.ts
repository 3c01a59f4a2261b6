import type { Node } from "@/engine/Node";
import { isRedDot } from "@/foundation/service/light";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralCell } from "../cells/GeneralCell";
import { GeneralPto } from "../GeneralPto";

/** A general in the roster, owned or not. */
export class GeneralBagItem extends GeneralCell {
  @BindView() private inTeam!: Node;
  @BindView() private red!: Node;

  /** Fills the cell. */
  updateData(gTmpId: number) {
    const own = GeneralPto.getGeneralInfoByTmpId(gTmpId);
    const home = GeneralPto.getGenTable(gTmpId)?.home ?? 0;
    this.showGeneral(gTmpId, own?.star);
    this.inTeam.active = GeneralPto.isInTeam(gTmpId);
    this.red.active = !!own && isRedDot(GeneralPto.getGeneralBagKey(home, own.gid));
  }
}
