/*
 * The landing flag; it touches the fort at 0.5 as the light breaks out.
 */
import { flagLands } from "./draws";

export default flagLands();
