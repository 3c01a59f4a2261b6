import type { VisibleNode } from "@/engine/inspection/inspect";

/** What a value leaves in a text when it is missing, and the places of a format that nobody has filled. */
const UNFILLED = /undefined|NaN|Infinity|\bnull\b|\[object|%[sd]|\{\d\}/;
/** A few blank places are a matter of the data: a slot without a horse, a row without a remark. */
const FEW = 3;

const isPlace = ({ components }: VisibleNode) =>
  components.some((name) => /^(Label|RichText|SpriteExtends)$/.test(name));

/** What shows that a view's nodes were not filled, or with something that is not there. */
export function contentFaults(nodes: VisibleNode[]): string[] {
  if (!nodes.length) return ["shows nothing: does it need a sample?"];
  const faults = nodes
    .filter(({ text }) => UNFILLED.test(text))
    .map(({ path, text }) => `${path} "${text}" is not filled in`);
  const blank = nodes.filter((node) => isPlace(node) && !node.text && !node.picture);
  const written = nodes.filter(({ text }) => text);
  if (blank.length >= FEW && blank.length > written.length) {
    const names = [...new Set(blank.map(({ name }) => name))];
    faults.push(`is empty (${names.join(", ")}): does it need a sample?`);
  }
  return faults;
}
