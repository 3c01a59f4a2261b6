import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { MatchTopRow } from "../protocol";
import { MatchStandard } from "./MatchStandard";

/** The standard of one of the three best. */
export class PvpMatchTopPlayer extends MatchStandard {
  @BindView(SpriteExtends) private bgFrame!: SpriteExtends;

  /** Shows one of them. */
  updateData(row: MatchTopRow) {
    this.showPlayer(row);
    this.bgFrame.loadSpriteFrame(`g_qxzb_rank0${row.rank}`, UrlConfig.MATCH_ATLAS);
  }
}
