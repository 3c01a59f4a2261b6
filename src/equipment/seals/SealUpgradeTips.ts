/*
 * Shows a popup that compares the current step of the seal track with the one after it. `initView`
 * stores the seal's id and draws at once; `PRINT_UPDATE` draws again through the same `show`. The
 * step comes from `JiangyinPto`, the seal's own bonuses from its table row, and the shared ones
 * from `stepProps`. Both comparisons go through `compare`, which fills a rack line by line.
 */
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { follow } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { Growth } from "@/foundation/widget/Growth";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { JiangyinPto } from "./JiangyinPto";
import type { Bonus } from "./rows";
import { stepProps } from "./track";

/** What the next step brings: for the chosen seal, and for all of them. */
export class SealUpgradeTips extends Popup {
  @BindView(SpriteExtends) private imgSeal!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblStep!: Label;
  @BindView(CellRack) private own!: CellRack;
  @BindView(CellRack) private common!: CellRack;

  private sealId = "";

  override onEnable() {
    follow(this, this.show, EventConfig.PRINT_UPDATE);
  }

  override initView(entry: ViewInfo, params: { sealId: string }) {
    super.initView(entry, params);
    this.sealId = params.sealId;
    this.show();
  }

  private show() {
    const row = JiangyinPto.getPrintTabel(this.sealId);
    if (!row) return;
    // Until the state has arrived, the dialog counts as step 1 and shows 1阶 → 2阶.
    const step = JiangyinPto.jiangyinDevInfo?.step ?? 1;
    this.imgSeal.src = UrlConfig.getItemIcon(row.icon);
    this.lblName.text = row.name;
    this.lblStep.text = `${step}阶 → ${step + 1}阶`;
    // A seal without bonuses of its own hides the rack together with its title.
    this.own.node.active = this.node.seek("ownTitle")!.active = row.specialAttr !== undefined;
    compare(this.own, row.specialAttr?.[step], row.specialAttr?.[step + 1]);
    compare(this.common, stepProps(step)?.specialAttr, stepProps(step + 1)?.specialAttr);
  }
}

/**
 * Walks the bonuses of the current step and pairs each with the next step's by position, so both
 * lists must hold the same attributes in the same order. A step without bonuses arrives as
 * undefined, which the defaults turn into an empty list; the growth then gets no next value.
 */
function compare(rack: CellRack, now: Bonus[] = [], next: Bonus[] = []) {
  rack.show(
    known(now, (bonus) => Object.keys(bonus)[0]),
    (line, bonus, i) => {
      const [[key, value]] = Object.entries(bonus);
      const written = (amount: number) => JiangyinPto.getSpAttrDesc(key, amount, false);
      line
        .getComponent(Growth)
        ?.show(written(value), next[i] && written(next[i][key]), JiangyinPto.getSpAttrName(key));
    },
  );
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    SEAL_STAGE_UPGRADE_TIPS: SealUpgradeTips;
  }
}
