declare global {
  interface Window {
    /** Shows a sentence in the page itself, above the game. */
    tellFault(words: string): void;
  }
}

/** Ends the way into the game after an error that no further try can mend, and tells the player. */
export function giveUp(error: unknown): void {
  console.error("the game cannot go on:", error);
  // The page speaks for itself: a dialog may be the very thing that is missing.
  window.tellFault("游戏文件有误，无法继续载入，请稍后重试，如仍无法进入，请联系客服");
}
