/**
 * Five gained items, one more than a line holds.
 */
export default [
  { id: 101000, amount: 500 },
  { id: 101001, amount: 120_000 },
  { id: 103010, amount: 2 },
  { id: 200102, amount: 1 },
  { id: 214006, amount: 16 },
];
