import { FightTypeTapItem } from "./FightTypeTapItem";

/** The tab of a fight type on the pages of generals and horses. */
export class TypeTapItem extends FightTypeTapItem {}
