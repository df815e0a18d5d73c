/** These belong to the app's services, although they stand under "/sandbox" as well. */
const SERVICES = /^\/sandbox\/(captcha|maps|providers|sms|video)(\/|$)/;

/** Whether developers and tests ask here, not the app. */
export const isControl = (path: string): boolean =>
  (path === "/sandbox" || path.startsWith("/sandbox/")) && !SERVICES.test(path);
