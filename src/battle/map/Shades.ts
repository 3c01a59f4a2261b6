import { Material } from "@/engine/components/Material";
import type { Node } from "@/engine/Node";

/** The material slots of a fighter's pictures; slot 0 draws them as they are. */
export const MATERIALS = ["", "material/hit_flash", "material/die_ablation"];

const PLAIN = 0;
const FLASH = 1;
const DISSOLVE = 2;
const FLASH_PEAK = 10;
const FLASH_FRAMES = 30;
const DISSOLVE_FRAMES = 100;

/** The white flash of a fighter that is hit and the dissolve of one that dies, counted in engine frames. */
export class Shades {
  private readonly actionSprites: Material[];
  private slot = PLAIN;
  private frame = 0;

  /** Shades all pictures on and below the node. */
  constructor(root: Node) {
    this.actionSprites = root.getComponentsInChildren(Material);
  }

  /** Whether the dissolve has run to its end. */
  get isGone() {
    return this.slot === DISSOLVE && !this.beDieing;
  }

  private get beHitting() {
    return this.slot === FLASH && this.frame < FLASH_FRAMES;
  }

  private get beDieing() {
    return this.slot === DISSOLVE && this.frame < DISSOLVE_FRAMES;
  }

  /** Begins the flash anew. */
  flash() {
    this.begin(FLASH);
  }

  /** Begins the dissolve. */
  dissolve() {
    this.begin(DISSOLVE);
  }

  /** Takes any shade away. */
  clear() {
    this.begin(PLAIN);
  }

  /** One engine frame. */
  step() {
    if (this.beHitting) {
      const curHitShowFrame = ++this.frame;
      const fading = (FLASH_FRAMES - curHitShowFrame) / (FLASH_FRAMES - FLASH_PEAK);
      this.set("u_rate", Math.min(curHitShowFrame / FLASH_PEAK, fading));
    } else if (this.beDieing) {
      const dissolveVal = ++this.frame / DISSOLVE_FRAMES;
      this.set("noiseThreshold", dissolveVal);
    }
  }

  private begin(slot: number) {
    this.slot = slot;
    this.frame = 0;
    for (const material of this.actionSprites) material.current = slot;
  }

  private set(property: string, value: number) {
    for (const material of this.actionSprites) material.set(property, value);
  }
}
