export * from "./account";
export * from "./commands";
export * from "./lists";
export * from "./media";
export * from "./navigation";
export * from "./resources";
export * from "./runtime";
export * from "./search";
