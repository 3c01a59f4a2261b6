/** Tells the console that nothing is drawn for this path: a word is misspelt, or new. What shows is a stopgap. */
export function tellMissing(path: string): void {
  console.error(`[art] no picture is called ${path}`);
}
