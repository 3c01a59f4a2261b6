import { dayNumber } from "./calendar";

/** Declares what is remembered of each legion, season or other thing, and how it starts. */
export function kept<Of extends object, T>(initial: (of: Of) => T): (of: Of) => T {
  const all = new WeakMap<Of, T>();
  return (of) => {
    if (!all.has(of)) all.set(of, initial(of));
    return all.get(of)!;
  };
}

/** Keeps something of each owner that starts anew each day; `isFirstDay` holds on the day of the first look. */
export function keptToday<Of extends object, T>(initial: (of: Of, isFirstDay: boolean) => T): (of: Of) => T {
  const dated = kept((of: Of) => ({ day: dayNumber(), value: initial(of, true) }));
  return (of) => {
    const one = dated(of);
    if (one.day !== dayNumber()) Object.assign(one, { day: dayNumber(), value: initial(of, false) });
    return one.value;
  };
}
