import { driven } from "@/foundation/kit/basics";
import { itemStage } from "@/foundation/kit/stages";
import { ItemHead } from "@/home/items/dialogs/ItemHead";

/** The head of a dialog of this width about one item: bind "head" as `ItemHead`. */
export const itemHead = (width = 640) => driven(itemStage(width), ItemHead);
