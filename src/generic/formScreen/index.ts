export { FormScreen, type FormScreenProps } from "./FormScreen";
export { KeyboardAwareStickyFooter } from "./KeyboardAwareStickyFooter";
