import type { Point } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import { NodePool } from "@/engine/NodePool";
import { Effect } from "./Effect";
import type { LineEffect } from "./LineEffect";

/** Hears that an effect has ended. */
export type Finish = (key: string, name: string) => void;

/** The effects that are on the map, each under its key, and how they end; a few that have ended are kept for reuse. */
export class RunningEffects {
  private readonly pool = new NodePool(3);
  private readonly inUse = new Set<Effect>();
  private readonly finishes = new Map<string, Finish>();
  /** What lasts, by key; `fid` is the fighter that it ends with. */
  private readonly loops = new Map<string, { effect: Effect; fid?: number }>();
  private readonly lines = new Set<LineEffect>();

  /** An effect of this layout, which runs from now on. */
  take(key: string, prefab: Prefab): Effect {
    const effect = Effect.take(this.pool, prefab);
    effect.node.name = key;
    this.inUse.add(effect);
    return effect;
  }

  /** Takes an effect off the map. */
  release(effect: Effect) {
    this.inUse.delete(effect);
    effect.giveBack(this.pool);
  }

  /** What happens when an effect that plays once has ended. Effects under one key share the first one's callback. */
  ending(effect: Effect, name: string, finish: Finish | undefined) {
    const key = effect.node.name;
    if (finish && !this.finishes.has(key)) this.finishes.set(key, finish);
    return () => {
      this.release(effect);
      const filed = this.finishes.get(key);
      this.finishes.delete(key);
      filed?.(key, name);
    };
  }

  /** Lets an effect last, in place of another under its key, until it is ended or this fighter dies. */
  keep(effect: Effect | undefined, fid?: number) {
    if (!effect) return undefined;
    this.endLoop(effect.node.name);
    this.loops.set(effect.node.name, { effect, fid });
    return effect;
  }

  /** Moves the effect that lasts under this key. */
  moveLoop(key: string, position: Point) {
    this.loops.get(key)?.effect.moveTo(position);
  }

  /** Ends it. */
  endLoop(key: string) {
    const loop = this.loops.get(key);
    this.loops.delete(key);
    if (loop) this.release(loop.effect);
  }

  /** Adds a line between two fighters. */
  addLine(line: LineEffect) {
    this.lines.add(line);
  }

  /** Lets the lines follow their fighters. */
  moveLines() {
    for (const line of this.lines) line.battleHeartbeat();
  }

  /** Ends a line. */
  endLine(line: LineEffect) {
    this.lines.delete(line);
    this.release(line.effect);
  }

  /** Ends the lines under this key. */
  endLines(key: string) {
    for (const line of this.lines) if (line.effect.node.name === key) this.endLine(line);
  }

  /** Ends what lasts on a fighter, from him or towards him. */
  endWith(fid: number) {
    for (const [key, loop] of this.loops) if (loop.fid === fid) this.endLoop(key);
    for (const line of this.lines)
      if (line.effect.recipe.lasts && (line.caster.fid === fid || line.target.fid === fid))
        this.endLine(line);
  }

  /** Ends everything; nobody is called back any more. */
  clear() {
    for (const effect of this.inUse) effect.node.destroy();
    for (const kept of [this.inUse, this.finishes, this.loops, this.lines, this.pool]) kept.clear();
  }
}
