// A map without a server, for tests and measurements: whoever uses it plays the battle server by hand.
import { engine } from "@/engine/Engine";
import { build, prefab } from "@/engine/layout";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { BattleCmd } from "../BattleConst";
import { BattleType } from "../BattleType";
import { Replay } from "../flow/Replay";
import { GamePto } from "../GamePto";
import type { CreateRecord } from "../map/commands";
import { FightSide, FightType } from "../map/GameObjConst";
import { buildingLayout, generalLayout, soldierLayout } from "../map/layouts";
import { MAP_SIZE, type WireTile } from "../map/MapConst";
import type { FightSideRecord } from "../protocol";
import { SfightUserPto } from "../room/SfightUserPto";
import { BattleFactory } from "./BattleFactory";
import { BattleObjectLayer } from "./BattleObjectLayer";
import { BattleEffectManager } from "./effects/BattleEffectManager";
import { Effect } from "./effects/Effect";
import { effectPrefabs, recipes } from "./effects/effectPrefabs";
import { fightLayer } from "./fightLayer";
import { BattleFloatTipsLayer } from "./floats/BattleFloatTipsLayer";

type Create = Partial<CreateRecord>;
type Command = keyof typeof EventConfig extends infer Name
  ? Name extends `BATTLE_CMD_${infer Kind}`
    ? Kind
    : never
  : never;

/** The creation record of a general. */
export const general = (id: number, gid: number, pos: WireTile, side = FightSide.SideDefence): Create => ({
  id,
  gid,
  pos,
  side,
  type: FightType.General,
});

/** The creation record of a soldier. */
export const soldier = (id: number, sid: number, pos: WireTile, side = FightSide.SideAttack): Create => ({
  id,
  sid,
  pos,
  side,
  type: FightType.Solder,
});

/** The creation record of a building. */
export const building = (id: number, tmpId: number, pos: WireTile, more: Create = {}): Create => ({
  id,
  bid: id,
  tmpId,
  pos,
  side: FightSide.SideDefence,
  type: FightType.Building,
  ...more,
});

/** Replays one record. */
export const send = (command: Command, record: object) =>
  EventManager.Instance.emit(EventConfig[`BATTLE_CMD_${command}`], record);

/** Builds a map with this scene in the engine's scene, with these effects at hand or all. */
export function stageFight(
  scene: Create[],
  type = BattleType.PvEUnify,
  effects = Object.keys(recipes),
): BattleObjectLayer {
  BattleFactory.ins.prefabMap = {
    building: prefab(buildingLayout),
    general: prefab(generalLayout),
    soldier: prefab(soldierLayout),
  };
  const root = engine.scene.addChild(build(fightLayer()));
  root.y = -MAP_SIZE.height / 2;
  BattleEffectManager.ins.initBattle(type, root.find("bottomEffectLayer")!, root.find("topEffectLayer")!);
  BattleEffectManager.ins.addEffectPrefabs(effectPrefabs(effects));
  BattleFloatTipsLayer.ins!.init(type);
  SfightUserPto.rpc_client_sfight_user_init_fight(JSON.stringify({ 3: scene }), 10);
  BattleObjectLayer.ins!.initBattle(type);
  return BattleObjectLayer.ins!;
}

/** What the fight's controller does at every engine frame. */
export function beat() {
  GlobalSchedule.Instance.update(1 / 60);
  BattleObjectLayer.ins?.battleHeartbeat(1 / 60);
  BattleEffectManager.ins.battleHeartbeat(1 / 60);
}

/** Lets so many seconds of the fight pass. */
export function pass(seconds: number) {
  for (let step = 0; step < Math.round(seconds * 60); step++) {
    beat();
    engine.step(1 / 60);
  }
}

/** Takes the map away, as leaving the battle does. */
export function leaveFight() {
  const layer = BattleObjectLayer.ins;
  layer?.onExitBattle();
  BattleEffectManager.ins.onExitBattle();
  layer?.node.parent?.destroy();
  engine.step(1 / 60);
}

/** How many effects of this name play now. */
export const showing = (name: string) =>
  engine.scene.getComponentsInChildren(Effect).filter(({ recipe }) => recipe === recipes[name]).length;

/** A whole fight as its two servers send it. */
export interface Recording {
  attack: FightSideRecord;
  defence: FightSideRecord;
  /** The commands of the first scene, then those of each frame. */
  frames: Partial<Record<BattleCmd, object[]>>[];
}

/** Receives a fight up to its first scene; answers the creation records of that. */
export function receive({ attack, defence, frames }: Recording): Create[] {
  GamePto.rpc_client_send_fight_info(BattleType.PvEUnify, 1, "", attack, defence, { url: "" });
  return frames[0][BattleCmd.Create] ?? [];
}

/** Replays a received fight on the staged map, and calls `step` in place of the engine's frames. */
export function replay({ frames }: Recording, step = () => pass(1 / 60)) {
  const layer = BattleObjectLayer.ins!;
  const audience = { hasSpeedUp: false, setTimeScale() {}, changeChaseFrame() {} };
  const player = new Replay(10, audience, () => layer.onBattleStart());
  player.serverEnded = true;
  for (const [number, commands] of frames.entries()) {
    const { [BattleCmd.Create]: _staged, ...rest } = commands;
    SfightUserPto.rpc_client_sfight_user_frame(number, JSON.stringify(number ? commands : rest));
  }
  while (!player.battleEnd) {
    player.step();
    step();
  }
}
