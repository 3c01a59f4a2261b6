/*
 * Loads a document over HTTP and shows it under the given title, in a dialog fitted to the height
 * of the text.
 */
import { RichText } from "@/engine/components/RichText";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { LongTextView } from "@/foundation/dialog/LongTextView";
import { latest } from "@/foundation/service/latest";
import { BindView } from "@/foundation/view/ViewDecorator";
import { HttpError, httpGet } from "@/startup/launch/httpGet";

/** A document from the web: the privacy policy or the user agreement. */
export class PrivateDetailView extends LongTextView {
  @BindView(RichText) private desc!: RichText;

  private readonly request = latest();

  override initView(entry: ViewInfo, { title, url }: { title: string; url: string }) {
    super.initView(entry, { title, url });
    this.bg.setTitle(title);
    // A text from an earlier opening must not stand under the new title while loading.
    this.desc.text = "";
    this.fetch(url, this.request());
  }

  private async fetch(url: string, isWanted: () => boolean) {
    try {
      const document = await httpGet(url);
      // During the wait the view may have been destroyed or opened for another document; a late
      // answer is then dropped.
      if (!isWanted() || !this.isValid) return;
      this.desc.text = `<color=#7c4545> ${document} </color>`;
      this.fitTo(this.desc.textHeight);
    } catch (error) {
      // A failure is only logged, and the text stays empty.
      const isAbort = error instanceof HttpError && error.fault === "abort";
      console.log(isAbort ? "ip loaded onabort" : "ip loaded onerror");
    }
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PRIVATE_DETAIL_VIEW: PrivateDetailView;
  }
}
