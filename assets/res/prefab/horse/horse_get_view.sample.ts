/**
 * Sample input: a list, here with a single string.
 */
export default ["h4"];
