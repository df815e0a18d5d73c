import { join } from "node:path";
import { readGraph } from "./imports/graph.ts";
import { findCircles, findForbiddenImports } from "./imports/rules.ts";

/** Checks that features are used through their doors, that imports point downwards and that none run in a circle. */

const graph = readGraph(join(import.meta.dirname, ".."));
const forbidden = findForbiddenImports(graph);
const circles = findCircles(graph).map(
  (circle) => `Imports run in a circle; move what both sides need into a module beneath them:\n    ${circle}`,
);
const faults = [...forbidden, ...circles];
for (const fault of faults) {
  console.error(fault);
}
console.log(`${graph.size} files, ${faults.length} forbidden imports`);
process.exitCode = faults.length > 0 ? 1 : 0;
