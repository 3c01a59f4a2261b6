/**
 * Sample data for the popup of one legion: its id.
 */
export default { legionId: "legion2" };
