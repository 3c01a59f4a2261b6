// How labels draw their texts; what code writes and reads stays as it is.

/** A caption of two signs has a gap between them and a longer one none, however it was typed. */
export function asCaption(text: string): string {
  const tight = text.replace(/(\p{Script=Han})\s+(?=\p{Script=Han})/gu, "$1");
  return /^\p{Script=Han}{2}$/u.test(tight) ? [...tight].join(" ") : tight;
}

/** "#12" is level 12. */
export const asLevel = (text: string) => text.replace(/#(?=\d)/g, "Lv.");
