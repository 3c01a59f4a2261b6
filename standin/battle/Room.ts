import { randomUUID } from "node:crypto";
import { BattleFightEndReason as Reason } from "@/battle/BattleConst";
import type { calls as gameCalls } from "@/battle/protocol";
import type { calls } from "@/battle/room/protocol";
import { rulesOf } from "@/battle/typeRules";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { countDeed } from "../deeds";
import type { Peer } from "../Peer";
import { type Player, state } from "../Player";
import { conclude } from "./conclude";
import type { Fight } from "./Fight";
import type { Battle } from "./sim/Battle";
import { RATE } from "./sim/Field";
import type { Body } from "./sim/Fighter";

/** What can be made to go wrong with a player's next fight, before its first frame. */
export const FAULTS = ["noinfo", "refused", "login", "auth", "silent", "rate"] as const;

/** The room that a player is in, what is to go wrong with the next, and how many times faster its clock is to run. */
export const seat = state((): { room?: Room; fault?: (typeof FAULTS)[number]; haste?: number } => ({}));

/** Seconds for which a room waits for its player to come, and to start. */
const PATIENCE = 60;
/** Seconds in which a player who has been sent for is expected. */
const ON_THE_WAY = 3;
/** Seconds from the last frame to the result: frames that are still on their way then are lost. */
const AFTERMATH = 0.4;

/** Where one fight takes place: lets its player in, sends the frames in time, and tells the game server how it went. */
export class Room {
  private static readonly open = new Map<number, Room>();
  private static lastId = 0;

  readonly id = ++Room.lastId;
  /** The battle connection, once the player has logged in on it. */
  peer?: Peer<typeof calls>;
  /** Frames in each tick of the clock. */
  pace = 1;

  private readonly password = randomUUID();
  private readonly fault;
  private readonly clock;
  /** Ticks since it opened, and since the last frame. */
  private age = 0;
  private rest = 0;
  private isRunning = false;

  /** Opens the room and sends for the player. */
  constructor(
    private readonly player: Player<typeof gameCalls>,
    private readonly fight: Fight,
    readonly battle: Battle,
  ) {
    const own = player.get(seat);
    this.fault = own.fault;
    this.clock = setInterval(() => this.tick(), 1000 / RATE / (own.haste ?? 1)).unref();
    Object.assign(own, { room: this, fault: undefined });
    Room.open.set(this.id, this);
    battle.onWave = (wave) => this.announce(wave);
    player.send("rpc_client_sfight_loading", 0);
    if (this.fault === "noinfo") return;
    const { attack, defence } = battle.sides;
    const url = `ws://${this.fault === "refused" ? "localhost:1" : player.peer?.host}/battle`;
    player.send("rpc_client_send_fight_info", fight.type, this.id, this.password, attack, defence, {
      url,
    });
    player.send("rpc_client_fight_plunder", rewardsToArray(fight.plunder ?? {}));
  }

  /** The room whose battle connection this is. */
  static of(peer: Peer): Room | undefined {
    return [...Room.open.values()].find((room) => room.peer === peer);
  }

  /** Lets in whoever names a room with its player and its password. */
  static login(peer: Peer<typeof calls>, uid: number, roomId: number, password: string): void {
    const room = Room.open.get(roomId);
    if (!room || room.peer || room.player.uid !== uid || room.password !== password || room.fault === "login")
      peer.send("rpc_client_fightd_login", { result: -1, msg: "战斗登录失败" });
    else room.admit(peer);
  }

  /** Whether its player is there, or may still be on the way. */
  get isAttended(): boolean {
    return this.peer ? this.peer.isOpen : !this.fault && this.age < ON_THE_WAY * RATE;
  }

  /** The client's scene stands: the frames begin. */
  start(): void {
    this.isRunning = true;
  }

  /** Ends the fight; without a reason the client, which has gone its way, hears no result. */
  end(reason?: Reason): void {
    if (!Room.open.delete(this.id)) return;
    clearInterval(this.clock);
    this.player.get(seat).room = undefined;
    const isShown =
      this.battle.isOver ||
      (reason === Reason.END_FIGHT_REASON_VISIT_RETREAT && rulesOf(this.fight.type).showsRetreat);
    if (isShown) countDeed(this.player, "FightCountsTemplate", 1, this.fight.type);
    const { result, extJson } = conclude(this.player, this.fight, this.battle, !this.battle.isOver);
    if (reason !== undefined)
      this.player.send("rpc_client_sfight_user_fight_result", result, reason, extJson);
  }

  private admit(peer: Peer<typeof calls>) {
    this.peer = peer;
    peer.isSilent = this.fault === "silent";
    peer.send("rpc_client_fightd_login", { result: 0, msg: "" });
    peer.send("rpc_client_sfight_user_auth", this.fault === "auth" ? -1 : this.id);
    peer.send(
      "rpc_client_sfight_user_init_fight",
      JSON.stringify(this.battle.scene),
      this.fault === "rate" ? 0 : RATE,
    );
  }

  private tick() {
    const { battle, peer } = this;
    this.age++;
    if (battle.isOver) {
      if (++this.rest >= AFTERMATH * RATE) this.end(Reason.END_FIGHT_REASON_NORMAL);
    } else if (peer && !peer.isOpen) this.end();
    else if (this.isRunning) {
      for (let frame = 0; frame < this.pace && !battle.isOver; frame++)
        peer?.send("rpc_client_sfight_user_frame", battle.field.now, JSON.stringify(battle.tick()));
    } else if (this.age > PATIENCE * RATE) this.end(Reason.END_FIGHT_REASON_NOT_AUTH_TIMEOUT);
  }

  private announce(wave: Body[]) {
    const { generals, soldiers } = this.battle.sides.attack;
    const coming = soldiers.map((kind) => ({
      ...kind,
      cnt: wave.filter(({ record }) => record.sid === kind.sid).length,
    }));
    // All generals: the client, which plays behind, may still have to create those of the wave before.
    this.peer?.send(
      "rpc_client_sfight_user_dw_attack_info",
      generals,
      coming.filter(({ cnt }) => cnt),
    );
  }
}
