export { ProToolScreen } from "./ProToolScreen";
