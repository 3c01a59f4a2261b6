import { Component } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { Node } from "@/engine/Node";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { bindingsOf } from "./ViewDecorator";

/** Base of all that drives a part of a screen: views, rows, panels. Binds its members before its first hook. */
export abstract class BaseComponent extends Component {
  private static count = 0;

  /** Two components may use one key for one path, and one may come before the other has gone. */
  private readonly redKey = `#${++BaseComponent.count}`;
  /** What `setRedCb` has begun and nobody has ended. */
  private redDic: { path: string; key: string }[] = [];

  override preload() {
    for (const { name, type, isOptional, set } of bindingsOf(this)) {
      const node = this.node.seek(name);
      if (!node) {
        if (!isOptional)
          console.error(`${this.constructor.name}.${name}: there is no such node below ${this.node.path}`);
        continue;
      }
      if (type === Node) {
        set(node);
        continue;
      }
      const component = node.components.find((one) => one instanceof type);
      if (!component) {
        console.error(`${this.constructor.name}.${name}: the node ${node.path} has no ${type.name}`);
        continue;
      }
      set(component);
      if (component instanceof Button) component.onClick((button) => this.onClickHandler(button));
    }
  }

  /** Hears every press of a bound button. */
  onClickHandler(_button: Button) {}

  /**
   * Calls the function now, and with the path whenever its red dot changes; `deleteCb` or the component's end ends it.
   */
  setRedCb(path: string, key: string, callback: (path?: string) => void) {
    this.deleteCb(path, key);
    this.redDic.push({ path, key });
    callback.call(this);
    RedDotManager.Instance.setCb(path, key + this.redKey, callback, this);
  }

  /** Takes back `setRedCb`. */
  deleteCb(path: string, key: string) {
    this.redDic = this.redDic.filter((one) => one.path !== path || one.key !== key);
    RedDotManager.Instance.deleteCb(path, key + this.redKey);
  }

  /** Hiding it ends its subscriptions: they begin in `onEnable`. Whoever overrides it calls this one. */
  override onDisable() {
    EventManager.Instance.removeAll(this);
  }

  /** Whoever overrides it and listens to red dots calls this one. */
  override onDestroy() {
    for (const { path, key } of this.redDic) this.deleteCb(path, key);
  }
}
