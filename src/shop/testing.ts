import { vi } from "vitest";
import { ClientConfig } from "@/startup/config/ClientConfig";

/** For tests: sets the switches of the remote configuration. */
export function switchOn({ pay = true, ads = true, review = false } = {}): void {
  vi.spyOn(ClientConfig, "isSupportPayment", "get").mockReturnValue(pay);
  vi.spyOn(ClientConfig, "isSupportAds", "get").mockReturnValue(ads);
  vi.spyOn(ClientConfig, "isVerify", "get").mockReturnValue(review);
}
