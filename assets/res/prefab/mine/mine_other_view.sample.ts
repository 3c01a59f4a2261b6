/**
 * Sample parameters: one owner with an id, an icon and grade 42.
 */
export default { mineInfo: { oneId: "1_23909", icon: "3", grade: 42 } };
