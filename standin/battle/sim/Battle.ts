import { BattleCmd } from "@/battle/BattleConst";
import type { BattleType } from "@/battle/BattleType";
import { formationFor, soldierTile } from "@/battle/hud/formations";
import { FightSide } from "@/battle/map/GameObjConst";
import { MapConst, type WireTile } from "@/battle/map/MapConst";
import { chance } from "../../chance";
import { table } from "../../tables";
import { BASE_CAMP } from "../bases";
import type { Army } from "../Fight";
import { kindOf } from "../kinds";
import { act } from "./act";
import { Field, type FrameCommands, RATE } from "./Field";
import type { Body, Fighter } from "./Fighter";
import { addStatus } from "./harm";
import { generalRow, type LineUp, lineUp } from "./lineUp";
import { type Score, scoreOf } from "./score";
import { setEnergy } from "./strike";

/** Seconds that a deployed fighter takes to land. */
const LANDING = 0.8;
/** Seconds between two waves against the player's base, and fighters in one. */
const WAVE_PAUSE = 7;
const WAVE = 8;
/** Stars for each of a general's three breakthroughs. */
const BREAKTHROUGH = 8;
const BOND = "tp201012_2";
/** What some generals have with their last breakthrough, or their second. */
const GIFTS: Record<number, [level: number, status: string]> = {
  201002: [3, "tp201002_3"],
  201012: [2, BOND],
};

/** One fight, from a seed: deployments go in, frames come out. */
export class Battle {
  readonly sides: LineUp;
  readonly field: Field;
  /** The commands that build the first scene. */
  readonly scene: FrameCommands;
  /** Hears of each wave against the player's base, just before the frame in which it comes. */
  onWave?: (wave: Body[]) => void;
  isOver = false;

  private readonly kind: ReturnType<typeof kindOf>;
  /** Attackers who have not been deployed. */
  private readonly waiting: Body[];
  private startsAt: number;

  /** `own` is the player's army. */
  constructor(type: BattleType, own: Army, opponent: Army, seed: number) {
    this.kind = kindOf(type);
    this.startsAt = this.kind.visitTs * RATE;
    this.field = new Field(chance(seed));
    const [attacker, defender] = this.isDefence ? [opponent, own] : [own, opponent];
    this.sides = lineUp(attacker, defender, this.kind.ground, this.field.random);
    this.waiting = [...this.sides.attackers];
    for (const body of this.sides.defenders) this.enter(body);
    this.scene = this.field.flush();
  }

  /** Whether the player defends. */
  get isDefence(): boolean {
    return this.kind.ground === "waves";
  }

  /** Whether the player has deployed anybody, or been attacked. */
  get isFought(): boolean {
    return this.waiting.length < this.sides.attackers.length;
  }

  /** How it stands for the player. */
  get score(): Score {
    return scoreOf(this.field.fighters, this.isDefence ? this.sides.attackers.length : undefined);
  }

  /** Deploys a general or a soldier of the player; false when there is none such, or the tile is forbidden. */
  deploy(id: number, [col, row]: readonly number[]): boolean {
    const body = this.waiting.find(({ record }) => (record.gid || record.sid) === id);
    const isAllowed =
      col >= 0 && col < MapConst.MAP_COL && row >= 0 && row <= MapConst.ATTACK_DROP_ABLE_MAX_ROW;
    if (!body || !isAllowed || this.isDefence || this.isOver) return false;
    this.land(body, [col, row]);
    // Whoever has deployed has stopped looking: the client's countdown is gone.
    this.startsAt = Math.min(this.startsAt, this.field.now + RATE);
    return true;
  }

  /** Deploys everybody where the client would. */
  deployAll(): void {
    const formation = formationFor(
      table<{ atkType: number }>("info_character")[this.waiting[0]?.record.sid]?.atkType,
    );
    [...this.waiting].forEach(({ record: { gid, sid } }, place) => {
      this.deploy(
        gid || sid,
        gid ? formation.generals[generalRow(gid).fightType - 1] : soldierTile(formation, place),
      );
    });
  }

  /** Makes the next frame. */
  tick(): FrameCommands {
    const { field } = this;
    const fought = field.now - this.startsAt;
    if (fought === 0) field.tell(BattleCmd.BattleStart, {});
    field.runAgenda();
    if (fought >= 0) {
      if (this.isDefence && fought % (WAVE_PAUSE * RATE) === 0) this.sendWave();
      for (const fighter of field.fighters) act(field, fighter);
      this.isOver = fought >= this.kind.fightTs * RATE || this.isDecided();
      if (this.isOver) field.tell(BattleCmd.BattleEnd, {});
    }
    field.now++;
    return field.flush();
  }

  private isDecided() {
    const defenders = this.field.army(FightSide.SideDefence);
    const isLost = this.isDefence
      ? !defenders.some(({ body }) => body.record.tmpId === BASE_CAMP)
      : !defenders.length;
    return isLost || !(this.waiting.length || this.field.army(FightSide.SideAttack).length);
  }

  private sendWave() {
    const wave = this.waiting.slice(0, WAVE);
    if (wave.length) this.onWave?.(wave);
    for (const [place, body] of wave.entries())
      this.land(body, [4 + 2 * place, 3 + Math.floor(this.field.random() * 4)]);
  }

  private land(body: Body, pos: WireTile) {
    this.waiting.splice(this.waiting.indexOf(body), 1);
    this.enter({ ...body, record: { ...body.record, pos } }).freeAt = this.field.now + LANDING * RATE;
  }

  private enter(body: Body): Fighter {
    const { field } = this;
    const fighter = field.add(body);
    if (!fighter.isGeneral) return fighter;
    setEnergy(field, fighter, 20 * Math.floor(1 + 4 * field.random()));
    const level = Math.min(3, Math.floor((body.star ?? 0) / BREAKTHROUGH));
    const [giftLevel, gift] = GIFTS[body.record.gid] ?? [];
    const marks = Array.from({ length: level }, (_, i) => `tp_buff${i + 1}`);
    for (const type of level >= giftLevel ? [...marks, gift] : marks)
      addStatus(field, fighter, fighter, type, 1, 999);
    this.bindBrothers(fighter.side);
    return fighter;
  }

  /** Zhang Fei's bond reaches every general of his side, whoever has come first. */
  private bindBrothers(side: FightSide) {
    const generals = this.field.army(side).filter((one) => one.isGeneral);
    const giver = generals.find((one) => one.status(BOND)?.from === one);
    for (const one of generals)
      if (giver && !one.status(BOND)) addStatus(this.field, giver, one, BOND, 1, 999);
  }
}
