export { guarded } from "@/engine/guarded";
