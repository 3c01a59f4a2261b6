/*
 * Sample data that picks the treasure hunt as the activity.
 */
import { ACT_Id } from "@/activities/ACT_Id";

export default { actId: ACT_Id.TREA_HUNT };
