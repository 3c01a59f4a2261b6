// Numbers as the player reads them and as the server sends them.

const HALF = 2 ** 31;

const DIGITS = "零一二三四五六七八九";
const DIGIT_UNITS = ["", "十", "百", "千"];
const GROUP_UNITS = ["", "万", "亿", "万亿", "亿亿"];

/** The value of a large number, which travels as [high, low]; 0 for one that has been left out. */
export function getInt64([high = 0, low = 0]: readonly number[]) {
  return high * HALF + low;
}

/** A large number as [high, low], the way the server wants it. */
export function int64ToNumArr(value: number): [high: number, low: number] {
  return [Math.floor(value / HALF), value % HALF];
}

/** The short form of a count: 12.34万 for 123456. It is cut to five characters, but never loses a whole digit. */
export function getNumberSimplify(count: number | readonly number[]): string {
  const value = typeof count === "number" ? count : getInt64(count);
  const whole = String(Math.abs(Math.floor(value)));
  if (whole.length < 6) return value < 0 ? `-${whole}` : whole;
  const [unit, size] = whole.length < 9 ? ["万", 1e4] : ["亿", 1e8];
  const text = String(value / size);
  const point = text.indexOf(".");
  const length = point < 4 ? 5 : point;
  return (point < 0 ? text : text.slice(0, length)) + unit;
}

/** A whole number in Chinese numerals: 一百零一. */
export function numberToChinese(value: number): string {
  if (value === 0) return DIGITS[0];
  let text = "";
  let below = 0;
  let rest = value;
  for (const unit of GROUP_UNITS) {
    const group = rest % 10000;
    if (below > 0 && below < 1000 && rest > 0) text = DIGITS[0] + text;
    if (group) text = groupToChinese(group) + unit + text;
    below = group;
    rest = Math.floor(rest / 10000);
  }
  return text.replace(/^一十/, "十");
}

function groupToChinese(group: number) {
  const digits = [...String(group)].map(Number);
  return digits
    .map((digit, place) => DIGITS[digit] + (digit ? DIGIT_UNITS[digits.length - 1 - place] : ""))
    .join("")
    .replace(/零+/g, "零")
    .replace(/零$/, "");
}

/** Whether this bit, counted from 0, is set. */
export function getNVal(value: number, bit: number) {
  return ((value >> bit) & 1) === 1;
}

/** The number with this bit set to 0 or 1. */
export function setNVal(value: number, bit: number, on: number) {
  return on ? value | (1 << bit) : value & ~(1 << bit);
}
