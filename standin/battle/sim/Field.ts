import { BattleCmd } from "@/battle/BattleConst";
import type * as Records from "@/battle/map/commands";
import type { FightSide } from "@/battle/map/GameObjConst";
import type { WireTile } from "@/battle/map/MapConst";
import { type Body, Fighter } from "./Fighter";

/** Frames a second. */
export const RATE = 10;

/** The record of each command that the simulation sends. */
interface Commands {
  [BattleCmd.BattleStart]: object;
  [BattleCmd.BattleEnd]: object;
  [BattleCmd.Create]: Records.CreateRecord;
  [BattleCmd.PosUpdate]: Records.PosUpdateRecord;
  [BattleCmd.PosMoveDistance]: Records.MoveDistanceRecord;
  [BattleCmd.EnergyUpdate]: Records.EnergyRecord;
  [BattleCmd.PerformSkill]: Records.PerformSkillRecord;
  [BattleCmd.InterruptSkill]: Records.InterruptSkillRecord;
  [BattleCmd.AttrChange]: Records.AttrChangeRecord;
  [BattleCmd.TargetChange]: Records.TargetChangeRecord;
  [BattleCmd.Attack]: Records.AttackRecord;
  [BattleCmd.Hurt]: Records.HurtRecord;
  [BattleCmd.Recover]: Records.RecoverRecord;
  [BattleCmd.HpUpdate]: Records.HpUpdateRecord;
  [BattleCmd.AddStatus]: Records.AddStatusRecord;
  [BattleCmd.RemoveStatus]: Records.RemoveStatusRecord;
  [BattleCmd.SpecAction]: Records.SpecActionRecord;
  [BattleCmd.Die]: Records.DieRecord;
}

/** The commands of one frame, by kind. */
export type FrameCommands = { [Kind in keyof Commands]?: Commands[Kind][] };

/** The ground of one fight: who stands on it, what is about to happen, and what the client has yet to be told. */
export class Field {
  /** Number of the frame that is being made. */
  now = 0;
  /** Everybody who ever came, the fallen too. */
  readonly fighters: Fighter[] = [];

  private lastId = 0;
  private commands: FrameCommands = {};
  private readonly agenda = new Map<number, (() => void)[]>();

  /** `random` gives numbers from 0 up to 1. */
  constructor(readonly random: () => number) {}

  /** An id that no fighter, cast or status has had. */
  newId(): number {
    return ++this.lastId;
  }

  /** Brings a fighter onto the map. */
  add(body: Body): Fighter {
    const fighter = new Fighter(this.newId(), body);
    this.fighters.push(fighter);
    this.tell(BattleCmd.Create, { id: fighter.id, ...body.record });
    this.tell(BattleCmd.AttrChange, { id: fighter.id, prop: fighter.prop });
    return fighter;
  }

  /** The living of a side, without its walls. */
  army(side: FightSide): Fighter[] {
    return this.fighters.filter((one) => one.side === side && one.isAlive && !one.body.isBarrier);
  }

  /** The living enemies of a fighter within so many tiles of a place, nearest first. */
  enemiesOf(fighter: Fighter, place = fighter.centre, within = Number.POSITIVE_INFINITY): Fighter[] {
    return this.fighters
      .filter(
        (one) =>
          one.side !== fighter.side && one.isAlive && !one.body.isBarrier && one.gapFrom(place) <= within,
      )
      .sort((a, b) => a.gapFrom(place) - b.gapFrom(place));
  }

  /** The building that stands on a tile. */
  buildingAt([col, row]: WireTile): Fighter | undefined {
    return this.fighters.find(({ body: { size }, tile: [left, bottom], hp }) => {
      return size && hp > 0 && col >= left && col < left + size[0] && row >= bottom && row < bottom + size[1];
    });
  }

  /** Does something so many seconds from now, in the next frame at the earliest. */
  after(seconds: number, action: () => void): void {
    const frame = this.now + Math.max(1, Math.round(seconds * RATE));
    this.agenda.set(frame, [...(this.agenda.get(frame) ?? []), action]);
  }

  /** Does what was planned for this frame. */
  runAgenda(): void {
    for (const action of this.agenda.get(this.now) ?? []) action();
    this.agenda.delete(this.now);
  }

  /** Adds a command to this frame. */
  tell<Kind extends keyof Commands>(kind: Kind, record: Commands[Kind]): void {
    const commands: Partial<Record<BattleCmd, object[]>> = this.commands;
    commands[kind] = [...(commands[kind] ?? []), record];
  }

  /** Hands over the commands that have gathered. */
  flush(): FrameCommands {
    const commands = this.commands;
    this.commands = {};
    return commands;
  }
}
