import { Component } from "@/engine/Component";
import { RichText } from "@/engine/components/RichText";
import type { Touch } from "@/engine/touch/Touch";

type Link = (touch: Touch, parameter: string) => void;

/** Base of what hears the links of the rich text on its node. A text can call only the links that are listed. */
export abstract class LinkHandler extends Component {
  /** By the names that texts give them. */
  protected abstract readonly links: Record<string, Link>;

  override onLoad() {
    const text = this.getComponent(RichText);
    if (!text) return;
    text.onLink = (name, parameter, touch) => {
      if (Object.hasOwn(this.links, name)) this.links[name].call(this, touch, parameter);
    };
  }
}
