/*
 * Shows the result of a star-up from two records of the same general: the card, the name, the
 * stars of both and a line for each gain. `starGains` compares the records and leaves out whatever
 * reads the same in both, so the number of lines varies and the window's height is set from it
 * last.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillChildren } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { Growth } from "@/foundation/widget/Growth";
import { StarRow } from "@/foundation/widget/StarRow";
import { GeneralCard } from "../cells/GeneralCard";
import { GeneralTables } from "../GeneralTables";
import type { GeneralRecord } from "../protocol";
import { starGains } from "./starGains";

/** A general before and after its new star. */
export interface StarUpParams {
  gid: string;
  oldInfo: GeneralRecord;
  newInfo: GeneralRecord;
}

/** Height of the window without its lines. */
const HEAD = 390;
/** Height of each line. */
const LINE = 48;

/** Celebrates a general's new star and tells what it has brought. */
export class StarUpEndView extends ResultWindow {
  @BindView(GeneralCard) private card!: GeneralCard;
  @BindView(Label) private lblName!: Label;
  @BindView(StarRow) private starsBefore!: StarRow;
  @BindView(StarRow) private starsAfter!: StarRow;
  @BindView() private gains!: Node;

  override initView(entry: ViewInfo, params: StarUpParams) {
    super.initView(entry, params);
    const { oldInfo, newInfo } = params;
    const gains = starGains(oldInfo, newInfo);
    this.card.show(newInfo.gTmpId);
    // `||` is needed here, since a general without a name of the player's own has "", which `??`
    // would keep. The table's name then takes its place.
    this.lblName.text = newInfo.name || (GeneralTables.getGenTable(newInfo.gTmpId)?.name ?? "");
    this.starsBefore.show(oldInfo.star);
    this.starsAfter.show(newInfo.star);
    fillChildren(this.gains, Growth, knownBy(gains, "name"), (line, { before, after, name }) =>
      line.show(before, after, name),
    );
    // Three gains make 390 + 48 * 3 = 534; with none the window is 390 high.
    this.node.height = HEAD + LINE * gains.length;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    STAR_UP_WIN: StarUpEndView;
  }
}
