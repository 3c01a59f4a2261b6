/**
 * Matches paths that end in /treasure_ and exactly six digits.
 */
export default /\/treasure_\d{6}$/;
