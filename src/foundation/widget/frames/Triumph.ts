import { Component } from "@/engine/Component";

/** Marks a view of what the player has won, like a result or a new piece: a guide leaves it in the light. */
export class Triumph extends Component {}
