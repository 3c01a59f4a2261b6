import { EditBox } from "@/engine/components/EditBox";
import { ClientConfig } from "@/startup/config/ClientConfig";

/** A box whose text loses its forbidden words when the player has written it. */
export class FilterEditBox extends EditBox {
  /** Takes forbidden words out of a text; the word filter puts itself in. */
  static filter: (text: string) => string = (text) => text;

  override onLoad() {
    super.onLoad();
    this.ended.on(() => {
      if (ClientConfig.isOpenTxtFilter) this.text = FilterEditBox.filter(this.text);
    });
  }
}
