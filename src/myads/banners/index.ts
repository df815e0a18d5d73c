export { AdBanner } from "./AdBanner";
