/*
 * Maps two link names to methods that open the same detail view, each with its own title and the
 * address from the link.
 */
import type { Touch } from "@/engine/touch/Touch";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { LinkHandler } from "./LinkHandler";

/** Opens the two legal documents from the text that asks the player to accept them. */
export class UrlClickHandler extends LinkHandler {
  /**
   * The methods are stored unbound, yet both use this.open, so they must be called with this
   * handler as their `this`.
   */
  protected readonly links = { privateClick: this.privateClick, protocolClick: this.protocolClick };

  privateClick(_touch: Touch, address: string) {
    console.log(`privateClick open: ${address}`);
    this.open("隐私政策", address);
  }

  protocolClick(_touch: Touch, address: string) {
    console.log(`protocolClick open: ${address}`);
    this.open("用户协议", address);
  }

  private open(title: string, url: string) {
    openView(ViewConfig.PRIVATE_DETAIL_VIEW, { title, url });
  }
}
