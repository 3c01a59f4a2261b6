import { host } from "@/startup/hosts/current";

/** Versions: that of the installed application, and how two of them compare. */
export class AppUtils {
  /** The build number of the installed application; 0 without a native shell. */
  static getAppVersionCode(): number {
    if (!host.app) return 0;
    const code = Number(host.app.getVersionCode() || 0);
    console.log(`app version code : ${code}`);
    return code;
  }

  /** The version of the installed application; "0.0.0" without a native shell. */
  static getAppVersionName(): string {
    if (!host.app) return "0.0.0";
    const name = host.app.getVersionName() || "0.0.0";
    console.log(`app version name: ${name}`);
    return name;
  }

  /** 1 when version `a` is higher than `b`, −1 when it is lower, 0 when they are equal; 1.0 equals 1.0.0. */
  static versionCompare(a: string, b: string): number {
    const [left, right] = [a.split("."), b.split(".")];
    for (let i = 0; i < Math.max(left.length, right.length); i++) {
      const difference = Number(left[i] ?? 0) - Number(right[i] ?? 0);
      if (difference !== 0) return Math.sign(difference);
    }
    return 0;
  }
}
