export const REALM_PATH = "/realms/kivo-lb";

/** The app, as the realm knows it. */
export const CLIENT_ID = "frontend";
