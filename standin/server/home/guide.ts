import type { LockRow } from "@/foundation/service/rows";
import { buildChains, lastStep } from "@/home/guide/chains";
import { calls } from "@/home/guide/protocol";
import type { ChainRow } from "@/home/guide/rows";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { career } from "./player";

const chains = buildChains(Object.values(table<ChainRow>("info_sys_guide")));

/**
 * Whether the player begins with a feature's guide behind him. A feature without a condition never opens, so that only a
 * login would bring its guide, at doors that are still locked.
 */
function isBehind(player: Player, { unlockCondition = 0, unlockMission = 0 }: LockRow) {
  const { isAlwaysNew, mainMission } = player.get(career);
  if (!unlockCondition && !unlockMission) return true;
  return !isAlwaysNew && player.grade >= unlockCondition && mainMission >= unlockMission;
}

/** Chain → the highest step that the player has finished. */
const progress = state((player) => {
  const steps = new Map<number, number>();
  const finish = (id = 0) => {
    const chain = chains.get(id);
    if (!chain) return;
    steps.set(id, lastStep(chain));
    finish(chain.nextGuide);
  };
  for (const lock of Object.values(table<LockRow>("info_lock_lv")))
    if (isBehind(player, lock)) finish(lock.guide);
  return steps;
});

feature(calls, {
  login(player) {
    const steps = Array.from(player.get(progress), ([guide, step]) => ({ guide, step }));
    player.send("rpc_client_guide_finish_list", steps);
  },
  answers: {
    rpc_server_guide_finish(player, guide, step) {
      player.get(progress).set(guide, step);
    },
    rpc_server_guide_debug(player, reason) {
      console.log(`[guide] ${player.name}: ${reason}`);
    },
  },
});
