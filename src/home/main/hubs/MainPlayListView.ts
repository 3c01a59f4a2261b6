/*
 * Supplies the rows for missions, mines, travel, trials and sieges, while the base class lists and
 * opens them. Their states differ in what they do before data has come: some tell nothing, others
 * show a number at once.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Mission_Type } from "@/home/missions/MissionConst";
import { AdventurePto } from "@/pve/adventure/AdventurePto";
import { MinePto } from "@/pve/mine/MinePto";
import { TrialPto } from "@/pve/trial/TrialPto";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { MissionPto } from "../../missions/MissionPto";
import type { FeatureEntry } from "./FeatureEntry";
import { FeatureListView } from "./FeatureListView";

/** What the player is to do, and where he goes out to gather, travel and fight. */
export class MainPlayListView extends FeatureListView {
  protected readonly entries: FeatureEntry[] = [
    {
      name: "任务",
      motto: "完成任务，开启活跃宝箱",
      art: "missions",
      // Without daily information this shows 0 rather than leaving the state out.
      state: () => ["今日活跃：", `${MissionPto.getInfos(Mission_Type.DAILY_TASK)?.value ?? 0}`],
      view: ViewConfig.MISSION_VIEW,
      lock: UnLockConfig.RCRW,
      red: RedDotConfig.TASK,
    },
    {
      name: "矿区争夺",
      motto: "占领矿脉，采集与掠夺资源",
      art: "mine",
      // The check is on the mine information, not on the number, so no idle miners still shows as
      // "0".
      state: () => MinePto.getMineInfo() && ["空闲矿工：", `${MinePto.getLeftMiner()}`],
      view: ViewConfig.MINE_VIEW,
      lock: UnLockConfig.KQ,
      red: RedDotConfig.MINE,
    },
    {
      name: "游历九州",
      motto: "寻访各州，偶得奇遇",
      art: "adventure",
      // No stamina may also mean that the server has not told yet.
      state: () => (AdventurePto.leftStrength ? ["体力：", `${AdventurePto.leftStrength}`] : undefined),
      view: ViewConfig.ADVENTURE_VIEW,
      lock: UnLockConfig.LL,
      red: RedDotConfig.MAIN_PLAY_ADVENTURE,
    },
    {
      name: "兵法试炼",
      motto: "研习兵法，闯关夺宝",
      art: "trial",
      // Nothing is told before trialInfo has come; with curLevel 7 it reads "7关". The entry names
      // no dot, so its banner gets none to show.
      state: () => TrialPto.trialInfo && ["已通关：", `${TrialPto.trialInfo.curLevel}关`],
      view: ViewConfig.TRIAL,
      lock: UnLockConfig.BFSL,
    },
    {
      name: "攻城掠地",
      motto: "夺取他人城池，加官进爵",
      art: "siege",
      // Reads winCnt without a check, so it relies on getPvpInfo giving an object whenever the row
      // is filled. A day without wins shows "0".
      state: () => ["今日胜场：", `${PvpPto.getPvpInfo().winCnt}`],
      view: ViewConfig.CAPTURE,
      lock: UnLockConfig.GCLD,
    },
  ];
}
