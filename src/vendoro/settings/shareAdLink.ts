import type { CreateShareAdLink } from "src/api/settings";
import { BRANDING } from "src/core";

/* Addresses keep ASCII and Arabic letters; everything else goes, with the hyphens between two such letters. */
const OTHER = "[\\u0080-\\u05ff\\u0700-\\uffff]";
const hyphensBetweenOthers = new RegExp(`${OTHER}-+${OTHER}`, "g");
const others = new RegExp(OTHER, "g");

export const createShareAdLink: CreateShareAdLink = ({
  slug,
  externalID,
  language = BRANDING.primaryLanguage,
}) => {
  const cleanSlug = (slug ?? "").replace(hyphensBetweenOthers, "").replace(others, "");
  return `/${language}/ad/${cleanSlug}-ID${externalID}.html`;
};
