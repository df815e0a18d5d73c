import { _ } from "src/core";

/** What the identity server calls somebody who has given no name. */
const DEFAULT_NAME = "Kivo User";

/** Nothing for the name that new accounts get; the profile form may have saved it translated. */
export const getOwnName = (name: string | undefined): string =>
  name === DEFAULT_NAME || name === _("Kivo User") ? "" : (name ?? "");
