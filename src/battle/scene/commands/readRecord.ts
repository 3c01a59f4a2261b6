const isTile = (value: unknown) => Array.isArray(value) && value.length === 2 && value.every(Number.isFinite);

function fits(value: unknown, model: unknown) {
  if (isTile(model)) return isTile(value);
  return value !== null && typeof value === typeof model && Array.isArray(value) === Array.isArray(model);
}

/**
 * A command's record with every field in place: what is missing or of another kind is taken from `blank`. Throws when
 * that befalls one of the fields that it cannot do without.
 */
export function readRecord<R extends object>(raw: object, blank: R, required: readonly (keyof R)[]): R {
  const record = { ...blank };
  for (const field in blank) {
    const sent = Reflect.get(raw, field);
    const value = typeof sent === "boolean" ? Number(sent) : sent;
    if (fits(value, blank[field])) Reflect.set(record, field, value);
    else if (required.includes(field)) throw new Error(`${JSON.stringify(raw)} lacks ${field}`);
  }
  return record;
}

/** The numbers in a JSON list; none when the text is something else. */
export function numbersIn(json: string): number[] {
  try {
    return JSON.parse(json).filter(Number.isFinite);
  } catch {
    return [];
  }
}
