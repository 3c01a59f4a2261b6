/*
 * Sample data that picks the million forge as the activity.
 */
import { ACT_Id } from "@/activities/ACT_Id";

export default { actId: ACT_Id.MILLION_FORGE };
