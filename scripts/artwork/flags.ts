import { Icons } from "../../src/theme/icons.ts";

/** Flags of the national cricket teams, simplified for 33 by 22 points. */

const rect = (x: number, y: number, width: number, height: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
const round = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
const lines = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

const rows = (...colours: string[]) =>
  colours.map((colour, at) => rect(0, (at * 22) / colours.length, 33, 22 / colours.length, colour)).join("");
const columns = (...colours: string[]) =>
  colours.map((colour, at) => rect((at * 33) / colours.length, 0, 33 / colours.length, 22, colour)).join("");

function star(x: number, y: number, radius: number, fill: string, points = 5): string {
  const corners = Array.from({ length: points * 2 }, (_, at) => {
    const distance = at % 2 === 0 ? radius : radius * 0.42;
    const angle = (at * Math.PI) / points;
    return `${(x + distance * Math.sin(angle)).toFixed(2)} ${(y - distance * Math.cos(angle)).toFixed(2)}`;
  });
  return path(`M${corners.join("L")}z`, fill);
}

const unionJack =
  rect(0, 0, 16.5, 11, "#012169") +
  lines("M0 0l16.500 11M16.500 0 0 11", "#fff", 2.2) +
  lines("M0 0l16.500 11M16.500 0 0 11", "#c8102e", 0.9) +
  lines("M8.250 0v11M0 5.500h16.500", "#fff", 3.6) +
  lines("M8.250 0v11M0 5.500h16.500", "#c8102e", 2);

const southernCross = (colour: string, rim = "") =>
  [
    [25, 3.6],
    [25, 18],
    [21, 9.4],
    [29, 8],
  ]
    .map(([x = 0, y = 0]) => (rim ? star(x, y, 2.2, rim) : "") + star(x, y, 1.6, colour))
    .join("");

const shapes: Readonly<Record<string, string>> = {
  [Icons.AFGHANISTAN]:
    columns("#000", "#d32011", "#007a36") +
    `<circle cx="16.500" cy="11" r="3.400" fill="none" stroke="#fff"/>` +
    path("M14.800 12.800v-1.600l1.700-1.400 1.700 1.400v1.600z", "#fff"),
  [Icons.AUSTRALIA]:
    rect(0, 0, 33, 22, "#012169") + unionJack + star(8.25, 16.4, 3, "#fff", 7) + southernCross("#fff"),
  [Icons.BANGLADESH]: rect(0, 0, 33, 22, "#006a4e") + round(15, 11, 6.4, "#f42a41"),
  [Icons.CANADA]:
    rect(0, 0, 33, 22, "#fff") +
    rect(0, 0, 8.25, 22, "#d52b1e") +
    rect(24.75, 0, 8.25, 22, "#d52b1e") +
    path(
      "M16.500 4l1.400 2.600 1.500-.7-.5 3.800 2-2 .4 1.200 2.200-.3-1 2.500 1 .7-3.400 2.600.4 1.400-3.600-.5v3h-.8v-3l-3.600.5.400-1.400-3.400-2.600 1-.7-1-2.500 2.200.3.400-1.200 2 2-.5-3.800 1.500.7z",
      "#d52b1e",
    ),
  [Icons.ENGLAND]:
    rect(0, 0, 33, 22, "#fff") + rect(14.3, 0, 4.4, 22, "#ce1124") + rect(0, 8.8, 33, 4.4, "#ce1124"),
  [Icons.INDIA]:
    rows("#f93", "#fff", "#128807") +
    `<circle cx="16.500" cy="11" r="2.800" fill="none" stroke="#008" stroke-width=".7"/>` +
    lines("M16.500 8.200v5.600M13.700 11h5.600M14.500 9l4 4M18.500 9l-4 4", "#008", 0.35),
  [Icons.IRELAND]: columns("#169b62", "#fff", "#ff883e"),
  [Icons.NAMIBIA]:
    path("M0 0h33L0 22z", "#003580") +
    path("M33 0v22H0z", "#009543") +
    lines("M-2 23.300 35-1.300", "#fff", 8) +
    lines("M-2 23.300 35-1.300", "#d21034", 6) +
    star(7, 5.6, 3.8, "#ffce00", 12),
  [Icons.NEPAL]:
    rect(0, 0, 33, 22, "#fff") +
    path("M10 1.500 23.500 11H15l8.500 9.500H10z", "#dc143c") +
    `<path d="M10 1.500 23.500 11H15l8.500 9.500H10z" fill="none" stroke="#003893" stroke-width="1.300"/>` +
    round(13.6, 8, 1.5, "#fff") +
    star(14, 16, 2.2, "#fff", 12),
  [Icons.NETHERLANDS]: rows("#ae1c28", "#fff", "#21468b"),
  [Icons.NEW_ZEALAND]: rect(0, 0, 33, 22, "#012169") + unionJack + southernCross("#c8102e", "#fff"),
  [Icons.OMAN]:
    rows("#fff", "#db161b", "#008000") +
    rect(0, 0, 9, 22, "#db161b") +
    lines("M2.800 2.600l3.400 3.400M6.200 2.600 2.800 6", "#fff", 1),
  [Icons.PAKISTAN]:
    rect(0, 0, 33, 22, "#01411c") +
    rect(0, 0, 8.25, 22, "#fff") +
    round(20.5, 11, 5.5, "#fff") +
    round(22, 9.8, 4.9, "#01411c") +
    star(24, 7.6, 1.9, "#fff"),
  [Icons.PAPUA_NEW_GUINEA]:
    path("M0 0h33v22z", "#ce1126") +
    path("M0 0v22h33z", "#000") +
    star(8, 10, 1.3, "#fff") +
    star(8, 18.5, 1.5, "#fff") +
    star(4.6, 14, 1.3, "#fff") +
    star(11.4, 13.4, 1.3, "#fff") +
    path("M18 6c3-3 7-3 10-1-2 0-3 1-3 3 1 1 3 1 4 3-3 0-5-1-6-3-2 1-4 0-5-2z", "#fcd116"),
  [Icons.SCOTLAND]: rect(0, 0, 33, 22, "#005eb8") + lines("M0 0l33 22M33 0 0 22", "#fff", 4.2),
  [Icons.SOUTH_AFRICA]:
    rect(0, 0, 33, 11, "#e03c31") +
    rect(0, 11, 33, 11, "#001489") +
    lines("M-2-1.300 14.500 11H33M-2 23.300 14.500 11", "#fff", 7.4) +
    path("M0 3.600v14.800L9.800 11z", "#ffb81c") +
    lines("M-2-1.300 14.500 11H33M-2 23.300 14.500 11", "#007749", 4.4) +
    path("M0 5.400v11.200L7.400 11z", "#000"),
  [Icons.SRI_LANKA]:
    rect(0, 0, 33, 22, "#ffb700") +
    rect(1.5, 1.5, 4, 19, "#005641") +
    rect(5.5, 1.5, 4, 19, "#df7500") +
    rect(11, 1.5, 20.5, 19, "#8d2029") +
    path(
      "M15 17v-4.500c0-2 1.500-3 3-3.500-1-1.500 0-3.500 2-3.500s2.800 1.600 2.400 3.200L25 11v6h-2v-3.500h-5V17zM26 5.500h1V17h-1z",
      "#ffb700",
    ),
  [Icons.UGANDA]:
    rows("#000", "#fcdc04", "#d90000", "#000", "#fcdc04", "#d90000") +
    round(16.5, 11, 4, "#fff") +
    path("M15.500 13.800l.5-3.500-1.200-1.500 1.800-1 1.200 1.200-.2 2 1.200 1-1 .300-.500 1.500z", "#444"),
  [Icons.USA]:
    rect(0, 0, 33, 22, "#fff") +
    [0, 2, 4, 6, 8, 10, 12].map((at) => rect(0, (at * 22) / 13, 33, 22 / 13, "#b22234")).join("") +
    rect(0, 0, 14, 11.85, "#3c3b6e") +
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
      .map((at) => round(2 + (at % 4) * 3.3, 2.2 + Math.floor(at / 4) * 3.7, 0.65, "#fff"))
      .join(""),
  [Icons.WEST_INDIES]:
    rect(0, 0, 33, 22, "#7b0041") +
    round(22, 7.5, 3.4, "#fcd116") +
    path("M8 18c4-2.500 13-2.500 17 0z", "#fcd116") +
    lines("M16 17c0-4 .5-7 1.500-9", "#c98a4b", 1.4) +
    path(
      "M17.500 8c-3-2.500-6-1.500-7 1 2.500-1 5-1 7-1-2 1-3 3-2.500 5 1-2 2-3.500 2.500-5 1.500 1 2.500 2.500 2.500 4.500 1-2.500 0-4-2.500-4.500 2 0 3.500.500 5 1.500-.5-2.500-2.500-3.500-5-1.500z",
      "#2fa84f",
    ) +
    lines("M11 17.500v-4M12.300 17.500v-4M13.600 17.500v-4", "#fff", 0.7),
};

const rounded = (name: string, flag: string): [string, string] => [
  name,
  `<svg width="33" height="22" viewBox="0 0 33 22"><clipPath id="edge"><rect width="33" height="22" rx="3"/></clipPath><g clip-path="url(#edge)">${flag}</g></svg>`,
];

export const flags = Object.fromEntries(Object.entries(shapes).map(([name, flag]) => rounded(name, flag)));
