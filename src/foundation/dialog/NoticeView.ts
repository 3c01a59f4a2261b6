/*
 * Shows a titled rich text in a dialog whose height follows the text, and tells the caller when
 * the view is destroyed.
 */
import { RichText } from "@/engine/components/RichText";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fullPath } from "@/foundation/picture/fullPath";
import { BindView } from "@/foundation/view/ViewDecorator";
import { LongTextView } from "./LongTextView";

/** An announcement. */
export interface NoticeParams {
  title?: string;
  /** Rich text; its pictures are frames of `imageAtlasStr`. */
  text?: string;
  imageAtlasStr?: string;
  /** When the announcement is gone. */
  closeFun?: () => void;
}

/** Announces something to the player. */
export class NoticeView extends LongTextView {
  @BindView(RichText) private desc!: RichText;

  private closeFun: (() => void) | undefined;

  override initView(entry?: ViewInfo, notice: NoticeParams = {}) {
    super.initView(entry, notice);
    const { title, text = "", imageAtlasStr, closeFun } = notice;
    this.closeFun = closeFun;
    // An empty title gets the default as well, not just a missing one.
    this.bg.setTitle(title || "公 告");
    this.desc.atlas = fullPath(imageAtlasStr ?? "");
    // Text without an atlas is wrapped in a colour; text with one is left to its own markup. It
    // must be set before fitTo, which needs the measured height.
    this.desc.text = imageAtlasStr ? text : `<color=#484848>${text}</color>`;
    this.fitTo(this.desc.textHeight);
  }

  override onDestroy() {
    super.onDestroy();
    // Tied to destruction rather than to the close button, so it runs however the view ends.
    this.closeFun?.();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    NOTICE: NoticeView;
  }
}
