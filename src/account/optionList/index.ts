export * from "./OptionList";
