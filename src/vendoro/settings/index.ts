export { ALLOWED_HOSTS } from "./allowedHosts";
export { createCategoryMessages } from "./categoryMessages";
export { editionSettings } from "./editionSettings";
export { APP_SCHEME_HOSTS, pageRoutes } from "./links";
export { createShareAdLink } from "./shareAdLink";
