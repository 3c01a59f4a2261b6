// Where the guide joins the game; its state class stays free of the finger and the dialog.
import { AfterGuide } from "@/foundation/unlock/AfterGuide";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { Milestone, whenReached } from "@/startup/milestones";
import { GuideManager } from "./GuideManager";
import { GuideSysOpenManager } from "./GuideSysOpenManager";

whenReached(Milestone.LOADED, () => GuideManager.ins.init());
FeatureLinks.startGuide = (chain) => AfterGuide.run(() => GuideSysOpenManager.ins.sysOpen(chain));
FeatureLinks.isIntroducing = () => GuideSysOpenManager.ins.isBusy;
