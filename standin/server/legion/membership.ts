/** Founding a legion, writing its notice, and applying to one. */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { getInt64 } from "@/foundation/text/NumberText";
import { isOfficer, Legion_Op, Legion_Position } from "@/legion/LegionConst";
import { calls } from "@/legion/protocol";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { table } from "../../tables";
import { tell } from "../home/chat";
import { setTip } from "../home/commonTips";
import { pay } from "../home/items";
import { isFull, type Legion, leaderOf, legions, misc, placeOf, playersIn, type Someone } from "./legions";
import { admit, announce, entryOf, sendStatus, tellLeader } from "./members";
import { lineOf, strengthOf } from "./roster";

const { Leader } = Legion_Position;
/** Milliseconds that a leader of this world takes to accept. */
const THINKING = 2_000;

/**
 * An icon counts only when a row of the banner table names it, whatever string the client sends.
 */
const isBanner = (icon: string) =>
  Object.values(table<{ icon: string }>("info_legion_icon")).some((row) => row.icon === icon);
/**
 * Spreading the string counts code points, not UTF-16 units: an emoji stored as a surrogate pair
 * counts as one, where length would say two.
 */
const fits = (words: string, most: number) => [...words].length <= most;

/** Lays an application before the leader; one of this world accepts after a moment. */
function apply(legion: Legion, applicant: Someone) {
  legion.applicants.push(applicant);
  tellLeader(legion, Legion_Op.Apply);
  if (leaderOf(legion)?.player) return;
  setTimeout(() => {
    // In the meantime he may have been admitted elsewhere, which strikes him from all lists, or
    // the legion may have filled. If he asks three such legions at once, he joins the first whose
    // timer fires, and the other two find him gone.
    if (!legion.applicants.includes(applicant) || isFull(legion)) return;
    admit(legion, applicant);
    announce(legion, Legion_Op.Agree);
  }, THINKING).unref();
}

/**
 * Numbers the ids: the first legion founded is founded1, and no number comes twice while the
 * server runs.
 */
let founded = 0;

feature(calls, {
  settle(player) {
    const me = placeOf(player)?.me;
    if (me) me.offlineTime = clock.now();
  },
  answers: {
    rpc_server_legion_my_status: sendStatus,
    rpc_server_legion_request_list(player) {
      const { legion, me } = placeOf(player) ?? {};
      player.send(
        "rpc_client_legion_request_list",
        legion && me?.position === Leader ? legion.applicants.map(lineOf) : [],
      );
    },

    rpc_server_legion_create(player, name, icon, intro) {
      const isNamed =
        name.trim() !== "" && fits(name, misc.maxNameLen) && legions.every((one) => one.name !== name);
      const isGood = !placeOf(player) && isNamed && isBanner(icon) && fits(intro, misc.maxIntroLen);
      // pay comes last in the chain, so the price is taken only when name, banner, intro and lack
      // of a legion have passed.
      const isFounded = isGood && pay(player, misc.createCost);
      player.send("rpc_client_legion_create", resultOf(isFounded));
      if (!isNamed) tell(player, "该军团名称无法使用");
      if (!isFounded) return;
      const start = { lv: 1, exp: 0, joinForce: 0, members: [], applicants: [], isOld: false };
      const legion = { id: `founded${++founded}`, name, icon, intro, ...start };
      // Listed before admit, which puts in the founder as first member and at once sends him what
      // hangs on his legion.
      legions.push(legion);
      admit(legion, { uid: player.uid, player }, Leader);
    },
    rpc_server_legion_request_join(player, ids) {
      const me = { uid: player.uid, player };
      const takes = (legion: Legion) =>
        ids.includes(legion.id) &&
        !isFull(legion) &&
        legion.joinForce <= strengthOf(me) &&
        !entryOf(legion, player).applied;
      const asked = placeOf(player) ? [] : legions.filter(takes);
      // The list was settled before the first application. The one me object goes to each legion,
      // and apply later looks for it by identity.
      for (const legion of asked) apply(legion, me);
      player.send(
        "rpc_client_legion_request_join",
        resultOf(asked.length),
        asked.map(({ id }) => id),
      );
      // The rows are built anew after applying, so that they carry applied as 1.
      player.send(
        "rpc_client_legion_update_item",
        asked.map((legion) => entryOf(legion, player)),
      );
    },
    rpc_server_legion_edit(player, icon, intro, joinForce) {
      const { legion, me } = placeOf(player) ?? {};
      const isGood = legion && isOfficer(me?.position) && isBanner(icon) && fits(intro, misc.maxIntroLen);
      player.send("rpc_client_legion_edit", resultOf(isGood));
      if (!isGood) return;
      // Compared before the assignment below overwrites the old intro; an edit of banner or force
      // alone marks nobody.
      const readers = intro === legion.intro ? [] : playersIn(legion).filter((one) => one !== player);
      for (const reader of readers) setTip(reader, CommonTipsConfig.LEGION_INTRO_CHANGE, 1);
      Object.assign(legion, { icon, intro, joinForce: getInt64(joinForce) });
      announce(legion, Legion_Op.Edit);
    },
  },
});
