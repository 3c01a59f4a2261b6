import { Color, defaultFilterVert, Filter } from "pixi.js";
import { Component } from "../Component";
import { shown } from "../shown";
import { type FilterKind, type MaterialKind, materials } from "./materials";

/** Draws the node through one of its materials; none is used while its value is 0. */
export class Material extends Component {
  /** Paths of the materials to choose from. */
  slots: string[] = [];
  /** Place of the one in use. */
  @shown accessor current = 0;

  private values = new Map<string, number | string>();
  private filter: Filter | undefined;
  private kind: MaterialKind | undefined;

  /** Sets the value of a material, whether or not it is in use: a number, or a colour like "#RRGGBB". */
  set(property: string, value: number | string) {
    this.values.set(property, value);
    this.changed();
  }

  changed() {
    const kind = materials[this.slots[this.current]];
    const value = this.stage.running && kind && this.values.get(kind.property);
    if (!value || kind !== this.kind) this.drop();
    if (!value) return;
    this.kind = kind;
    if ("shade" in kind) {
      this.node.shade(kind.shade, Number(value));
      return;
    }
    if (!this.filter) {
      this.filter = makeFilter(kind);
      this.node.container.filters = [this.filter];
    }
    this.filter.resources.values.uniforms.uValue =
      typeof value === "number" ? new Float32Array(4).fill(value) : new Color(value).toArray();
  }

  override onEnable() {
    this.changed();
  }

  override onDisable() {
    this.drop();
  }

  private drop() {
    if (this.kind && "shade" in this.kind) this.node.shade(this.kind.shade, 0);
    this.kind = undefined;
    if (!this.filter) return;
    this.node.container.filters = [];
    this.filter.destroy();
    this.filter = undefined;
  }
}

function makeFilter({ shader, padding = 0 }: FilterKind) {
  return Filter.from({
    gl: { vertex: defaultFilterVert, fragment: shader },
    resources: { values: { uValue: { value: new Float32Array(4), type: "vec4<f32>" } } },
    padding,
    resolution: "inherit",
  });
}
