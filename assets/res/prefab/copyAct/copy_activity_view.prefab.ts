/*
 * Hands the view, its title and the class of its items to `hubView`, which builds the whole page.
 */
import { prefab } from "@/engine/layout";
import { hubView } from "@/foundation/kit/hubs";
import { CopyActivityView } from "@/pve/hub/CopyActivityView";
import { CopyItem } from "@/pve/hub/CopyItem";

export default prefab(() => hubView(CopyActivityView, "copy_activity_view", "征战", 5, CopyItem));
