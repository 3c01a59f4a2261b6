/*
 * Supplies the rows for seals, military, treasures and talents, while the base class lists and
 * opens them. Each row reads its figure from the feature's own data when it is filled, so nothing
 * is copied here that could grow old.
 */
import { JiangyinPto } from "@/equipment/seals/JiangyinPto";
import { TreasureMainPto } from "@/equipment/treasures/TreasureMainPto";
import { TalentPotentialPto } from "@/forge/talent/TalentPotentialPto";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BuildingPto } from "@/military/BuildingPto";
import type { FeatureEntry } from "./FeatureEntry";
import { FeatureListView } from "./FeatureListView";

/** The player's territory: what makes the army stronger at home. */
export class MainListView extends FeatureListView {
  /**
   * The order here is the order of the rows.
   */
  protected readonly entries: FeatureEntry[] = [
    {
      name: "将印",
      motto: "铸印授将，强化四类武将",
      art: "seal",
      // A function, not a value: with a total level of 12 the row gets the caption and "12级", and
      // after a rise the next filling gets the new level.
      state: () => ["总等级：", `${JiangyinPto.totalLevel}级`],
      view: ViewConfig.SEAL_VIEW,
      lock: UnLockConfig.JY,
      red: RedDotConfig.PRINT,
    },
    {
      name: "军事",
      motto: "修筑城防，训练兵马",
      art: "military",
      state: () => ["中军大营：", `${BuildingPto.baseCampLv}级`],
      view: ViewConfig.MILITARY_VIEW,
      lock: UnLockConfig.JS,
      red: RedDotConfig.MILITARY,
    },
    {
      name: "宝物",
      motto: "鉴赏奇珍，合成升星",
      art: "treasure",
      state: () => ["已拥有：", `${TreasureMainPto.treasureList.length}件`],
      view: ViewConfig.TREASURE_MENU,
      lock: UnLockConfig.BW,
      red: RedDotConfig.TREASURE,
    },
    {
      name: "天赋",
      motto: "领悟天赋，研习战法",
      art: "talent",
      // Until warTalentInfo is there, the missing value itself is handed on and the row has no
      // state to tell. With grade 3 it reads "第3层".
      state: () =>
        TalentPotentialPto.warTalentInfo && ["当前：", `第${TalentPotentialPto.warTalentInfo.grade}层`],
      view: ViewConfig.TALENT,
      lock: UnLockConfig.TALENT,
      red: RedDotConfig.TALENT,
    },
  ];
}
