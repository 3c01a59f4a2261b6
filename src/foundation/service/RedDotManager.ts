import { Component } from "@/engine/Component";
import { guarded } from "@/engine/guarded";
import { isQuietDot } from "@/foundation/config/quietDots";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";

/** One red dot in the tree. */
interface RedDotNode {
  parent?: RedDotNode;
  path: string;
  /** Its own count. */
  count: number;
  /** Its own count and those of all dots below it. */
  total: number;
  /** What of the total cannot wait. */
  urgent: number;
}

interface Listener {
  callback: (path: string) => void;
  owner: object;
}

/** The tree of red dots: features set counts on its leaves, views show what stands above them. */
export class RedDotManager {
  /** The one tree of the run. */
  static readonly Instance = new RedDotManager();

  private nodes = new Map<string, RedDotNode>();
  /** Path → key → listener. Views may listen before a feature has inserted the path. */
  private listeners = new Map<string, Map<string, Listener>>();

  constructor() {
    for (const path of Object.values(RedDotConfig)) this.insertNode(path);
  }

  /** Sets the dot's own count and tells everybody who listens to it or to a dot above it. */
  setRedPointCnt(path: string, count: number) {
    const node = this.nodes.get(path);
    if (!node) {
      console.error(`no red dot "${path}"`);
      return;
    }
    const change = count - node.count;
    node.count = count;
    const line = lineage(node);
    const urgentChange = isQuietDot(path) ? 0 : change;
    for (const one of line) {
      one.total += change;
      one.urgent += urgentChange;
    }
    for (const one of line) this.notify(one.path);
  }

  /** Whether the dot shows; no for a path that does not exist. */
  isRedDot(path: string) {
    return (this.nodes.get(path)?.total ?? 0) > 0;
  }

  /** Whether the dot shows for more than something that could be improved. */
  isUrgent(path: string) {
    return (this.nodes.get(path)?.urgent ?? 0) > 0;
  }

  /** Adds the dot of a path made at run time, and those above it that are missing. */
  insertNode(path: string): RedDotNode {
    const known = this.nodes.get(path);
    if (known) return known;
    const cut = path.lastIndexOf("|");
    const parent = cut < 0 ? undefined : this.insertNode(path.slice(0, cut));
    const node = { parent, path, count: 0, total: 0, urgent: 0 };
    this.nodes.set(path, node);
    return node;
  }

  /** The dot of this path, or nothing. */
  searchNode(path: string): RedDotNode | undefined {
    return this.nodes.get(path);
  }

  /** Calls the owner's function with this path when the dot or one below it changes; one function for each key. */
  setCb(path: string, key: string, callback: (path: string) => void, owner: object) {
    const listeners = this.listeners.get(path) ?? new Map<string, Listener>();
    this.listeners.set(path, listeners.set(key, { callback, owner }));
  }

  /** Takes back `setCb`. */
  deleteCb(path: string, key: string) {
    this.listeners.get(path)?.delete(key);
  }

  private notify(path: string) {
    const listeners = this.listeners.get(path);
    // A view that went with its whole scene has taken nothing back.
    for (const [key, { callback, owner }] of [...(listeners ?? [])])
      if (owner instanceof Component && !owner.isValid) listeners?.delete(key);
      else guarded(`a listener to the red dot ${path}`, () => callback.call(owner, path));
  }
}

/** The dot and all above it, from the bottom up. */
function lineage(node: RedDotNode): RedDotNode[] {
  return node.parent ? [node, ...lineage(node.parent)] : [node];
}
