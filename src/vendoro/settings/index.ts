export { ALLOWED_HOSTS } from "./allowedHosts";
export { createCategoryMessages } from "./categoryMessages";
export { editionSettings } from "./editionSettings";
export { createShareAdLink } from "./shareAdLink";
