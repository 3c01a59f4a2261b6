/*
 * Supplies five rows of plain data to the list class it extends, in the same form as
 * `MainListView`: texts, picture, view and unlock entry, and for some of them a red dot.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { FeatureListView } from "./FeatureListView";

const ICONS = "ui/main/atlas/main";

/** What the player is to do, and where he goes out to gather, travel and fight. */
export class MainPlayListView extends FeatureListView {
  /**
   * The last two rows name no red dot, so `red` is `undefined` there, and code that reads the rows
   * must allow for it. The type of the list follows from these literals.
   */
  protected readonly entries = [
    {
      name: "任务",
      desc: "完成任务，开启活跃宝箱",
      picture: `${ICONS}/icon_mission`,
      view: ViewConfig.MISSION_VIEW,
      lock: UnLockConfig.RCRW,
      red: RedDotConfig.TASK,
    },
    {
      name: "矿区争夺",
      desc: "占领矿脉，采集与掠夺资源",
      picture: `${ICONS}/icon_mine`,
      view: ViewConfig.MINE_VIEW,
      lock: UnLockConfig.KQ,
      red: RedDotConfig.MINE,
    },
    {
      name: "游历九州",
      desc: "寻访各州，偶得奇遇",
      picture: `${ICONS}/icon_map`,
      view: ViewConfig.ADVENTURE_VIEW,
      lock: UnLockConfig.LL,
      red: RedDotConfig.MAIN_PLAY_ADVENTURE,
    },
    {
      name: "兵法试炼",
      desc: "研习兵法，闯关夺宝",
      picture: `${ICONS}/icon_trial`,
      view: ViewConfig.TRIAL,
      lock: UnLockConfig.BFSL,
    },
    {
      name: "攻城掠地",
      desc: "夺取他人城池，加官进爵",
      picture: `${ICONS}/icon_siege`,
      view: ViewConfig.CAPTURE,
      lock: UnLockConfig.GCLD,
    },
  ];
}
