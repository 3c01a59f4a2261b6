import type { Component, ComponentClass } from "./Component";
import { Node } from "./Node";

/** Properties of a component that a layout may set: all public ones but its functions. */
export type Settings<T> = {
  [K in Exclude<keyof T, keyof Component> as T[K] extends (...args: never[]) => unknown ? never : K]?: T[K];
};

interface ComponentSpec {
  type: ComponentClass;
  settings: object;
}

/** Place, size and looks of a node; what is left out is the engine's default. */
export interface NodeSettings {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  tint?: number;
  active?: boolean;
}

/** A node as a layout describes it. */
export interface NodeSpec {
  name: string;
  settings: NodeSettings;
  components: ComponentSpec[];
  children: NodeSpec[];
}

/** Describes a component: its class and the properties that differ from the class's own. */
export function use<T extends Component>(type: ComponentClass<T>, settings: Settings<T> = {}): ComponentSpec {
  if (!type) throw new Error("a component's class is missing: do two files import each other?");
  return { type, settings };
}

/** Describes a node: its name, its settings, and then its components and children in drawing order. */
export function node(name: string, settings: NodeSettings, ...parts: (ComponentSpec | NodeSpec)[]): NodeSpec {
  return {
    name,
    settings,
    components: parts.filter((part) => "type" in part),
    children: parts.filter((part) => "name" in part),
  };
}

/** Builds the node and all below it; nothing runs before it is hung into the scene. */
export function build(spec: NodeSpec): Node {
  const made = new Node(spec.name);
  for (const [key, value] of Object.entries(spec.settings)) {
    if (value !== undefined) Object.assign(made, { [key]: value });
  }
  for (const { type, settings } of spec.components) made.addComponent(type, settings);
  for (const child of spec.children) made.addChild(build(child));
  return made;
}

/** A layout that can be built any number of times. Its tree is described at the first use. */
export class Prefab {
  private spec: NodeSpec | undefined;

  constructor(private describe: () => NodeSpec) {}

  /** What the layout describes; throws when the layout is wrong. */
  get root(): NodeSpec {
    this.spec ??= this.describe();
    return this.spec;
  }

  /** A new node with all below it, outside the scene. */
  create(): Node {
    return build(this.root);
  }
}

/** The default export of every layout file. */
export function prefab(describe: () => NodeSpec): Prefab {
  return new Prefab(describe);
}
