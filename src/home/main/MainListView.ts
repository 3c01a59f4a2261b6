/*
 * Supplies four rows of plain data to the list class it extends and adds no behaviour of its own.
 * A row ties its texts and picture to the view, the unlock entry and the red dot that go with it.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { FeatureListView } from "./FeatureListView";

const ICONS = "ui/main/atlas/main";

/** The player's territory: what makes the army stronger at home. */
export class MainListView extends FeatureListView {
  /**
   * As a field of the subclass this is filled only after the base constructor has returned, so
   * code in that constructor can't read it yet.
   */
  protected readonly entries = [
    {
      name: "将印",
      desc: "铸印授将，强化四类武将",
      picture: `${ICONS}/icon_seal`,
      view: ViewConfig.SEAL_VIEW,
      lock: UnLockConfig.JY,
      red: RedDotConfig.PRINT,
    },
    {
      name: "军事",
      desc: "修筑城防，训练兵马",
      picture: `${ICONS}/icon_military`,
      view: ViewConfig.MILITARY_VIEW,
      lock: UnLockConfig.JS,
      red: RedDotConfig.MILITARY,
    },
    {
      name: "宝物",
      desc: "鉴赏奇珍，合成升星",
      picture: `${ICONS}/icon_treasure`,
      view: ViewConfig.TREASURE_MENU,
      lock: UnLockConfig.BW,
      red: RedDotConfig.TREASURE,
    },
    {
      name: "天赋",
      desc: "领悟天赋，研习战法",
      picture: `${ICONS}/icon_talent`,
      view: ViewConfig.TALENT,
      lock: UnLockConfig.TALENT,
      red: RedDotConfig.TALENT,
    },
  ];
}
