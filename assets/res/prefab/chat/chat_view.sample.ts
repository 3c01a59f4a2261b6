/*
 * Sample for the chat view: it starts with the world channel.
 */
import { ChatType } from "@/home/chat/ChatType";

export default ChatType.WORLD;
