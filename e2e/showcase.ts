import type { Page } from "@playwright/test";

/** Opens a page of the showcase by its title; further settings follow as "&name=value". */
export const openShowcase = (page: Page, title: string, settings = "") =>
  page.goto(`/showcase?page=${encodeURIComponent(title)}${settings}`);

export { button } from "./helpers";
