import { Material } from "@/engine/components/Material";
import type { Node } from "@/engine/Node";

/** The material slots of a fighter's pictures; slot 0 draws them as they are. */
export const MATERIALS = ["", "material/hit_flash", "material/die_ablation"];

const [FLASH, DISSOLVE] = [1, 2];
const [FLASH_PEAK, FLASH_FRAMES, DISSOLVE_FRAMES] = [10, 30, 100];

/** The white flash of a fighter that is hit and the dissolve of one that dies, counted in engine frames. */
export class Shades {
  private readonly materials: Material[];
  private slot = 0;
  private frame = 0;

  /** Shades all pictures on and below the node. */
  constructor(root: Node) {
    this.materials = root.getComponentsInChildren(Material);
  }

  /** Whether the dissolve has run to its end. */
  get isGone() {
    return this.slot === DISSOLVE && this.frame >= DISSOLVE_FRAMES;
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
    this.begin(0);
  }

  /** One engine frame. */
  step() {
    if (this.slot === FLASH && this.frame < FLASH_FRAMES) {
      const frame = ++this.frame;
      this.set("u_rate", Math.min(frame / FLASH_PEAK, (FLASH_FRAMES - frame) / (FLASH_FRAMES - FLASH_PEAK)));
    } else if (this.slot === DISSOLVE && !this.isGone)
      this.set("noiseThreshold", ++this.frame / DISSOLVE_FRAMES);
  }

  private begin(slot: number) {
    this.slot = slot;
    this.frame = 0;
    for (const material of this.materials) material.current = slot;
  }

  private set(property: string, value: number) {
    for (const material of this.materials) material.set(property, value);
  }
}
