/**
 * Supplies the number 1 as the mail popup's sample value.
 */
export default 1;
