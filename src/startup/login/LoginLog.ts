/** A line of the login in the log. */
export function LoginLog(text: string): void {
  console.log(`[login] ${text}`);
}
