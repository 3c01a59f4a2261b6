/**
 * A string id with a leading letter, not a number.
 */
export default "t250004";
