import { button, driven } from "@/foundation/kit/basics";
import { AddFriendButton } from "@/home/friend/AddFriendButton";

/** The button that asks a player to be friends: bind it as `AddFriendButton`. */
export const addFriendButton = (name: string, place: Parameters<typeof button>[2]) =>
  driven(button(name, "", { kind: "jade", ...place }), AddFriendButton);
