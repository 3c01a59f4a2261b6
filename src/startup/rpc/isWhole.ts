import type { RecordClass, Type } from "./vocabulary";

/** Class of records → its fields that hold records themselves. */
const recordFields = new WeakMap<RecordClass, [name: string, type: Type][]>();

function fieldsOf(record: RecordClass) {
  const known = recordFields.get(record) ?? Object.entries(record.fields).filter(([, type]) => type.record);
  recordFields.set(record, known);
  return known;
}

/** Whether what has arrived holds every record that it cannot do without; lists lose those of theirs that do not. */
export function isWhole({ record, isList, isOptional = false }: Type, value: unknown): boolean {
  if (!record) return true;
  const fields = fieldsOf(record);
  const isComplete = (one: object) => fields.every(([name, type]) => isWhole(type, Reflect.get(one, name)));
  if (!isList) return typeof value === "object" && value ? isComplete(value) : isOptional;
  if (!fields.length || !Array.isArray(value)) return true;
  const whole = value.filter(isComplete);
  if (whole.length < value.length) {
    const needed = fields.filter(([, type]) => !type.isList && !type.isOptional).map(([name]) => name);
    const lost = value.length - whole.length;
    console.error(`${lost} of ${value.length} ${record.name} came without ${needed.join(" or ")}`);
    value.splice(0, value.length, ...whole);
  }
  return true;
}
