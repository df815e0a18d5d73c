export { createAdStatusChoices } from "./statusChoices";
