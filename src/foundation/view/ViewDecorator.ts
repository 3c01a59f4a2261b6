import type { Component, ComponentClass } from "@/engine/Component";
import { Node } from "@/engine/Node";

type Bound = ComponentClass | typeof Node;

interface Binding {
  name: string;
  type: Bound;
  /** Whether some layouts do without it. */
  isOptional: boolean;
  set(value: Component | Node): void;
}

const bindings = new WeakMap<Component, Binding[]>();

/** What `BindView` has marked on this component. */
export const bindingsOf = (component: Component) => bindings.get(component) ?? [];

/**
 * Binds a member to the node below the component that bears the member's name, or to that node's component of the
 * given class: `@BindView(Label) private lblName!: Label`. It is there from `onLoad` on.
 */
export function BindView(): Decorator<Node>;
export function BindView(type: typeof Node): Decorator<Node>;
export function BindView<T extends Component>(type: ComponentClass<T>): Decorator<T>;
export function BindView(...types: Bound[]) {
  return bind(types, false);
}

/** Binds a piece that some layouts do without, where the member stays undefined: `@BindIfThere(Button) btnClose?: Button`. */
export function BindIfThere(): Decorator<Node | undefined>;
export function BindIfThere<T extends Component>(type: ComponentClass<T>): Decorator<T | undefined>;
export function BindIfThere(...types: Bound[]) {
  return bind(types, true);
}

function bind(types: Bound[], isOptional: boolean) {
  return (_: undefined, context: ClassFieldDecoratorContext<Component, Component | Node | undefined>) => {
    const name = String(context.name);
    context.addInitializer(function () {
      const type = types.length ? types[0] : Node;
      if (!type) {
        throw new Error(
          `${this.constructor.name}.${name} has no class to bind: do two files import each other?`,
        );
      }
      const own = bindings.get(this) ?? [];
      own.push({ name, type, isOptional, set: (value) => context.access.set(this, value) });
      bindings.set(this, own);
    });
  };
}

type Decorator<T> = <This extends Component>(
  _: undefined,
  context: ClassFieldDecoratorContext<This, T>,
) => void;
