/*
 * Sample that borrows a configured text instead of copying it.
 */
import { TextConfig } from "@/foundation/config/TextConfig";

export default TextConfig.TREASURE;
