/**
 * Here the place id is a string, not a number.
 */
export default { placeId: "7" };
