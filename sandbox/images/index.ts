export { imageRoutes } from "./routes.ts";
export { signedUploadPath } from "./signatures.ts";
