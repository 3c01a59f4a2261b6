import { node, use } from "@/engine/layout";
import { MAP_SIZE } from "../map/MapConst";
import { BattleObjectLayer } from "./BattleObjectLayer";
import { BattleFloatTipsLayer } from "./floats/BattleFloatTipsLayer";

const MAP = { ...MAP_SIZE, anchorX: 0, anchorY: 0 };

/** The layers of the map, which share one origin: effects under the fighters, the fighters, effects over them, numbers. */
export const fightLayer = () =>
  node(
    "fightLayer",
    { ...MAP, x: -MAP_SIZE.width / 2 },
    node("bottomEffectLayer", MAP),
    node("objectLayer", MAP, use(BattleObjectLayer)),
    node("topEffectLayer", MAP),
    node("floatLayer", MAP, use(BattleFloatTipsLayer)),
  );
