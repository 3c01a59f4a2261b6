/**
 * Holds a command, not parameters, as sample for the comparison.
 */
export const command = "forge lay 4";
