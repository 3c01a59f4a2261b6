import { TextType } from "@/home/player/TextType";

export default TextType.USER;
