/*
 * Exports TextType.USER as the sample value for the text_view layout.
 */
import { TextType } from "@/home/player/views/TextType";

export default TextType.USER;
