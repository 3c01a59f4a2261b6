const said = new Set<string>();

/** Says in the terminal what is missing here, each thing once. */
export function warnOnce(missing: string): void {
  if (!said.has(missing)) console.warn(`[standin] ${missing}`);
  said.add(missing);
}
