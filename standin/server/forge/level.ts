import { type BoxLevelRow, type BoxRow, FORGE_AD } from "@/forge/drum/rows";
import { calls, type MboxGradeInfo } from "@/forge/protocol";
import type { AdRow } from "@/startup/ads/rows";
import { HOUR } from "../../calendar";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { pay, startWith } from "../home/items";
import { isNewcomer, isVeteran } from "../home/player";
import { whenWatched } from "../startup/ads";

export const forgeMisc = table<BoxRow>("info_magic_box_misc")[1];
export const forgeLevels = table<BoxLevelRow>("info_box_lv");

/** The forge's level; a veteran waits for the next one. */
export const forgeLevel = state((player): MboxGradeInfo => {
  if (isVeteran(player)) return { grade: 12, stage: 1, endTime: clock.now() + 3 * HOUR, legionHelpFlag: 0 };
  return { grade: isNewcomer(player) ? 1 : 4, stage: 0, endTime: 0, legionHelpFlag: 0 };
});

startWith((player) => ({ [forgeMisc.speedUpItemId]: isVeteran(player) ? 48 : 2 }));

const isWaiting = (player: Player) => player.get(forgeLevel).endTime > clock.now();

/** Tells the level, the next one if its time is over. */
function sendLevel(player: Player<typeof calls>) {
  const level = player.get(forgeLevel);
  if (level.stage && !isWaiting(player))
    Object.assign(level, { grade: level.grade + 1, stage: 0, endTime: 0, legionHelpFlag: 0 });
  player.send("rpc_client_mbox_grade", level);
}

/** Brings the next level nearer by these seconds, if it is waited for. */
export function hastenForge(player: Player, seconds: number): void {
  if (isWaiting(player)) player.get(forgeLevel).endTime -= seconds;
  sendLevel(player);
}

/** Notes that the legion has been asked to help; false when nothing is waited for, or it has been asked before. */
export function askForgeHelp(player: Player): boolean {
  const level = player.get(forgeLevel);
  if (!isWaiting(player) || level.legionHelpFlag) return false;
  level.legionHelpFlag = 1;
  sendLevel(player);
  return true;
}

whenWatched(FORGE_AD, (player) =>
  hastenForge(player, table<AdRow>("info_adv")[FORGE_AD].extra?.accelerate_secs ?? 0),
);

feature(calls, {
  standing: {
    BoxLvUpTemplate: (player) => player.get(forgeLevel).grade,
    MagicBoxBuyTemplate: (player) => player.get(forgeLevel).grade - 1 + player.get(forgeLevel).stage,
  },

  answers: {
    rpc_server_mbox_grade: sendLevel,

    rpc_server_mbox_upstage(player) {
      const level = player.get(forgeLevel);
      const { costAmount, deadlint = 0 } = forgeLevels[level.grade];
      const isPaid =
        !level.stage && !!costAmount && pay(player, { [forgeMisc.upstageCostItemId]: costAmount });
      if (isPaid) Object.assign(level, { stage: 1, endTime: clock.now() + deadlint });
      player.send("rpc_client_mbox_upstage", Number(isPaid));
      sendLevel(player);
    },

    /** Takes no more hourglasses than the wait needs. Reckoned twice: here and in src/forge/drum/BoxTimeUseView.ts. */
    rpc_server_mbox_upgrade_accelerate(player, count) {
      const { speedUpItemId, speedUpTime } = forgeMisc;
      const used = Math.min(count, Math.ceil((player.get(forgeLevel).endTime - clock.now()) / speedUpTime));
      const isPaid = used > 0 && pay(player, { [speedUpItemId]: used });
      player.send("rpc_client_mbox_upgrade_accelerate", Number(isPaid));
      if (isPaid) hastenForge(player, used * speedUpTime);
    },
  },

  commands: {
    "forge level"(player, grade) {
      if (!forgeLevels[grade]) return;
      Object.assign(player.get(forgeLevel), { grade: Number(grade), stage: 0, endTime: 0 });
      sendLevel(player);
    },
  },
});
