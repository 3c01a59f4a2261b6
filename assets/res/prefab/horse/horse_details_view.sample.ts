import { chitu } from "./samples";

export default { horseItem: chitu };
