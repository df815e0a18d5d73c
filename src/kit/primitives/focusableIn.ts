const FOCUSABLE = '[tabindex="0"], input:not([disabled]), textarea:not([disabled]), a[href]';

/** What the Tab key stops at within a part of the browser's page. */
export const focusableIn = (area: HTMLElement) => [...area.querySelectorAll<HTMLElement>(FOCUSABLE)];
