const ENTITIES: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&apos;",
};

/** Fills texts with values. */
export class StringUtils {
  /** Fills "%s", "%d" and "%02d" in order; "%%" is a percent sign, and so is any other "%". */
  static format(pattern: string, ...values: unknown[]) {
    let next = 0;
    return pattern.replace(/%(%|s|d|02d)/g, (directive, kind: string) => {
      if (kind === "%") return "%";
      if (next >= values.length) return directive;
      const value = values[next++];
      if (kind === "s") return String(value);
      return String(Math.trunc(Number(value))).padStart(kind === "d" ? 1 : 2, "0");
    });
  }

  /** Makes a player's own words safe inside a rich text, where they could otherwise set links and pictures. */
  static escapeRichText(text: string) {
    return text.replace(/[&<>"']/g, (sign) => ENTITIES[sign]);
  }
}
