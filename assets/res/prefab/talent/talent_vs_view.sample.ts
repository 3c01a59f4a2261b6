/**
 * Exports a named `command` string instead of a default value.
 */
export const command = "talent lay 4";
