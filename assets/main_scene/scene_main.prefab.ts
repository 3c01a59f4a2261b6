/*
 * Lays out the main scene: a Canvas with the login view in it, and beside it a Game node that
 * carries KavoGame.
 */
import { Edges } from "@/engine/components/Edges";
import { node, prefab, use } from "@/engine/layout";
import { KavoGame } from "@/startup/game/KavoGame";
import login from "./prefab/login/login_view.prefab";

/**
 * login.root puts the login's node tree straight into the Canvas, whose zero Edges hold it to all
 * four sides.
 */
export default prefab(() =>
  node(
    "scene_main",
    {},
    node("Canvas", {}, use(Edges, { left: 0, right: 0, top: 0, bottom: 0 }), login.root),
    node("Game", {}, use(KavoGame)),
  ),
);
