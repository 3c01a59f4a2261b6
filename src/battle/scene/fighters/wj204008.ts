/*
 * Turns the "qixingdeng" action into lamps on a circle around the fighter. A number above zero
 * lights the lamp of that place; otherwise all lamps go out, as they do when he dies. Lit lamps
 * wait in one list until they go back to the pool together.
 */
import { numbersIn } from "@/battle/scene/commands/readRecord";
import { NodePool } from "@/engine/NodePool";
import { General } from "../../map/General";
import { MapUtil } from "../../map/MapUtil";
import { BattleEffectManager } from "../effects/BattleEffectManager";
import { Effect } from "../effects/Effect";

const LAMPS = 5;
const CIRCLE = 60;

/** Zhuge Liang, around whom the lamps of the Seven Stars are lit one by one. */
export class wj204008 extends General {
  private readonly pool = new NodePool(LAMPS);
  private readonly lamps: Effect[] = [];

  override handleSpecAction(key: string, args: string) {
    if (key !== "qixingdeng") return;
    const [lamp] = numbersIn(args);
    if (lamp > 0) this.light(lamp);
    else this.putOut();
  }

  override onDestroy() {
    this.pool.clear();
  }

  protected override onDie() {
    super.onDie();
    this.putOut();
  }

  private light(place: number) {
    const prefab = BattleEffectManager.ins.getEffectPrefab("tx_jn_buff_qxd");
    if (!prefab) return;
    const lamp = Effect.take(this.pool, prefab);
    // Places count from 1 and lie 72 degrees apart: place 1 is at 0, place 3 at 144.
    lamp.node.position = MapUtil.getForwardPos({ x: 0, y: 0 }, (360 * (place - 1)) / LAMPS, CIRCLE);
    lamp.play(this.actionNode);
    this.lamps.push(lamp);
  }

  private putOut() {
    // Emptying the list here keeps a later call from giving a lamp back twice.
    for (const lamp of this.lamps.splice(0)) lamp.giveBack(this.pool);
  }
}
