export { Camera } from "./Camera";
