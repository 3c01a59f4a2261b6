import type { Component } from "./Component";
import { guarded } from "./guarded";
import type { Node } from "./Node";

/** Runs the hooks of components in their order, and keeps the list of those that want each step. */
export class LifeCycle {
  private starting: Component[] = [];
  private running: Component[] = [];
  private dying: (() => void)[] = [];
  private stepping = false;
  private gaps = false;

  /** The node has just become active with all that is above it: loads and enables what hangs on it. */
  activate(root: Node) {
    const components: Component[] = [];
    const collect = (node: Node) => {
      if (!node.active) return;
      node.activeInHierarchy = true;
      components.push(...node.components);
      node.children.forEach(collect);
    };
    collect(root);
    this.wake(components);
  }

  /** The node has just become inactive; its components learn of it when all below it is inactive already. */
  deactivate(root: Node) {
    const components: Component[] = [];
    const collect = (node: Node) => {
      if (!node.activeInHierarchy) return;
      node.activeInHierarchy = false;
      components.push(...node.components);
      node.children.forEach(collect);
    };
    collect(root);
    for (const component of components) this.refresh(component);
  }

  /** Runs the load hooks of a tree that is not shown yet, so that it can be filled. */
  loadHidden(root: Node) {
    const below = (node: Node): Component[] =>
      node.active ? [...node.components, ...node.children.flatMap(below)] : [];
    this.load(below(root), (component) => component.isValid);
  }

  /** Loads and enables components, each hook for all before the next hook for any. */
  wake(components: Component[]) {
    this.load(components, (component) => component.node.activeInHierarchy && component.isValid);
    for (const component of components) if (component.isValid) this.refresh(component);
  }

  private load(components: Component[], live: (component: Component) => boolean) {
    const fresh = components.filter((component) => !component.stage.loaded);
    for (const component of fresh) {
      // One that its parent hides before it is loaded comes here again when it is shown.
      if (!live(component) || component.stage.preloaded) continue;
      component.stage.preloaded = true;
      guard(component, "preload");
    }
    for (const component of fresh) {
      if (!live(component) || component.stage.loaded) continue;
      component.stage.loaded = true;
      guard(component, "onLoad");
    }
  }

  /** Enables or disables a component as its switch and its node say. */
  refresh(component: Component) {
    const { stage } = component;
    const shouldRun =
      component.enabled && component.node.activeInHierarchy && stage.loaded && !stage.destroyed;
    if (shouldRun === stage.running) return;
    stage.running = shouldRun;
    if (!shouldRun) {
      this.gaps = true;
      guard(component, "onDisable");
      return;
    }
    guard(component, "onEnable");
    if (stage.started || !component.start) this.list(component);
    else this.starting.push(component);
  }

  /** Enters a component into the list of those that are called at each step, if it has any use for it. */
  list(component: Component) {
    const { stage } = component;
    if (stage.listed || !stage.running || !(component.update || component.timerCount)) return;
    stage.listed = true;
    this.running.push(component);
  }

  /** One step of all components; hooks that it causes for others may run within it. */
  step(dt: number) {
    const starting = this.starting;
    this.starting = [];
    for (const component of starting) {
      const { stage } = component;
      if (!stage.running || stage.started) continue;
      stage.started = true;
      guard(component, "start");
      this.list(component);
    }
    this.stepping = true;
    const { running } = this;
    for (let i = 0, count = running.length; i < count; i++) {
      const component = running[i];
      if (!component.stage.running) continue;
      try {
        if (component.timerCount) component.advanceTimers(dt);
        if (component.stage.running) component.update?.(dt);
      } catch (error) {
        report(component, "update", error);
      }
    }
    this.stepping = false;
    if (this.gaps) this.compact();
    this.bury();
  }

  /** Disables a component now and destroys it at the end of the step. */
  destroyComponent(component: Component) {
    this.kill(component);
    const { node } = component;
    node.components.splice(node.components.indexOf(component), 1);
  }

  /** Disables a component and lets its destroy hook follow at the end of the step. */
  kill(component: Component) {
    component.stage.destroyed = true;
    this.refresh(component);
    component.unscheduleAll();
    if (component.stage.loaded) this.later(() => guard(component, "onDestroy"));
  }

  /** Runs the function at the end of this step. */
  later(action: () => void) {
    this.dying.push(action);
  }

  /** Timers now armed on all components that run. */
  get timerCount() {
    return this.running.reduce(
      (sum, component) => sum + (component.stage.running ? component.timerCount : 0),
      0,
    );
  }

  private compact() {
    if (this.stepping) return;
    this.gaps = false;
    this.running = this.running.filter((component) => {
      component.stage.listed = component.stage.running;
      return component.stage.running;
    });
  }

  private bury() {
    // Destroy hooks may destroy further nodes: those follow in the same step.
    for (let action = this.dying.shift(); action; action = this.dying.shift())
      guarded("[engine] a task at the end of the step", action);
  }
}

type Hook = "preload" | "onLoad" | "onEnable" | "start" | "onDisable" | "onDestroy";

/** A hook that throws costs its own component, never the screen. */
function guard(component: Component, hook: Hook) {
  try {
    component[hook]?.();
  } catch (error) {
    report(component, hook, error);
  }
}

function report(component: Component, hook: string, error: unknown) {
  console.error(`[engine] ${component.constructor.name}.${hook} at ${component.node.path}:`, error);
}
