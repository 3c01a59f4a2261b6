import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { ResLoader } from "@/foundation/service/ResLoader";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { FightType } from "../map/GameObjConst";

const FILES = {
  [FightType.Building]: "building",
  [FightType.General]: "general",
  [FightType.Solder]: "soldier",
};

/** Keeps the three layouts of fighters and builds their nodes. */
export class BattleFactory {
  /** The one factory of the run. */
  static readonly ins = new BattleFactory();

  /** The layouts, by the names of their files. */
  prefabMap: Record<string, Prefab | undefined> = {};

  /** Fetches the layouts; settles also when that fails, and may be called again. */
  init(): Promise<void> {
    return new Promise((done) =>
      ResLoader.loadDir(null, UrlConfig.FIGHT_OBJ_PREFAB_PATH, "prefab", (error, prefabs?) => {
        if (error) console.error("[battle] the fighters cannot be loaded:", error);
        this.prefabMap = prefabs ?? this.prefabMap;
        done();
      }),
    );
  }

  /** The node of a building. */
  getBuildingsNode() {
    return this.create(FightType.Building);
  }

  /** The node of a general. */
  getGeneralNode() {
    return this.create(FightType.General);
  }

  /** The node of a soldier. */
  getSoldierNode() {
    return this.create(FightType.Solder);
  }

  private create(type: FightType): Node {
    const prefab = this.prefabMap[FILES[type]];
    if (!prefab) throw new Error(`the layout of a ${FILES[type]} is not loaded`);
    return prefab.create();
  }
}
