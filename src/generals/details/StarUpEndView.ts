import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { Growth } from "@/foundation/widget/Growth";
import { StarRow } from "@/foundation/widget/StarRow";
import { GeneralCard } from "../cells/GeneralCard";
import { GeneralPto } from "../GeneralPto";
import type { GeneralRecord } from "../protocol";
import { starGains } from "./starGains";

/** A general before and after its new star. */
export interface StarUpParams {
  gid: string;
  oldInfo: GeneralRecord;
  newInfo: GeneralRecord;
}

/** Height of the window without its lines, and of each line. */
const [HEAD, LINE] = [390, 48];

/** Celebrates a general's new star and tells what it has brought. */
export class StarUpEndView extends BaseView {
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(GeneralCard) private card!: GeneralCard;
  @BindView(Label) private lblName!: Label;
  @BindView(StarRow) private starsBefore!: StarRow;
  @BindView(StarRow) private starsAfter!: StarRow;
  @BindView() private gains!: Node;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, params: StarUpParams) {
    super.initView(entry, params);
    const { oldInfo, newInfo } = params;
    const gains = starGains(oldInfo, newInfo);
    this.card.show(newInfo.gTmpId);
    this.lblName.text = newInfo.name || (GeneralPto.getGenTable(newInfo.gTmpId)?.name ?? "");
    this.starsBefore.show(oldInfo.star);
    this.starsAfter.show(newInfo.star);
    this.gains.children.forEach((line, i) => {
      line.active = i < gains.length;
      if (line.active) line.getComponent(Growth)?.show(gains[i].before, gains[i].after, gains[i].name);
    });
    this.node.height = HEAD + LINE * gains.length;
  }
}
