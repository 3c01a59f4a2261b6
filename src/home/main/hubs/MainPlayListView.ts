import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { FeatureListView } from "./FeatureListView";

/** What the player is to do, and where he goes out to gather, travel and fight. */
export class MainPlayListView extends FeatureListView {
  protected readonly entries = [
    {
      name: "任务",
      motto: "完成任务，开启活跃宝箱",
      art: "missions",
      view: ViewConfig.MISSION_VIEW,
      lock: UnLockConfig.RCRW,
      red: RedDotConfig.TASK,
    },
    {
      name: "矿区争夺",
      motto: "占领矿脉，采集与掠夺资源",
      art: "mine",
      view: ViewConfig.MINE_VIEW,
      lock: UnLockConfig.KQ,
      red: RedDotConfig.MINE,
    },
    {
      name: "游历九州",
      motto: "寻访各州，偶得奇遇",
      art: "adventure",
      view: ViewConfig.ADVENTURE_VIEW,
      lock: UnLockConfig.LL,
      red: RedDotConfig.MAIN_PLAY_ADVENTURE,
    },
    {
      name: "兵法试炼",
      motto: "研习兵法，闯关夺宝",
      art: "trial",
      view: ViewConfig.TRIAL,
      lock: UnLockConfig.BFSL,
    },
    {
      name: "攻城掠地",
      motto: "夺取他人城池，加官进爵",
      art: "siege",
      view: ViewConfig.CAPTURE,
      lock: UnLockConfig.GCLD,
    },
  ];
}
