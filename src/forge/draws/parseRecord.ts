/** The object in a JSON text of the server; an empty one for any other text. */
export function parseRecord(json: string): Record<string, unknown> {
  try {
    return { ...JSON.parse(json) };
  } catch {
    return {};
  }
}

/** The numbers in such an object, by their names. */
export function parseNumbers(json: string): Partial<Record<string, number>> {
  return Object.fromEntries(
    Object.entries(parseRecord(json)).map(([key, value]) => [key, Number(value) || 0]),
  );
}
