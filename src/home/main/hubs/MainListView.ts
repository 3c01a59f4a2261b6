import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { FeatureListView } from "./FeatureListView";

/** The player's territory: what makes the army stronger at home. */
export class MainListView extends FeatureListView {
  protected readonly entries = [
    {
      name: "将印",
      motto: "铸印授将，强化四类武将",
      art: "seal",
      view: ViewConfig.SEAL_VIEW,
      lock: UnLockConfig.JY,
      red: RedDotConfig.PRINT,
    },
    {
      name: "军事",
      motto: "修筑城防，训练兵马",
      art: "military",
      view: ViewConfig.MILITARY_VIEW,
      lock: UnLockConfig.JS,
      red: RedDotConfig.MILITARY,
    },
    {
      name: "宝物",
      motto: "鉴赏奇珍，合成升星",
      art: "treasure",
      view: ViewConfig.TREASURE_MENU,
      lock: UnLockConfig.BW,
      red: RedDotConfig.TREASURE,
    },
    {
      name: "天赋",
      motto: "领悟天赋，研习战法",
      art: "talent",
      view: ViewConfig.TALENT,
      lock: UnLockConfig.TALENT,
      red: RedDotConfig.TALENT,
    },
  ];
}
