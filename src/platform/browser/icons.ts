const draw = (paths: string) =>
  `<svg viewBox="0 0 24 24" width="40" height="40" fill="none" stroke="currentColor" stroke-width="1.6" stroke-linecap="round" aria-hidden="true">${paths}</svg>`;

export const icons = {
  fingerprint: draw(
    '<path d="M5.5 8.5a7.5 7.5 0 0 1 13 0M4 13a8 8 0 0 1 16 0v2M7 19.5c1-2 1.2-4 1.2-6.5a3.8 3.8 0 0 1 7.6 0c0 2.800-.2 4.600-.8 6.500M12 13c0 3.300-.4 5.500-1.500 8M18.500 19c.3-1 .5-1.700.6-2.500"/>',
  ),
};

export type IconName = keyof typeof icons;
