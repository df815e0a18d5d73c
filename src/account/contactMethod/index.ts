export * from "./CommunicationMethodSelectionList";
export * from "./contactRoles";
