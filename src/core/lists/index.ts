export * from "./empty";
