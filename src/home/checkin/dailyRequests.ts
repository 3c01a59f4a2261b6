import { RequestQueue } from "@/startup/requestQueue";

/** What features ask the server for as soon as a new day begins. */
export const dailyRequests = new RequestQueue();
