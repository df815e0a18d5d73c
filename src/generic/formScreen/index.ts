export { FormScreen } from "./FormScreen";
export { KeyboardAwareStickyFooter } from "./KeyboardAwareStickyFooter";
