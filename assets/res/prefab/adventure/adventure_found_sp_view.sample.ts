/**
 * Sample data: one place and a single reward of amount 1.
 */
export default { placeId: 1, reward: { id: 103010, amount: 1 } };
