import { persist } from "@/engine/persist";
import { ResLoader } from "@/foundation/service/ResLoader";
import { GameConst } from "@/startup/config/GameConst";
import { FilterEditBox } from "@/startup/login/views/FilterEditBox";
import { mask, patternsOf, signsOf } from "./forbidden";

/** Keeps forbidden words out of what the player writes. The server has the last word. */
export class TextTools {
  /** Words and phrases that no text may hold. */
  private static words: RegExp[] | undefined;
  /** Ornaments, and titles of the game's makers: in no name. */
  private static signs: RegExp[] = [];

  /** Fetches the lists, those of the publisher for its own channels. */
  static async init(): Promise<void> {
    FilterEditBox.filter = (text) => TextTools.fliterStr(text);
    const owner = GameConst.CHANNEL.startsWith("nesk_") ? "nesk_" : "";
    const fetch = (list: string) =>
      persist(() => ResLoader.fetch(null, `${owner}${list}_forbid_list`, "text"));
    TextTools.signs = signsOf(await fetch("char"));
    TextTools.words = patternsOf(await fetch("chat"));
  }

  /** Whether the lists are there: nothing that others read may leave before. */
  static get isReady(): boolean {
    return TextTools.words !== undefined;
  }

  /** The text with stars in place of its forbidden parts; a name may hold less than a message. */
  static fliterStr(text: string, isName = false): string {
    return mask(text, [...(TextTools.words ?? []), ...(isName ? TextTools.signs : [])]);
  }
}
