/** A link inside a rich text: to a player, an item, a view or the explanation of a term. */
export interface GameLink {
  kind: string;
  value: unknown;
}

/**
 * Reads a link like "jumpView:28". With the mode 2, as in "uid:uid,2", the value is the name of one of the arguments
 * that came with the text.
 */
export function parseGameLink(parameter: string, args?: Record<string, unknown>): GameLink {
  const [, kind, value, mode] = /^([^:,]*):?([^,]*),?(.*)$/s.exec(parameter) ?? [];
  return { kind, value: Number(mode) === 2 && args ? args[value] : value };
}
