import type { RecordClass, Type } from "./vocabulary";

/** Class of records → its fields that hold records themselves. */
const recordFields = new WeakMap<RecordClass, [name: string, type: Type][]>();

function fieldsOf(record: RecordClass) {
  const known = recordFields.get(record) ?? Object.entries(record.fields).filter(([, type]) => type.record);
  recordFields.set(record, known);
  return known;
}

/**
 * The record that is missing in what this call of the server has brought, though it cannot do without: the name of its class
 * or of its field. Lists lose what is not whole, and the console names it.
 */
export function missingIn(
  { record, isList, isOptional }: Type,
  value: unknown,
  call: string,
): string | undefined {
  if (!record) return undefined;
  const missingInOne = (one: unknown) => {
    if (typeof one !== "object" || !one) return record.name;
    return fieldsOf(record).find(([name, type]) => missingIn(type, Reflect.get(one, name), call))?.[0];
  };
  if (!isList) return isOptional && !value ? undefined : missingInOne(value);
  if (!Array.isArray(value)) return undefined;
  const missing = value.map(missingInOne);
  if (!missing.some(Boolean)) return undefined;
  const ignored = value.flatMap((one, i) =>
    missing[i] ? `no. ${i + 1} ${one ? `has no ${missing[i]}` : "is none"}` : [],
  );
  console.error(
    `${call}: ignored ${ignored.length} of ${value.length} ${record.name}: ${ignored.join(", ")}`,
  );
  value.splice(0, value.length, ...value.filter((_, i) => !missing[i]));
  return undefined;
}
