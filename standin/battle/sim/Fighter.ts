import type { CreateRecord, FighterProp } from "@/battle/map/commands";
import { FightType } from "@/battle/map/GameObjConst";
import type { WireTile } from "@/battle/map/MapConst";

/** A status that a fighter carries. */
export interface Status {
  id: number;
  /** Key of `info_buffs`. */
  type: string;
  /** Ten-thousandths for what changes an attribute; hit points for a shield or what burns. */
  amount: number;
  from: Fighter;
}

/** What a fighter is before it comes onto the map. */
export interface Body {
  /** All that the client is told but its id. */
  record: Omit<CreateRecord, "id">;
  hp: number;
  /** Damage of one blow; 0 for what never strikes. */
  attack: number;
  /** Tiles. */
  range: number;
  /** Tiles a second; 0 for a building. */
  speed: number;
  /** Tiles. */
  radius: number;
  /** Width and height of a building in tiles. */
  size?: number[];
  /** A wall or a gate: it is struck only when it is in the way, and counts for no star. */
  isBarrier?: boolean;
  /** Nothing stuns a giant. */
  isGiant?: boolean;
  /** A general's stars. */
  star?: number;
}

/** A general, a soldier or a building in a running fight. */
export class Fighter {
  hp: number;
  /** A general casts at 100. */
  energy = 0;
  /** Where it stands, or walks to. */
  tile: WireTile;
  target?: Fighter;
  statuses: Status[] = [];
  /** Ids of its casts that have not ended. */
  readonly casts = new Set<number>();
  /** The frame from which it can do something new. */
  freeAt = 0;
  /** The frame from which it can strike again. */
  armedAt = 0;
  /** Blows struck so far. */
  blows = 0;

  constructor(
    readonly id: number,
    readonly body: Body,
  ) {
    this.hp = body.hp;
    this.tile = body.record.pos;
  }

  get side() {
    return this.body.record.side;
  }

  get isAlive() {
    return this.hp > 0;
  }

  get isGeneral() {
    return this.body.record.type === FightType.General;
  }

  get isBuilding() {
    return this.body.record.type === FightType.Building;
  }

  /** Its middle, in tiles. */
  get centre(): WireTile {
    const [width, height] = this.body.size ?? [1, 1];
    return [this.tile[0] + (width - 1) / 2, this.tile[1] + (height - 1) / 2];
  }

  /** Damage of one blow, as its statuses leave it. */
  get attack() {
    return this.body.attack * this.factor("atk_percent");
  }

  /** Its attributes as the client is told them. */
  get prop(): FighterProp {
    const { hp, range, speed } = this.body;
    return {
      hp,
      atkRange: range,
      atkSpeed: this.factor("atk_speed"),
      moveSpeed: speed * this.factor("move_speed"),
    };
  }

  /** Its status of one of these types. */
  status(...types: string[]): Status | undefined {
    return this.statuses.find(({ type }) => types.includes(type));
  }

  /** Tiles from a place to its edge. */
  gapFrom([col, row]: WireTile): number {
    const [x, y] = this.centre;
    return Math.hypot(x - col, y - row) - this.body.radius;
  }

  /** What the statuses whose types begin so make of an attribute. */
  factor(kind: string): number {
    const change = this.statuses.reduce(
      (sum, { type, amount }) => sum + (type.startsWith(kind) ? amount : 0),
      0,
    );
    return Math.max(0.2, 1 + change / 10_000);
  }
}
