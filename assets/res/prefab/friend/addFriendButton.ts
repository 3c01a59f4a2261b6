import { type NodeSpec, use } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { AddFriendButton } from "@/home/friend/AddFriendButton";

/** The button that asks a player to be friends: bind it as `AddFriendButton`. */
export function addFriendButton(name: string, place: Parameters<typeof button>[2]): NodeSpec {
  const made = button(name, "", { kind: "jade", ...place });
  made.components.push(use(AddFriendButton));
  return made;
}
