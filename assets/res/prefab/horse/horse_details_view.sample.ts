import { chitu } from "./samples";

/** One of the player's own, so that the page has a rider to show. */
export default { horseItem: { ...chitu, hid: "h1" } };
