/** A line about the Huawei host in the log. */
export function log(text: string): void {
  console.log(`[huawei] ${text}`);
}
