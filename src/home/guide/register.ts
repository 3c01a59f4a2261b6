// Where the guide joins the game; its state class stays free of the finger and the dialog.
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place, Urgency } from "@/foundation/unlock/turns";
import { Milestone, whenReached } from "@/startup/milestones";
import { GuideManager } from "./GuideManager";
import { GuideSysOpenManager } from "./GuideSysOpenManager";

whenReached(Milestone.LOADED, () => GuideManager.ins.init());
FeatureLinks.startGuide = (chain) =>
  ShowQueue.add({
    urgency: Urgency.GUIDE,
    place: Place.ANYWHERE,
    name: `guide ${chain}`,
    open: () => GuideSysOpenManager.ins.sysOpen(chain),
  });
FeatureLinks.isIntroducing = () => GuideSysOpenManager.ins.isBusy;
