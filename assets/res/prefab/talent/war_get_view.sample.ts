/**
 * Turns five ids into a list of rewards, with an amount of 1 for each.
 */
export default [103101, 103108, 103205, 103114, 103117].map((id) => ({ id, amount: 1 }));
