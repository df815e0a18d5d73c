import { createRequire } from "node:module";

const require = createRequire(import.meta.url);

/* Large packages, each loaded with its first use: together they would double the time that the sandbox takes to start. */

export const loadSharp = (): typeof import("sharp").default => require("sharp");

export const loadTokens = (): typeof import("jsonwebtoken") => require("jsonwebtoken");

export const loadPhoneNumbers = (): typeof import("libphonenumber-js/max") =>
  require("libphonenumber-js/max");
