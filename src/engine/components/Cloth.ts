import { MeshPlane } from "pixi.js";
import type { Frame } from "../assets/Frame";
import { freeFrame, useFrame } from "../assets/frames";
import { Component } from "../Component";
import { engine } from "../Engine";

/** Upright lines along which the picture bends. */
const FOLDS = 9;
/** Radians that a wave goes on in a second, and from the side where the cloth hangs to its free end. */
const SPEED = 4.5;
const WAVE = 5;

/** Shows a picture as a cloth in the wind: it hangs at its left side, or mirrored at its right one, and waves at the other. */
export class Cloth extends Component {
  /** Path of the picture with its bundle. */
  picture = "";
  mirrored = false;
  /** Units by which the free end rises and sinks. */
  sway = 6;

  private frame: Frame | undefined;
  private plane: MeshPlane | undefined;
  /** Places of the picture's points while there is no wind. */
  private calm = new Float32Array();

  override onLoad() {
    const frame = useFrame(this.picture);
    this.frame = frame;
    frame.whenReady(() => this.isValid && this.hang(frame));
  }

  override onDestroy() {
    if (this.plane) {
      this.node.removeSkin(this.plane);
      this.plane.destroy();
    }
    if (this.frame) freeFrame(this.frame);
  }

  /** The wind follows from the time alone, so it goes on where one scene follows another. */
  override update() {
    const { plane, calm, mirrored, sway } = this;
    if (!plane) return;
    const now = (engine.clock.now() / 1000) * SPEED;
    const buffer = plane.geometry.getBuffer("aPosition");
    const width = calm[2 * FOLDS - 2];
    for (let i = 0; i < calm.length; i += 2) {
      const share = mirrored ? 1 - calm[i] / width : calm[i] / width;
      const phase = now - WAVE * share;
      buffer.data[i] = calm[i] + (mirrored ? 1 : -1) * sway * share * (0.5 + 0.5 * Math.cos(phase));
      buffer.data[i + 1] = calm[i + 1] + sway * share * Math.sin(phase);
    }
    buffer.update();
  }

  private hang({ texture, width, height, bleed }: Frame) {
    const { node } = this;
    node.resize(width, height);
    const { x, y } = node.box;
    this.plane = new MeshPlane({ texture, verticesX: FOLDS, verticesY: 2 });
    this.plane.position.set(x - bleed[0], -(y + height) - bleed[1]);
    this.calm = Float32Array.from(this.plane.geometry.positions);
    node.addSkin(this.plane);
  }
}
