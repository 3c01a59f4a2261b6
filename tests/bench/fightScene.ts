import { FightSide } from "@/battle/map/GameObjConst";
import { beat, send, soldier, stageFight } from "@/battle/scene/testing";
import { fetchArt, loadArtist } from "@/engine/assets/artist";
import { engine } from "@/engine/Engine";
import { TableManager } from "@/foundation/service/TableManager";
import { GameConst } from "@/startup/config/GameConst";
import info_battle_misc from "../../assets/data/info_battle_misc.json";
import info_buffs from "../../assets/data/info_buffs.json";
import info_character from "../../assets/data/info_character.json";
import { runScene } from "./page";

// 200 soldiers with bars. 160 run from tile to tile, the others strike once a second, each blow with a flash, a spark and
// a number, and 30 carry a status. That keeps some 40 effects and 48 numbers on the map.
const FIGHTERS = 200;
export const STRIKERS = 40;
export const CARRIERS = 30;
/** Engine frames of a step from tile to tile. */
export const STEP = 24;
/** Engine frames between two blows. */
export const BLOW = 60;
/** Engine frames from a swing to its spark. */
export const SWING = 11;

export const fighters = Array.from({ length: FIGHTERS }, (_, index) => index);
export const tileOf = (index: number, steps = 0): [number, number] => [
  index % 20,
  3 * Math.floor(index / 20) + (steps % 2),
];
/** The server's frames come ten times a second, and each brings its share of the orders. */
export const isDue = (index: number, frame: number, every: number) => (frame + 6 * index) % every === 0;
export const victimOf = (index: number) => index + STRIKERS;

/** Begins the fight; answers what makes its next frame. */
export async function showFight(): Promise<() => void> {
  // Players' builds write no battle log.
  GameConst.setUpAppConfig({ internalDebug: false });
  Object.assign(TableManager.Instance.list, { info_battle_misc, info_buffs, info_character });
  await loadArtist();
  await fetchArt("battle/effect");
  await engine.start(document.body);
  const nextFrame = runScene();
  engine.onStep(beat);
  stageFight(
    fighters.map((index) =>
      soldier(index + 1, 107, tileOf(index), index % 2 ? FightSide.SideAttack : FightSide.SideDefence),
    ),
  );
  for (const index of fighters) {
    const id = index + 1;
    send("ATTR_CHANGE", { id, prop: { hp: 1000, moveSpeed: 60 / STEP } });
    send("HP_UPDATE", { id, hp: 900 });
    if (index < CARRIERS) send("ADD_STATUS", { id, to: id, type: "atk_percent", args: [5] });
  }
  let frame = 0;
  return () => {
    frame++;
    for (const index of fighters) {
      const id = index + 1;
      if (index >= STRIKERS && isDue(index, frame, STEP)) {
        const steps = Math.floor(frame / STEP);
        send("POS_UPDATE", { id, pos: tileOf(index, steps) });
        send("MOVE_DISTANCE", { id, mdst: 1, npos: tileOf(index, steps + 1) });
      } else if (index < STRIKERS && isDue(index, frame, BLOW)) {
        const tid = victimOf(index) + 1;
        send("ATTACK", { id, tid, extra: {} });
        send("OBJ_HURT", { id: tid, from: id, val: 100 + (frame % 900) });
        send("HP_UPDATE", { id: tid, hp: 100 + (frame % 800) });
      }
    }
    nextFrame();
  };
}
