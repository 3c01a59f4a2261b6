/*
 * Runs a tower of layers that a player climbs anew each day, while the highest layer held is kept
 * for good. One record per player holds both, and requests go through `today`, which resets the
 * daily part before anything reads it. A won fight ends in `pass`, which moves the layer on and
 * may owe the player a choice of addition; `sendClimb` then draws the offers, and `choose` spends
 * the choice. Chosen additions feed back into the next fight by lowering the opponent's force.
 */
import { BattleType } from "@/battle/BattleType";
import { LayerType } from "@/military/DefenceWarConst";
import { calls } from "@/military/protocol";
import type { AdditionRow, ChapterRow, DefenceWarRow, LayerRow } from "@/military/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import type { Army } from "../../battle/Fight";
import { isFighting, startFight } from "../../battle/startFight";
import { rankBy } from "../../boards";
import { takeAny } from "../../chance";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { robotGrades, teamOf } from "../../people";
import { type Rewards, together } from "../../rewards";
import { table } from "../../tables";
import { gain } from "../home/items";
import { isVeteran } from "../home/player";
import { worldDay } from "../home/worldDay";

const { chapterLayerNum, maxLayerId } = table<DefenceWarRow>("info_defence_war_misc")[1];
const layers = table<LayerRow>("info_defence_war_layer");
const chapters = table<ChapterRow>("info_defence_war_chapter");
const additions = table<AdditionRow>("info_defence_war_attr");
const slots = Object.values(table<{ unlock_chapter: number }>("info_defence_war_prop_lock"));

/** Every so many layers bring the choice of an addition. */
const LAYERS_PER_CHOICE = 5;
const OFFERS = 3;

const climb = state((player) => ({
  ...(isVeteran(player) ? { layer: 15, passed: 14, chosen: [1, 6] } : { layer: 1, passed: 0, chosen: [] }),
  choices: Number(isVeteran(player)),
  offers: [] as number[],
  day: worldDay(),
}));

/** Whole chapters that the player has ever passed. */
export const chaptersPassed = (player: Player) => Math.floor(player.get(climb).passed / chapterLayerNum);

/** Layers that the player has ever held. */
export const layersPassed = (player: Player) => player.get(climb).passed;

/** The climb of this day: each day begins at the foot, without additions. */
function today(player: Player) {
  const own = player.get(climb);
  // `passed` is left out of the reset, so first-pass rewards stay claimed and the daily sweep
  // still knows how far the player once came.
  if (own.day !== worldDay())
    Object.assign(own, { layer: 1, chosen: [], choices: 0, offers: [], day: worldDay() });
  return own;
}

function sendClimb(player: Player<typeof calls>) {
  const own = today(player);
  const pool = Object.keys(additions).map(Number);
  // Offers are drawn only while a choice is owed and are then stored, so asking again shows the
  // same ones instead of a new draw. The next set comes after `choose` has emptied the list.
  while (own.choices && own.offers.length < OFFERS) own.offers.push(takeAny(player, pool));
  player.send("rpc_client_defence_war_selected_props", own.chosen);
  player.send("rpc_client_defence_war_can_select_props", own.offers);
  player.send("rpc_client_defence_war_info", {
    curLayerId: own.layer,
    maxPassLayerId: own.passed,
    dayNo: own.day,
    selectPropCnt: own.choices,
  });
}

/** The wave of a layer. */
function waveOf({ cid, layerIdx, layerType, robot_id, soldierInfo }: LayerRow): Army {
  const { sid, grade, scnt } = soldierInfo;
  // Counts layers across chapters. With 10 layers to a chapter, wave 3 of chapter 2 has depth 13
  // and force 20,000 + 500 × 169 = 104,500, or 125,400 for a boss.
  const depth = (cid - 1) * chapterLayerNum + layerIdx;
  return {
    name: `第${cid}章-第${layerIdx}波`,
    grade,
    force: Math.round((20_000 + 500 * depth * depth) * (layerType === LayerType.BOSS ? 1.2 : 1)),
    generals: teamOf(robot_id, grade),
    soldiers: [{ sid, grade, cnt: scnt }],
  };
}

/** The layer is held: moves the player on and answers what it brings. */
function pass(player: Player, layerId: number): Rewards {
  // Reads the record without the daily reset: a fight that ends after the day has changed still
  // raises `passed`, and the `sendClimb` that follows puts the climb back at layer 1.
  const own = player.get(climb);
  const { cid, layerType } = layers[layerId];
  const { passReward, firstPassReward, bossFirstPassReward } = chapters[cid];
  const firsts = layerType === LayerType.BOSS ? [firstPassReward, bossFirstPassReward] : [firstPassReward];
  // Must come before `passed` is raised, or the layer would never count as a first pass.
  const rewards = together([passReward, ...(layerId > own.passed ? firsts : [])]);
  own.passed = Math.max(own.passed, layerId);
  own.layer = layerId + 1;
  if (layerId % LAYERS_PER_CHOICE === 0) own.choices++;
  return rewards;
}

function fight(player: Player<typeof calls>) {
  const { layer, day, chosen } = today(player);
  const wave = waveOf(layers[layer]);
  // Only force decides a fight here, so the additions weaken the wave.
  const bonus = chosen.reduce((total, id) => total + additions[id].value / (additions[id].type ? 4 : 1), 0);
  // The bonus is in ten-thousandths, and additions with a non-zero `type` enter it at a quarter of
  // their value. A total of 2,500 divides the wave's force by 1.25, so 100,000 becomes 80,000.
  startFight(player, {
    type: BattleType.DefensePavilion,
    opponent: { ...wave, force: wave.force / (1 + bonus / 10_000) },
    // Without a star nothing moves and the same layer can be fought again. `day` is the one on
    // which the fight began, so `crossDay` is 1 when it ended on another.
    onEnd({ star }) {
      const rewards = star ? pass(player, layer) : {};
      sendClimb(player);
      return { rewards, reason: "dw.fightEnd", ext: { crossDay: Number(day !== worldDay()) } };
    },
  });
}

/** Puts the offered addition into a slot, from 1, or nowhere for 0; answers it, or 0 when it cannot be done. */
function choose(player: Player<typeof calls>, slot: number, offer: number): number {
  const own = today(player);
  // After the last layer `own.layer` is one past the table, hence the cap.
  const { cid } = layers[Math.min(own.layer, maxLayerId)];
  const open = slots.filter(({ unlock_chapter }) => unlock_chapter <= cid).length;
  const addition = own.offers[offer];
  // A slot may be a filled one or the next free one, so `chosen` never gets gaps. With two chosen
  // and three open, 0 to 3 are accepted. An existing offer also proves that a choice is owed,
  // since offers are drawn only then.
  if (!addition || slot < 0 || slot > Math.min(open, own.chosen.length + 1)) return 0;
  if (slot) own.chosen[slot - 1] = addition;
  own.choices--;
  own.offers = [];
  sendClimb(player);
  return addition;
}

for (const { robot_id, soldierInfo } of Object.values(layers)) robotGrades.set(robot_id, soldierInfo.grade);

rankBy(Rank_Type.DEFENSE_PAVILION, { best: 86, score: (player) => player.get(climb).passed });

feature(calls, {
  nextDay: sendClimb,

  standing: { DefenceMaxLayerTemplate: (player) => player.get(climb).passed },

  answers: {
    rpc_server_defence_war_info: sendClimb,

    rpc_server_defence_war_fight(player, dayNo) {
      const own = today(player);
      const canFight = dayNo === own.day && own.layer <= maxLayerId && !isFighting(player);
      player.send("rpc_client_defence_war_fight", Number(canFight));
      // `fight` needs a row for the current layer, which the check against `maxLayerId`
      // guarantees.
      if (canFight) fight(player);
      else sendClimb(player);
    },

    rpc_server_defence_war_fast_fight(player, dayNo) {
      const own = today(player);
      // Sweeping works only from the foot, so it succeeds at most once a day. With 10 layers to a
      // chapter, a best of 14 sweeps one chapter and leads to layer 11.
      const swept = dayNo === own.day && own.layer === 1 ? chaptersPassed(player) : 0;
      if (swept) {
        own.layer = swept * chapterLayerNum + 1;
        own.choices += swept;
        // Integer keys are listed in ascending order, so the slice takes the lowest chapters.
        const rewards = Object.values(chapters)
          .slice(0, swept)
          .map(({ fastPassReward }) => fastPassReward);
        gain(player, "dw.fastFight", together(rewards));
      }
      sendClimb(player);
      player.send("rpc_client_defence_war_fast_fight", Math.sign(swept));
    },

    rpc_server_defence_war_select_prop(player, offer) {
      const addition = choose(player, today(player).chosen.length + 1, offer);
      player.send("rpc_client_defence_war_select_prop", Math.sign(addition), addition);
    },

    // Slot 0 gives the offer up: the choice is spent, `chosen` stays as it is, and the answer
    // still reports success.
    rpc_server_defence_war_swap_prop(player, slot, offer) {
      const addition = choose(player, slot, offer);
      player.send("rpc_client_defence_war_swap_prop", Math.sign(addition), slot, addition);
    },
  },
});
