export * from "./ListLayoutProvider";
