/*
 * Builds the splash from the scenery and foot that the login view also uses.
 */
import { node, prefab, use } from "@/engine/layout";
import { Splash } from "@/startup/launch/Splash";
import { foot, scenery } from "@/startup/launch/scenery";

export default prefab(() => node("scene_splash", {}, use(Splash), ...scenery(), foot(true)));
