import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { tableIds } from "@/foundation/service/tables";
import { BindView } from "@/foundation/view/ViewDecorator";
import { LordPto } from "@/home/lord/LordPto";
import { lordRow } from "@/home/lord/lordRank";
import { Mission_Type } from "./MissionConst";
import { MissionPage } from "./MissionPage";
import { MissionPto } from "./MissionPto";

/** Steps of the main line that are shown at once, the present one included. */
const STEPS = 8;

/** What the meter above the missions shows. */
interface Road {
  icon: string;
  name: string;
  /** Words on the bar. */
  words: string;
  done: number;
  all: number;
}

/** Missions that are done once: the main line with the next steps, or what the next rank as a lord asks for. */
export class MissionMainTaskView extends MissionPage {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblMeter!: Label;
  @BindView(Label) private lblDone!: Label;
  @BindView(ProgressBar) private bar!: ProgressBar;
  @BindView(Label) private lblBar!: Label;

  protected override kind = Mission_Type.MAIN_TASK;

  protected override missionsToShow(): string[] {
    if (this.kind !== Mission_Type.MAIN_TASK) return super.missionsToShow();
    const steps = Array.from({ length: STEPS }, (_, i) => MissionPto.getMainTaskTabel(MissionPto.mainId + i));
    return steps.flatMap((step) => step?.mid ?? []);
  }

  protected override refresh() {
    super.refresh();
    const { icon, name, words, done, all } = this.kind === Mission_Type.MAIN_TASK ? mainLine() : nextRank();
    this.icon.loadSpriteFrame(icon);
    this.lblMeter.text = name;
    this.lblDone.text = String(done);
    this.bar.progress = done / all;
    this.lblBar.text = words;
  }
}

function mainLine(): Road {
  const all = tableIds(TableConfig.INFO_MAIN_MISSION_CONFIG).length;
  const done = Math.max(0, MissionPto.mainId - 1);
  return { icon: "common/atlas/icon/icon_flag", name: "主线", words: `${done}/${all}`, done, all };
}

function nextRank(): Road {
  const { missions = [] } = lordRow(LordPto.info.lv) ?? {};
  const next = lordRow(LordPto.info.lv + 1);
  const done = missions.filter(MissionPto.isDone).length;
  const words = next ? `晋升${next.name}：${done}/${missions.length}` : "已是最高官职";
  return { icon: "common/atlas/icon/icon_lord", name: "成就", words, done, all: missions.length };
}
