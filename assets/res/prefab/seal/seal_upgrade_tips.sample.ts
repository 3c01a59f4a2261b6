/**
 * Holds a plain object whose `sealId` is the string "2", not a number.
 */
export default { sealId: "2" };
