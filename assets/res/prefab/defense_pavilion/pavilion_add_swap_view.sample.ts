/**
 * Sample for the swap popup: the offer numbered 0.
 */
export default { offer: 0 };
