/**
 * Turns five ids into a list of rewards, with an amount of 10 for each.
 */
export default [105101, 105110, 105133, 105118, 105126].map((id) => ({ id, amount: 10 }));
