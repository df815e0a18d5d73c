export * from "./SuspendAccountActionsButtons";
export * from "./SuspendAccountWarningDescription";
