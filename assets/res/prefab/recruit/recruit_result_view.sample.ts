/** Whole generals, and fragments of those that the player has. */
const DRAWN = [211001, 204003, 201006, 214002, 212001, 203008, 204004, 204005, 212003, 213001];

export default { items: DRAWN.map((id) => ({ id, amount: id > 210000 ? 20 : 1 })) };
