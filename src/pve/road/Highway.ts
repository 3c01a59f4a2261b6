import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { NodePool } from "@/engine/NodePool";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Units a second: two in 24 ms, and one in 120 ms. */
const ROAD_SPEED = 2 / 0.024;
const GRASS_SPEED = 1 / 0.12;
/** Where the horse picks a coin up. */
const PICK_UP_X = 130;

const SCENERY = ["06", "07", "08", "09", "010"].map((number) => `img_pve_scenery${number}`);

/** The highway that runs by under the cart, with what stands beside it and the coins that lie on it. */
export class Highway extends BaseComponent {
  @BindView() private roadNode!: Node;
  @BindView() private grassNode!: Node;
  @BindView() private coinNode!: Node;
  @BindView() private actionNode!: Node;

  /** Layout of a coin. */
  jinbi!: Prefab;

  private readonly _pool = new NodePool(Number.POSITIVE_INFINITY);

  override start() {
    for (const segment of this.roadNode.children) dress(segment);
    this.deal();
  }

  override update(dt: number) {
    for (const segment of this.roadNode.children) if (scroll(segment, ROAD_SPEED * dt)) dress(segment);
    for (const grass of this.grassNode.children) scroll(grass, GRASS_SPEED * dt);
    for (const coin of [...this.coinNode.children]) {
      coin.x -= ROAD_SPEED * dt;
      if (coin.x <= PICK_UP_X) this.pickUp(coin);
    }
  }

  override onDestroy() {
    super.onDestroy();
    this._pool.clear();
  }

  /** One coin for each spot at which one can sparkle, the farthest drawn first. */
  private deal() {
    const places = this.actionNode.children.map(() => ({
      x: 780 + 780 * Math.random(),
      y: 150 * Math.random() - 400,
    }));
    for (const place of places.sort((a, b) => b.y - a.y))
      this.coinNode.addChild(this._pool.take(this.jinbi)).position = place;
  }

  private pickUp(coin: Node) {
    // Each coin of a batch has a spot of its own, so that no sparkle jumps.
    const spot = this.actionNode.children[this.coinNode.children.length - 1];
    spot.position = coin.position;
    this._pool.give(coin);
    const dealAgain = () => this.coinNode.children.length || this.deal();
    EffectManager.Instance.showEft("tx_ui_guaji_shiqu", 1, dealAgain, EffectType.ACTION, spot);
  }
}

/** Moves a piece to the left; answers whether it has left the screen and come round. */
function scroll(piece: Node, by: number): boolean {
  piece.x -= by;
  const isGone = piece.x <= -piece.width;
  if (isGone) piece.x += 2 * piece.width;
  return isGone;
}

/** Puts some things by chance beside a segment. */
function dress({ children }: Node) {
  const names = [...SCENERY];
  const last = Math.floor(Math.random() * children.length);
  children.forEach((thing, i) => {
    const [name] = names.splice(Math.floor(Math.random() * names.length), 1);
    thing.active = i <= last;
    thing.getComponent(SpriteExtends)?.loadSpriteFrame(name, UrlConfig.PASS_ATLAS);
  });
}
