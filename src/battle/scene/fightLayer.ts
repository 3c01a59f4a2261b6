import { node, use } from "@/engine/layout";
import { MAP_SIZE } from "../map/MapConst";
import { BattleObjectLayer } from "./BattleObjectLayer";
import { BattleFloatTipsLayer } from "./floats/BattleFloatTipsLayer";

/** The map's lower left corner from the centre of the screen, and of the picture of the ground. */
export const MAP_ORIGIN = { x: -330, y: -490 } as const;

const MAP = { ...MAP_SIZE, anchorX: 0, anchorY: 0 };

/** The layers of the map, which share one origin: effects under the fighters, the fighters, effects over them, numbers. */
export const fightLayer = () =>
  node(
    "fightLayer",
    { ...MAP, ...MAP_ORIGIN },
    node("bottomEffectLayer", MAP),
    node("objectLayer", MAP, use(BattleObjectLayer)),
    node("topEffectLayer", MAP),
    node("floatLayer", MAP, use(BattleFloatTipsLayer)),
  );
