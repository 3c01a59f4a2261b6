import { Component } from "@/engine/Component";
import { Sprite } from "@/engine/components/Sprite";
import type { Point } from "@/engine/geometry";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import type { NodePool } from "@/engine/NodePool";
import { type Layer, type Pose, posesOf, type Recipe, spritePicture } from "./recipe";

/** Every sprite's box, at whatever sharpness the art draws it. */
const BOX = { width: 116, height: 116 };
/** Share of its time at which a sprite reaches its second key. */
const PEAK = 0.3;
/** Share of its time at which a sprite reaches its third key; after that it fades. */
const END = 0.75;

interface Part {
  layer: Layer;
  poses: Pose[];
  /** Moved; a sprite that lies flat turns within it. */
  holder: Node;
  sprite: Node;
}

/** Plays a recipe. What lies under the fighters hangs elsewhere meanwhile, and follows this node. */
export class Effect extends Component {
  recipe!: Recipe;

  private parts: Part[] | undefined;
  private under: Node | undefined;
  private time = 0;
  private playing = false;
  private onEnd: (() => void) | undefined;

  /** An idle effect of this layout, at the origin, upright and at its own size. */
  static take(pool: NodePool, layout: Prefab): Effect {
    const made = pool.take(layout);
    Object.assign(made, { x: 0, y: 0, angle: 0, scale: 1 });
    return made.getComponent(Effect)!;
  }

  /** Turns it, if it is an effect with a direction. */
  turn(angle: number) {
    const { turn } = this.recipe;
    if (turn !== undefined) this.node.angle = angle + turn;
  }

  /** Plays it from its start on the parent; what lies under goes onto `ground`, or below all else on the parent. */
  play(parent: Node, onEnd?: () => void, ground?: Node) {
    this.parts ??= this.findParts();
    parent.addChild(this.node);
    if (this.under) (ground ?? parent).addChild(this.under, ground ? undefined : 0);
    this.onEnd = onEnd;
    this.time = 0;
    this.playing = true;
    this.show();
  }

  /** Moves it while it plays. */
  moveTo(position: Point) {
    this.node.position = position;
    if (this.under) this.under.position = position;
  }

  /** Ends it without a word and puts it by. */
  giveBack(pool: NodePool) {
    this.playing = false;
    this.onEnd = undefined;
    if (this.under?.isValid && this.node.isValid) this.node.addChild(this.under, 0);
    pool.give(this.node);
  }

  override update(dt: number) {
    if (!this.playing) return;
    this.time += dt;
    this.show();
    if (this.recipe.lasts || this.time < this.recipe.seconds) return;
    this.playing = false;
    this.onEnd?.();
  }

  override onDestroy() {
    this.under?.destroy();
  }

  private findParts(): Part[] {
    this.under = this.node.find("under");
    return this.recipe.layers.map((layer, index) => {
      const holder = this.node.seek(String(index))!;
      return { layer, poses: posesOf(layer), holder, sprite: holder.children[0] ?? holder };
    });
  }

  private show() {
    const { under, node: own } = this;
    if (under) {
      under.position = own;
      under.angle = own.angle;
      under.scaleX = own.scaleX;
      under.scaleY = own.scaleY;
    }
    for (const part of this.parts!) this.showPart(part);
  }

  private showPart(part: Part) {
    const { seconds, lasts } = this.recipe;
    const { layer, poses } = part;
    const late = layer.late ?? 0;
    const rounds = this.time / seconds;
    if (lasts === "hold") return this.pose(part, poses[0], poses[1], Math.min(1, rounds), 1);
    const share = lasts ? (rounds + 1 - (late % 1)) % 1 : Math.min(1, (rounds - late) / (1 - late));
    if (lasts && !layer.drifts) {
      const key = Math.floor(share * 3);
      return this.pose(part, poses[key], poses[(key + 1) % 3], share * 3 - key, 1);
    }
    if (share < 0) return this.pose(part, poses[0], poses[0], 0, 0);
    if (share < PEAK) return this.pose(part, poses[0], poses[1], share / PEAK, lasts ? share / PEAK : 1);
    const fade = Math.min(1, (1 - share) / (1 - END));
    return this.pose(part, poses[1], poses[2], (share - PEAK) / (1 - PEAK), fade);
  }

  private pose({ layer, holder, sprite }: Part, from: Pose, to: Pose, way: number, fade: number) {
    holder.x = from.x + (to.x - from.x) * way;
    holder.y = from.y + (to.y - from.y) * way;
    sprite.scaleX = from.sx + (to.sx - from.sx) * way;
    sprite.scaleY = from.sy + (to.sy - from.sy) * way;
    sprite.angle = from.r + (to.r - from.r) * way + (layer.spin ?? 0) * this.time;
    sprite.opacity = (from.a + (to.a - from.a) * way) * fade * 255;
  }
}

/** The layout that plays a recipe. */
export function effectLayout(name: string, recipe: Recipe): Prefab {
  return prefab(() => {
    const sprites = recipe.layers.map(({ sprite, tint, bright, flat }, index) => {
      const picture = (called: string) =>
        node(called, { ...BOX, tint }, use(Sprite, { picture: spritePicture(sprite), bright: !!bright }));
      return flat ? node(String(index), { scaleY: flat }, picture(sprite)) : picture(String(index));
    });
    const [under, over] = [true, false].map((lies) =>
      sprites.filter((_, index) => !!recipe.layers[index].under === lies),
    );
    return node(
      name,
      {},
      use(Effect, { recipe }),
      ...(under.length ? [node("under", {}, ...under)] : []),
      ...over,
    );
  });
}
