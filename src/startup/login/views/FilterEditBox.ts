import { EditBox } from "@/engine/components/EditBox";
import { ClientConfig } from "@/startup/config/ClientConfig";

/** A box whose text loses its forbidden words while the player writes it. */
export class FilterEditBox extends EditBox {
  /** Takes forbidden words out of a text; the word filter puts itself in. */
  static filter: (text: string) => string = (text) => text;

  override clean = (text: string) => (ClientConfig.isOpenTxtFilter ? FilterEditBox.filter(text) : text);
}
